// The badge on the artwork of the video that is playing. Its parent places it.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { type ArtworkLabelDesign, artworkLabelStyles } from './artworkLabelStyles';

interface Props {
  design: ArtworkLabelDesign;
  /** Only the cover badge can be pressed. */
  onPlayVideo?(): void;
}

/**
 * Chooses among three forms: the legacy pill when the flag is off, a plain label on the carousel,
 * and a button on the cover.
 */
export function PlayingNowBadge({ design, onPlayVideo }: Props) {
  // The flag is read at each render. The legacy pill takes neither the design nor the press
  // handler.
  if (!featureFlags.VIDEO_SMART_PLAYBACK()) return <LegacyPlayingNowBadge />;

  const content = (
    <>
      <Text style={artworkLabelStyles[design]}>Playing Now</Text>
      <SvgIcon name="PlayRounded" width={12} height={12} fill={Colors.BLUE} />
    </>
  );
  // The carousel's badge has no press handling of its own, so `onPlayVideo` is ignored here.
  if (design === 'carousel') return <View style={artworkLabelStyles.box}>{content}</View>;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Playing Now"
      style={[artworkLabelStyles.box, styles.button]}
      onPress={() => onPlayVideo?.()}
    >
      {content}
    </TouchableOpacity>
  );
}

export const LegacyPlayingNowBadge = () => (
  <View style={styles.pill}>
    <Text style={styles.pillText}> Playing Now</Text>
  </View>
);

/**
 * `button` follows the shared `box` in the style list, so its horizontal padding of 16 and radius
 * of 8 replace the 6 and 4 there, and the minimum height makes it easier to hit.
 */
const styles = StyleSheet.create({
  button: { minHeight: 44, paddingHorizontal: 16, borderRadius: 8 },
  pill: {
    paddingLeft: 8,
    paddingRight: 11,
    paddingVertical: 4,
    borderRadius: 16,
    backgroundColor: Colors.BLUE,
  },
  pillText: { color: Colors.WHITE, fontSize: Fonts.size.smaller },
});
