import type { TextStyle, ViewStyle } from 'react-native';
import { useStyle } from '@/hmt/core/host/theme';
import { fontWeights } from '@/hmt/kit/style/textStyles';

interface CalendarStyles {
  calendarStyle: ViewStyle;
  calendarTheme: { dayHeader: TextStyle; monthTitle: TextStyle };
}

export const useCalendarStyle = (): CalendarStyles =>
  useStyle(({ colors }) => ({
    calendarStyle: { backgroundColor: colors.cardBackground, paddingVertical: 24 },
    calendarTheme: {
      dayHeader: { fontSize: 12, color: colors.secondaryText },
      monthTitle: { fontSize: 22, color: colors.primaryText, ...fontWeights.medium },
    },
  }));
