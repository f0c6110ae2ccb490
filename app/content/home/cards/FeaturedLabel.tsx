// The chip in the top right corner of a featured card's picture.
import { StyleSheet } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { OverlayLabel } from '@/app/design/labels/OverlayLabel';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';

export function FeaturedLabel({ text }: { text: string }) {
  const isRefreshed = featureFlags.APP_UI_REFRESH();
  return (
    <OverlayLabel
      text={text}
      containerStyle={[styles.chip, isRefreshed && styles.refreshedChip]}
      textStyle={isRefreshed && styles.refreshedText}
    />
  );
}

const styles = StyleSheet.create({
  chip: {
    position: 'absolute',
    top: 20,
    right: 20,
    maxWidth: '85%',
    paddingVertical: 3,
    pointerEvents: 'none',
  },
  // Measured from the card's visible edge: the picture is no wider than the inset frame.
  refreshedChip: { right: Metrics.cardHorizontalSpacing, backgroundColor: Colors.WHITE_ALPHA_80 },
  refreshedText: { color: Colors.BLUE_GREY_DARK_300, fontSize: Fonts.size.normal },
});
