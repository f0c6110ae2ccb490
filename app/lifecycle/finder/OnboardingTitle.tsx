/*
 * Lays out a card's heading together with the decorative bands at its top edge. The bands are
 * positioned absolutely and take no room, so the text, the paddings and the optional minimum
 * height alone decide where the content below begins. An empty title leaves out the heading, but
 * the bands and the reserved height remain.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { DeviceUtil } from '@/platform/device';
import { Text } from '@/platform/ui/text';
import { TitleUnderlay } from './keyword/TitleUnderlay';

interface Props {
  title: string;
  /** What follows is at least so far below the card's edge. */
  height?: number;
  shouldAnimate?: boolean;
}

/** The title of a card, below its bands. */
export function OnboardingTitle({ title, height, shouldAnimate }: Props) {
  // Read through a hook, so the size follows when the window changes. A width of exactly 320
  // already counts as narrow.
  const isNarrow = useWindowDimensions().width <= 320;
  return (
    <View style={[styles.block, { minHeight: height }]}>
      {!!title && (
        <Text
          role="heading"
          aria-level={1}
          style={[styles.title, isNarrow && { fontSize: Fonts.size.large }]}
        >
          {title}
        </Text>
      )}
      <TitleUnderlay shouldAnimate={shouldAnimate} style={styles.bands} />
    </View>
  );
}

/**
 * The side margins are equal, which keeps the title centered on the card although only one side
 * has the cross.
 */
const styles = StyleSheet.create({
  block: { paddingTop: DeviceUtil.os === 'ios' ? 19 : 15, paddingBottom: 12 },
  title: {
    ...getFontStyleForWeight(Fonts.weight.semibold),
    // Beside the cross.
    marginHorizontal: 48,
    fontSize: Fonts.size.largePlus,
    textAlign: 'center',
    color: Colors.GREY_DARK_300,
  },
  bands: { position: 'absolute', top: 0, left: 0, right: 0 },
});
