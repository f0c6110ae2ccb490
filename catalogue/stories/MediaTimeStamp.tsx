// Stories of the overlays on a video's artwork: the watched time and the "Playing Now" badge.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import type { ArtworkLabelDesign } from '@/app/media/artworkLabelStyles';
import { MediaTimeStamp } from '@/app/media/MediaTimeStamp';
import { LegacyPlayingNowBadge, PlayingNowBadge } from '@/app/media/PlayingNowBadge';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';

const Artwork = ({ children }: { children: ReactNode }) => (
  <View style={styles.screen}>
    <View style={styles.artwork}>{children}</View>
  </View>
);

const timeStamp = (design: ArtworkLabelDesign, isWatched: boolean) => (
  <Artwork>
    <MediaTimeStamp
      design={design}
      showOnlyDuration={design === 'carousel'}
      videoPastProgress={isWatched ? 9000 : 3000}
      videoDuration={9000}
      isVideoWatched={isWatched}
    />
  </Artwork>
);

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|MediaTimeStamp')
    .add('Cover with progress', () => timeStamp('cover', false))
    .add('Cover fully watched', () => timeStamp('cover', true))
    .add('Carousel with progress', () => timeStamp('carousel', false))
    .add('Carousel fully watched', () => timeStamp('carousel', true))
    .add('Playing Now badges', () => (
      <Artwork>
        <PlayingNowBadge design="cover" onPlayVideo={action('onPlayVideo')} />
        <PlayingNowBadge design="carousel" />
        <LegacyPlayingNowBadge />
      </Artwork>
    ));

export default stories;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  artwork: {
    width: 500,
    maxWidth: '100%',
    height: 300,
    gap: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.GREY,
  },
});
