// On phones: the wheels of iOS, and the date and time dialogs of Android.
import NativePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';
import { fromSystemDate, toSystemDates } from './systemDates';
import type { DatePickerProps, OpenDateDialog } from './types';

export const DatePicker = ({ label, colorScheme, onChange, ...dates }: DatePickerProps) => (
  <NativePicker
    {...toSystemDates(dates)}
    accessibilityLabel={label}
    display="spinner"
    onValueChange={(_, date) => onChange(fromSystemDate(date, dates))}
    themeVariant={colorScheme}
  />
);

export const openDateDialog: OpenDateDialog = ({ label: _label, ...dates }, signal) =>
  new Promise((resolve, reject) => {
    if (Platform.OS !== 'android') throw new Error('Only Android has a date dialog');
    const options = toSystemDates(dates);
    signal?.addEventListener('abort', () => void DateTimePickerAndroid.dismiss(options.mode));
    DateTimePickerAndroid.open({
      ...options,
      onValueChange: (_, date) => resolve(fromSystemDate(date, dates)),
      onDismiss: () => resolve(undefined),
      onError: reject,
    });
  });
