// The system's own picker: wheels in place on an iPhone, a dialog that opens at once on Android.
import { useEffect, useEffectEvent } from 'react';
import { useIsDarkMode } from '@/hmt/core/host/theme';
import { useErrorNotification } from '@/hmt/core/store/notification';
import { parseISOString } from '@/hmt/kit/format/dates';
import { isAndroid } from '@/hmt/kit/style/platform';
import { useMount } from '@/lib/hooks/useMount';
import { openDateDialog, DatePicker as PlatformPicker } from '@/platform/ui/datePicker';
import type { DateChoice } from '@/platform/ui/datePicker/types';

export interface DatePickerProps extends Omit<DateChoice, 'value' | 'minimumDate' | 'label'> {
  value: Date | string;
  /** The picker doesn't start before it either. */
  minimumDate?: Date | string;
  /** Gets nothing when a dialog is cancelled, or while what is entered is no date within the limits. */
  onChange?: (date?: Date) => void;
  accessibilityLabel: string;
  testID?: string;
}

export function DatePicker({
  value,
  minimumDate,
  onChange,
  accessibilityLabel,
  ...options
}: DatePickerProps) {
  const date = parseISOString(value);
  const minimum = minimumDate === undefined ? undefined : parseISOString(minimumDate);
  const picker = {
    ...options,
    label: accessibilityLabel,
    minimumDate: minimum,
    onChange: (picked?: Date) => onChange?.(picked),
    value: minimum && minimum > date ? minimum : date,
  };
  return isAndroid() ? <Dialog {...picker} /> : <Wheels {...picker} givenValue={value} />;
}

interface PickerProps extends DateChoice {
  onChange(date?: Date): void;
  testID?: string;
}

function Wheels({ givenValue, ...picker }: PickerProps & { givenValue: unknown }) {
  const colorScheme = useIsDarkMode() ? 'dark' : 'light';
  // The holder starts from what is shown.
  useMount(() => {
    if (picker.value !== givenValue) picker.onChange(picker.value);
  });
  return <PlatformPicker {...picker} colorScheme={colorScheme} />;
}

function Dialog({ onChange, testID: _testID, ...choice }: PickerProps) {
  const showError = useErrorNotification();
  const open = useEffectEvent((signal: AbortSignal) => openDateDialog(choice, signal));
  const finish = useEffectEvent((date?: Date) => onChange(date));
  const fail = useEffectEvent(() => {
    showError('Something went wrong. Please try again.');
    onChange();
  });
  useEffect(() => {
    const closing = new AbortController();
    const unlessClosed = (run: () => void) => !closing.signal.aborted && run();
    open(closing.signal).then(
      date => unlessClosed(() => finish(date)),
      () => unlessClosed(fail),
    );
    return () => closing.abort();
  }, []);
  return null;
}
