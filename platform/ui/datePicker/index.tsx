// On phones: the wheels of iOS, and the date and time dialogs of Android.
import NativePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';
import type { DatePickerProps, OpenDateDialog } from './types';

export const DatePicker = ({ label, colorScheme, onChange, mode = 'date', ...dates }: DatePickerProps) => (
  <NativePicker
    {...dates}
    accessibilityLabel={label}
    display="spinner"
    mode={mode}
    onValueChange={(_, date) => onChange(date)}
    themeVariant={colorScheme}
  />
);

export const openDateDialog: OpenDateDialog = ({ label: _label, mode = 'date', ...dates }, signal) =>
  new Promise((resolve, reject) => {
    if (Platform.OS !== 'android') throw new Error('Only Android has a date dialog');
    signal?.addEventListener('abort', () => void DateTimePickerAndroid.dismiss(mode));
    DateTimePickerAndroid.open({
      ...dates,
      mode,
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(undefined),
      onError: reject,
    });
  });
