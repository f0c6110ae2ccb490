// The overlay on a video's artwork that shows how much was watched.
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { formatSeconds } from '@/lib/formatSeconds';
import { Text } from '@/platform/ui/text';
import { type ArtworkLabelDesign, artworkLabelStyles } from './artworkLabelStyles';

interface Props {
  /** Both in seconds. */
  videoPastProgress: number;
  videoDuration: number;
  /**
   * Removes the position from the label only; the bar still shows it.
   */
  showOnlyDuration: boolean;
  isVideoWatched: boolean;
  design?: ArtworkLabelDesign;
}

/**
 * Draws a label above a thin bar. Both come from the same two times, but `isVideoWatched`
 * overrules the position in each: the bar is full and the label is the duration alone.
 */
export function MediaTimeStamp({
  videoPastProgress,
  videoDuration,
  showOnlyDuration,
  isVideoWatched,
  design = 'cover',
}: Props) {
  // 30 of 120 seconds give 0.25, a bar of 25%. The cap keeps a position past the end from making
  // the bar wider than its track.
  const progress = isVideoWatched ? 1 : Math.min(videoPastProgress / videoDuration, 1);
  const duration = formatSeconds(videoDuration);
  const label =
    showOnlyDuration || isVideoWatched ? duration : `${formatSeconds(videoPastProgress)} / ${duration}`;
  const isCover = design === 'cover';

  return (
    <View style={styles.overlay}>
      <View style={[artworkLabelStyles.box, isCover ? styles.coverLabel : styles.carouselLabel]}>
        <Text style={artworkLabelStyles[design]} numberOfLines={1}>
          {label}
        </Text>
      </View>
      <View style={[styles.bar, !isCover && styles.carouselBar]}>
        <View testID="watchedBar" style={[styles.watched, { width: `${100 * progress}%` }]} />
      </View>
    </View>
  );
}

/**
 * The overlay covers the whole artwork, so it takes no pointer events and presses reach what lies
 * below. The carousel's bar hides its overflow to clip the blue part to the rounded ends.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'none' },
  coverLabel: { alignSelf: 'flex-end', margin: 8 },
  carouselLabel: { alignSelf: 'center', width: '80%', marginBottom: 4 },
  bar: { height: 4, backgroundColor: Colors.WHITE_ALPHA_60 },
  carouselBar: { alignSelf: 'center', width: '80%', marginBottom: 6, borderRadius: 2, overflow: 'hidden' },
  watched: { height: '100%', backgroundColor: Colors.BLUE },
});
