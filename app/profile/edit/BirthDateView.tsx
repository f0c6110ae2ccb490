// A page with the inline date picker.
import { StyleSheet } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import { DatePicker } from '@/platform/ui/datePicker';
import type { DatePickerProps } from '@/platform/ui/datePicker/types';
import { EditPage, pageMargin } from './EditPage';

export function BirthDateView(picker: Omit<DatePickerProps, 'colorScheme'>) {
  const { isDarkMode } = useTheme();
  return (
    <EditPage style={styles.page}>
      <DatePicker {...picker} colorScheme={isDarkMode ? 'dark' : 'light'} />
    </EditPage>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: pageMargin },
});
