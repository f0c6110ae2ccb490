/*
 * Lets the user choose a date, in a dialog on Android and in a sheet with wheels elsewhere. The
 * dialog's answer goes straight to the holder, while the sheet keeps a selection of its own that
 * gets out only through "Done". Visibility belongs to the holder: nothing here closes by itself.
 */
import { useState } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { getNow } from '@/hmt/kit/format/now';
import { Modal } from '@/hmt/kit/modal/Modal';
import { Box } from '@/hmt/kit/primitives/Box';
import { isAndroid } from '@/hmt/kit/style/platform';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { DatePicker, type DatePickerProps } from './DatePicker';

export interface DatePickerModalProps extends Omit<DatePickerProps, 'value' | 'onChange' | 'testID'> {
  date?: Date;
  isVisible: boolean;
  /** The title of an iPhone's sheet. */
  label?: string;
  /** Gets nothing if the user has chosen nothing. The holder then hides it in both cases. */
  onChange(date?: Date): void;
}

/** Each opening without a date starts from its own time. */
const orNow = (date?: Date): Date => date ?? getNow();

export function DatePickerModal({ isVisible, date, label, onChange, ...picker }: DatePickerModalProps) {
  if (!isAndroid()) {
    return <Sheet {...picker} date={date} isVisible={isVisible} label={label} onChange={onChange} />;
  }
  // Mounting the picker opens the dialog and unmounting aborts it, so it may only be rendered
  // while visible.
  return isVisible && <DatePicker {...picker} onChange={onChange} testID="datePicker" value={orNow(date)} />;
}

function Sheet({ isVisible, date, label, onChange, ...picker }: DatePickerModalProps) {
  // Undefined while the wheels hold no valid date.
  const [selection, setSelection] = useState<Date | undefined>(() => orNow(date));
  // Each opening starts from the date that it is given.
  const opening = isVisible && (date?.getTime() ?? 'now');
  // `opening` is false while hidden, and otherwise the date's milliseconds or 'now'. Closing thus
  // counts as a change, and the same date opened again still discards an abandoned selection.
  const [lastOpening, setLastOpening] = useState(opening);
  // Setting state while rendering makes React render again before the children, so the wheels
  // never start from the old selection. Storing `opening` first ends the repetition.
  if (opening !== lastOpening) {
    setLastOpening(opening);
    if (isVisible) setSelection(orNow(date));
  }

  const save = useStableCallback(() => onChange(selection));
  const cancel = useStableCallback(() => onChange());
  const isIncomplete = selection === undefined;
  // Disabled without a selection, because saving undefined would look like a cancel to the holder.
  const done = useModalAction({ text: 'Done', color: Color.primary, disabled: isIncomplete, onPress: save }, [
    isIncomplete,
    save,
  ]);
  const back = useModalAction({ text: 'Cancel', color: Color.primary, onPress: cancel }, [cancel]);
  return (
    <Modal
      isVisible={isVisible}
      onClose={cancel}
      primaryAction={done}
      secondaryAction={back}
      testID="datePickerModal"
      title={label}
    >
      <Box center padding testID="datePickerWrapper">
        <DatePicker
          {...picker}
          onChange={setSelection}
          testID="datePicker"
          value={selection ?? orNow(date)}
        />
      </Box>
    </Modal>
  );
}
