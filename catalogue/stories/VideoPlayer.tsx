// Stories of the in-tab video player with the demo's stream, and of its mini row.
import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { type ComponentProps, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SupplementaryView } from '@/app/content/item/underVideo/SupplementaryView';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { VideoType } from '@/app/media/kinds';
import { useVideoContext, VideoContext, VideoContextProvider } from '@/app/media/video/player/VideoContext';
import { VideoMiniPlayer } from '@/app/media/video/player/VideoMiniPlayer';
import { VideoPlayerView } from '@/app/media/video/player/VideoPlayerView';
import { MINI_PLAYER_HEIGHT } from '@/app/media/video/videos';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { navigationSettings } from '@/catalogue/fixtures/navigation';
import { screenItem, screenItemProps } from '@/catalogue/fixtures/screenItems';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * What the player receives as its current item. The thumbnail is borrowed from the fixture that
 * also fills the content under the video.
 */
const sampleStream = {
  name: 'Test Video',
  description: 'Test Video Description',
  thumbnail: screenItem.videoThumbUrl,
  // Android plays HLS too, and the demo has no DASH copy.
  streamingUrl: 'https://cdn.tovik.example/library/sample/index.m3u8',
};

/**
 * One handler for the player, the content under it and the mini rows, so their analytics events
 * are all logged under the same name.
 */
const saveVideoAnalyticsEvent = action('video save event');

/**
 * Built once, outside `Player`, so each render passes the very same element and React can skip
 * this subtree when only the player's own state changes. The fixture's services are spread first,
 * so the logging handlers after them replace any of the same name.
 */
const underVideo = (
  <SupplementaryView
    item={screenItem}
    itemTestID="testId"
    openRelatedItem={action('open related item')}
    saveVideoAnalyticsEvent={saveVideoAnalyticsEvent}
    services={{
      ...screenItemProps,
      open: action('open item'),
      // Whatever action is looked up, the answer is a handler that logs, so no lookup comes back
      // empty.
      actionLookup: () => action('action'),
      navigateToGivingLink: action('navigate to giving link'),
      propertyToClipboard: action('property to clipboard'),
    }}
  />
);

/**
 * Plays the part of the screen around the player. It owns the playing and mini states, which the
 * player changes through the setters, so shrinking and expanding work in the story. `stopVideo`
 * only logs, so stopping does not remove the player. The insets are zero, and the measured window
 * size lets the layout follow a resized window.
 */
function Player() {
  const { width, height } = useWindowDimensions();
  // Starts as playing, in keeping with `autoplay` on the provider below.
  const [isVideoPlaying, setIsVideoPlaying] = useState(true);
  const [isMiniPlayer, setMiniPlayer] = useState(false);
  return (
    <View style={flexStyles.flex1}>
      <VideoContextProvider autoplay>
        <VideoPlayerView
          aspectRatio={16 / 9}
          currentItem={sampleStream}
          isLandscape={false}
          isMiniPlayer={isMiniPlayer}
          isOnline
          isTabHidden={false}
          isSilenced={false}
          isVideoPlaying={isVideoPlaying}
          miniPlayerBottomMargin={60}
          navigationSettings={navigationSettings}
          onCloseWebview={action('onCloseWebview')}
          onStreamFailed={action('onStreamFailed')}
          safeAreaInsets={{ top: 0, right: 0, bottom: 0, left: 0 }}
          saveVideoAnalyticsEvent={saveVideoAnalyticsEvent}
          screenHeight={height}
          screenWidth={width}
          setIsVideoPlaying={setIsVideoPlaying}
          setMiniPlayer={setMiniPlayer}
          settings={screenItemProps.settings}
          stopVideo={action('stopVideo')}
          streamStatus="ready"
          underVideo={underVideo}
          videoType={VideoType.TOVIK}
          webviewUrl={null}
        />
      </VideoContextProvider>
    </View>
  );
}

/**
 * All props of the mini player become optional because `Row` supplies defaults. `state` is the
 * section's title, and `videoLoaded` goes to the context; neither is a prop that gets passed to
 * the player.
 */
type RowProps = Partial<ComponentProps<typeof VideoMiniPlayer>> & { state: string; videoLoaded?: boolean };

/**
 * Draws one mini player in a given state. `changes` is spread after the defaults, so a story names
 * only what differs: the paused row, for instance, overrides `isVideoPlaying` and `title` but
 * keeps the default subtitle.
 */
function Row({ state, videoLoaded = true, ...changes }: RowProps) {
  // The loaded flag reaches the mini player through the context and not as a prop. The surrounding
  // context is therefore copied with just that field replaced, and each row gets its own copy,
  // which lets a loading row stand beside loaded ones.
  const context = useVideoContext();
  return (
    <StorySection title={state}>
      <VideoContext value={{ ...context, videoLoaded }}>
        <View style={styles.row}>
          <VideoMiniPlayer
            isVideoPlaying
            navigationSettings={navigationSettings}
            onClose={action('onClose')}
            saveVideoAnalyticsEvent={saveVideoAnalyticsEvent}
            setIsVideoPlaying={action('setIsVideoPlaying')}
            subtitle="Nora Comeau · Luke 14:15-24"
            title="Five yoke of oxen"
            {...changes}
          />
        </View>
      </VideoContext>
    </StorySection>
  );
}

/**
 * The full player needs a navigation container, and the independent tree lets that container work
 * even when the catalogue has one of its own, since React Navigation rejects plain nesting.
 * `documentTitle` is turned off so that this inner container leaves the browser tab's title alone.
 * The mini rows are rendered without either wrapper.
 */
const stories: StoryFunction = storiesOf => {
  storiesOf('Screens|Video Player').add('default', () => (
    // The player's back handler asks the navigation whether its screen has the focus.
    <NavigationIndependentTree>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Player />
      </NavigationContainer>
    </NavigationIndependentTree>
  ));
  storiesOf('Components|VideoMiniPlayer').add('Default', () => (
    <ScrollView>
      <Row state="Loading" videoLoaded={false} />
      <Row state="Playing" />
      <Row
        isVideoPlaying={false}
        state="Paused, with a long title"
        title="The brother who stayed in the yard, and what his father said to him there while the music played"
      />
      <Row isStaticMode state="YouTube and Vimeo" subtitle="Expand to keep watching" />
    </ScrollView>
  ));
};

export default stories;

/**
 * Gives each row the height of the docked mini player, taken from the player's own constant so
 * that the two cannot drift apart.
 */
const styles = StyleSheet.create({ row: { height: MINI_PLAYER_HEIGHT } });
