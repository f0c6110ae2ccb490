import { View } from 'react-native';
import type { DateChoice, DatePickerProps, OpenDateDialog } from './types';

/** Tests find it by its label, and fire `change` on it with a date. */
export const DatePicker = ({ label, ...picker }: DatePickerProps) => (
  <View {...picker} accessible accessibilityLabel={label} />
);

export const fakeDateDialog = {
  opened: [] as DateChoice[],
  /** The day that the user chooses, or why the dialog can't open. Undefined cancels it. */
  answer: undefined as Date | Error | undefined,
  reset() {
    fakeDateDialog.opened = [];
    fakeDateDialog.answer = undefined;
  },
};

export const openDateDialog: OpenDateDialog = async choice => {
  fakeDateDialog.opened.push(choice);
  if (fakeDateDialog.answer instanceof Error) throw fakeDateDialog.answer;
  return fakeDateDialog.answer;
};
