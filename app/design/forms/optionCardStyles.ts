// Styles of the option cards for choosing campuses and push categories.
import { StyleSheet } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { Shadows } from '@/app/design/tokens/shadows';

const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' } as const;

/** The names that end in "Legacy" are of the look before the refresh. Heights are least ones: texts may grow. */
export const optionCardStyles = ({ themeColors: { background, text } }: Theme) => {
  const color = text.primary;
  const backgroundColor = background.card;
  return StyleSheet.create({
    cardContainerLegacy: {
      ...row,
      ...Shadows.shadow1,
      minHeight: 64,
      marginHorizontal: 8,
      marginVertical: 4,
      backgroundColor,
    },
    cardContainer: {
      ...row,
      minHeight: Metrics.listItemRowHeight.sm,
      marginVertical: 4,
      borderRadius: Metrics.cardBorderRadius,
      backgroundColor,
    },
    cardNameTextLegacy: { fontSize: Fonts.size.large, color },
    cardNameText: {
      ...getFontStyleForWeight(Fonts.weight.bold),
      fontSize: Fonts.size.normal,
      color,
    },
    cardTextContainer: { flex: 1, paddingVertical: 8, paddingLeft: 16 },
    checkContainer: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center' },
  });
};
