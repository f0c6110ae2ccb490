import { EventAttendanceRecipient } from '@/hmt/core/apiTypes/events';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { PickerModal } from '@/hmt/kit/pickers/PickerModal';
import { attendanceActions, attendanceSelectors } from './attendanceSlice';

const { None, Members, Leaders } = EventAttendanceRecipient;

const recipients = [
  { id: None, label: 'No One' },
  { id: Members, label: 'Members' },
  { id: Leaders, label: 'Leaders' },
];

export const getAttendanceStatusDisplay = (recipient: EventAttendanceRecipient): string =>
  recipients.find(({ id }) => id === recipient)?.label ?? 'No One';

/** Chooses who gets the summary of an occurrence. */
export function AttendanceEmailRecipientPicker(modal: OpenedModalProps) {
  const merge = useBoundAction(attendanceActions.mergeValues);
  return (
    <PickerModal
      {...modal}
      items={recipients}
      label="Email Summary To"
      onChange={(emailTo: EventAttendanceRecipient) => void merge({ emailTo })}
      requireSelection
      value={useModuleSelector(attendanceSelectors.getValue('emailTo'))}
    />
  );
}
