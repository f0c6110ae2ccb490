import { DateTime } from 'luxon';
import { StyleSheet } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { roleOr } from '@/app/design/basics/roleOr';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { Text } from '@/platform/ui/text';

/** The header of a day's gifts; `day` is such as "2026-05-29". */
export function DayHeader({ day }: { day: string }) {
  const styles = useThemedStyles(createStyles);
  if (!day) return null;
  return (
    <Text accessibilityRole="header" style={styles.day}>
      {DateTime.fromISO(day).toFormat('dd MMM yyyy', { locale: 'en-US' }).toUpperCase()}
    </Text>
  );
}

const createStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    day: {
      ...getFontStyleForWeight(Fonts.weight.medium),
      marginHorizontal: Metrics.cardHorizontalSpacing,
      paddingTop: featureFlags.APP_UI_REFRESH() ? 10 : 16,
      paddingBottom: featureFlags.APP_UI_REFRESH() ? 0 : 8,
      fontSize: Fonts.size.smaller,
      color: roleOr(text.secondary, Colors.GREY_DARK_200),
    },
  });
