import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import { Checkbox } from '@/hmt/kit/cells/Checkbox';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { convertToInt } from '@/lib/convertToInt';
import { attendanceIndividualModule } from './attendanceIndividualModule';
import { attendanceActions, attendanceSelectors } from './attendanceSlice';

/** Somebody who may have been at the event. The id is that of the `AttendanceIndividual`. */
export function AttendanceCandidateCell({ id }: { id: string }) {
  const candidate = useModuleSelector(attendanceIndividualModule.entitySelector(id));
  return candidate && <AttendeeCell id={candidate.individualId} />;
}

/** A person with a box, which is ticked if they came. */
export function AttendeeCell({ id }: { id: number | string }) {
  const individualId = convertToInt(id, 0);
  const isSelected = useModuleSelector(attendanceSelectors.isIndividualSelected(individualId));
  const toggle = useBoundAction(attendanceActions.toggleIndividualId);
  return (
    <IndividualCell
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      id={individualId}
      onPress={() => void toggle(individualId)}
      rightContent={<Checkbox selected={isSelected} />}
    />
  );
}
