// The entries of a playlist as a strip of cards, with the one that is playing at its start.
import { StyleSheet, View } from 'react-native';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { featureFlags } from '@/app/core/config/flags';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { carouselStyles, getStripLayout } from '@/app/lists/cards/carouselStyles';
import { MiniCard } from '@/app/lists/cards/MiniCard';
import { MediaTimeStamp } from '@/app/media/MediaTimeStamp';
import { PlayingNowBadge } from '@/app/media/PlayingNowBadge';
import type { VideoPlaybackProgress } from '@/app/media/video/smartPlayback';
import { SnapStrip } from '@/platform/ui/snapStrip';
import { Text } from '@/platform/ui/text';
import type { CurrentVideo, SaveVideoAnalyticsEvent } from './playerProps';

export interface PlaylistCarouselProps {
  title: string;
  relatedItems: CurrentVideo[];
  /** -1 when none of them is playing. */
  activeItemIndex: number;
  width: number;
  open(entry: CurrentVideo): void;
  queryVideoState(key: string): VideoPlaybackProgress | undefined;
  saveVideoAnalyticsEvent: SaveVideoAnalyticsEvent;
}

export function PlaylistCarousel(props: PlaylistCarouselProps) {
  const { title, relatedItems, activeItemIndex, width, open, queryVideoState, saveVideoAnalyticsEvent } =
    props;
  const strip = useThemedStyles(carouselStyles);
  const { slideWidth, slideMargin, padding, snapInterval } = getStripLayout(width);

  function renderSlide({ item: entry, index }: { item: CurrentVideo; index: number }) {
    const isActive = index === activeItemIndex;
    const place = `${index + 1}/${relatedItems.length}`;
    const onPress = () => {
      if (isActive) return;
      open(entry);
      saveVideoAnalyticsEvent({
        event: AnalyticsEventNames.VideoPlayerPlaylistItemPress,
        attributes: { Position: place },
      });
    };
    return (
      <View style={{ width: slideWidth, marginRight: slideMargin }}>
        <MiniCard
          uuid={String(index)}
          title={entry.name}
          image={entry.thumbnail ? { uri: entry.thumbnail } : null}
          width={slideWidth}
          onPress={onPress}
          overlay={
            <View style={styles.overlay}>
              <Text style={styles.place}>{place}</Text>
              {isActive ? (
                <PlayingNowBadge design="carousel" />
              ) : (
                <StoredTime {...queryVideoState(entry.streamingUrl ?? '')} />
              )}
            </View>
          }
        />
      </View>
    );
  }

  return (
    <View style={strip.container}>
      <Text accessibilityRole="header" style={strip.title}>
        {title}
      </Text>
      <SnapStrip
        data={relatedItems}
        keyExtractor={(_, index) => String(index)}
        renderItem={renderSlide}
        leadingIndex={Math.max(activeItemIndex, 0)}
        paddingStart={padding}
        paddingEnd={padding}
        snapInterval={snapInterval}
        testID="playlistStrip"
      />
    </View>
  );
}

function StoredTime({ duration, progress = 0, isWatched = false }: Partial<VideoPlaybackProgress>) {
  if (!duration || !featureFlags.VIDEO_SMART_PLAYBACK()) return null;
  return (
    <MediaTimeStamp
      design="carousel"
      showOnlyDuration
      videoDuration={duration}
      videoPastProgress={progress}
      isVideoWatched={isWatched}
    />
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.BLACK_ALPHA_30,
  },
  place: {
    ...getFontStyleForWeight(Fonts.weight.semibold),
    position: 'absolute',
    top: 8,
    right: 10,
    color: Colors.WHITE,
    fontSize: Fonts.size.smaller,
  },
});
