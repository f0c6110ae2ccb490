// On phones: the wheels of iOS, and the date dialog of Android.
import NativePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';
import type { DatePickerProps, OpenDateDialog } from './types';

export const DatePicker = ({ label, colorScheme, onChange, ...dates }: DatePickerProps) => (
  <NativePicker
    {...dates}
    accessibilityLabel={label}
    display="spinner"
    mode="date"
    onValueChange={(_, date) => onChange(date)}
    themeVariant={colorScheme}
  />
);

export const openDateDialog: OpenDateDialog = ({ label: _label, ...dates }) =>
  new Promise((resolve, reject) => {
    if (Platform.OS !== 'android') throw new Error('Only Android has a date dialog');
    DateTimePickerAndroid.open({
      ...dates,
      mode: 'date',
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(undefined),
      onError: reject,
    });
  });
