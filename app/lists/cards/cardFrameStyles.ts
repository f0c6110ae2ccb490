// The frame shared by home cards and mini cards: margins, corners and shadow.
import { StyleSheet } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import type { Theme } from '@/app/design/theme/theme';
import { Colors } from '@/app/design/tokens/colors';
import { Metrics } from '@/app/design/tokens/metrics';
import { getShadow } from '@/app/design/tokens/shadows';

const { cardSpacing, cardHorizontalSpacing, cardBorderRadius } = Metrics;

/**
 * iOS draws from the `shadow` values, Android from `elevation`.
 */
const plainShadow = {
  shadowColor: Colors.BLACK,
  shadowOffset: { width: 1, height: 1 },
  shadowRadius: 3,
  shadowOpacity: 0.15,
  elevation: 3,
};

/**
 * The shadow is on `container` and the clipping on `card`, because on iOS a view that hides its
 * overflow also cuts off its own shadow. The `fullWidth` and `first` variants hold only what
 * differs, so they must come after the base style in an array.
 */
export function cardFrameStyles({ isDarkMode, themeColors }: Theme) {
  // Read on each call, not once when the module loads, so newly created styles follow the flag's
  // current value.
  const isRefreshed = featureFlags.APP_UI_REFRESH();
  return StyleSheet.create({
    container: {
      marginVertical: cardSpacing,
      marginHorizontal: isRefreshed ? cardHorizontalSpacing : cardSpacing,
      ...(isRefreshed ? getShadow(isDarkMode) : plainShadow),
      zIndex: 1,
      borderRadius: cardBorderRadius,
    },
    fullWidthContainer: { marginHorizontal: 0, marginVertical: 20, borderRadius: 0 },
    firstContainer: isRefreshed
      ? { marginTop: 20, marginBottom: 10, marginHorizontal: cardHorizontalSpacing }
      : { marginTop: 0 },
    card: {
      backgroundColor: featureFlags.DARK_MODE() ? themeColors.background.card : Colors.WHITE,
      borderRadius: cardBorderRadius,
      overflow: 'hidden',
    },
    fullWidthCard: { borderRadius: 0 },
  });
}
