// A card's margins, shadow and clipped background. Two views, because clipping would also cut off the shadow.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Metrics } from '@/app/design/tokens/metrics';
import { cardFrameStyles } from '@/app/lists/cards/cardFrameStyles';

interface Props {
  isFirst: boolean;
  fullWidth: boolean;
  /** In the refreshed look, keeps the round corners at full width. */
  isAlwaysRounded?: boolean;
  children: ReactNode;
}

export function CardFrame({ isFirst, fullWidth, isAlwaysRounded = false, children }: Props) {
  const frame = useThemedStyles(cardFrameStyles);
  // The refreshed look insets the first card like the round ones below it.
  const corners = featureFlags.APP_UI_REFRESH() && (isAlwaysRounded || isFirst) && styles.rounded;
  return (
    <View
      style={[
        frame.container,
        fullWidth && frame.fullWidthContainer,
        isFirst && frame.firstContainer,
        corners,
      ]}
    >
      <View style={[frame.card, fullWidth && frame.fullWidthCard, corners]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ rounded: { borderRadius: Metrics.cardBorderRadius } });
