import { useModuleSelector } from '@/hmt/core/store/context';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { List } from '@/hmt/kit/lists/List';
import { AttendeeCell } from './AttendanceCandidateCell';
import { attendanceSelectors } from './attendanceSlice';

/** A press takes a person out of the selection, and so out of the list. */
export const ManageAttendanceSelectedIndividualsScreen = () => (
  <>
    <ScreenHeader title="Selected People" />
    <List cellComponent={AttendeeCell} items={useModuleSelector(attendanceSelectors.selectedIndividualIds)} />
  </>
);
