/*
 * Shows the controls and the seek bar of the video player over a still picture, without a video
 * being loaded. What a real player would report is written into the video context when the story
 * mounts, and both components are then rendered inside that context. Whether the video plays is
 * kept in local state, which the two share.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useVideoContext, VideoContextProvider } from '@/app/media/video/player/VideoContext';
import { VideoControls } from '@/app/media/video/player/VideoControls';
import { SEEK_BAR_HEIGHT, VideoSeekBar } from '@/app/media/video/player/VideoSeekBar';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { videoThumb } from '@/catalogue/fixtures/items';
import { useMount } from '@/lib/hooks/useMount';
import { CachedPicture } from '@/platform/ui/picture';

interface Props {
  progress: number;
  isLive?: boolean;
  isVideoWatched?: boolean;
}

function Controls({ progress, isLive = false, isVideoWatched }: Props) {
  const video = useVideoContext();
  const [isVideoPlaying, setIsVideoPlaying] = useState(false);
  // Writes the state once, on mount, so that later changes to the context, such as those made by
  // seeking, are not reset on the next render. Until this has run, the components see the
  // provider's initial values.
  useMount(() => {
    video.setDuration(1860);
    video.setProgress(progress);
    video.setIsLiveStream(isLive);
    video.setVideoLoaded(true);
  });
  // Spread into both the controls and the seek bar, so that a change of the playing state made by
  // either reaches the other.
  const playback = {
    isVideoPlaying,
    setIsVideoPlaying,
    saveVideoAnalyticsEvent: action('analytics save event'),
  };
  return (
    <View style={styles.frame}>
      <View style={styles.video}>
        <CachedPicture source={{ uri: videoThumb }} style={StyleSheet.absoluteFill} />
        <VideoControls
          {...playback}
          isLandscape={false}
          isVideoWatched={isVideoWatched}
          onMinimize={action('minimize')}
        />
      </View>
      <VideoSeekBar {...playback} style={styles.seekBar} />
    </View>
  );
}

/**
 * The negative margin pulls the seek bar up by half its height, so it straddles the lower edge of
 * the picture: a bar 20 high would start 10 above that edge. The seek bar is rendered after the
 * picture's view and so lies on top of it.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: 'stretch', overflow: 'hidden', paddingBottom: 10 },
  video: { aspectRatio: 16 / 9 },
  seekBar: { marginTop: -SEEK_BAR_HEIGHT / 2 },
});

const entries: Record<string, Props> = {
  Recording: { progress: 0.4 },
  Watched: { progress: 0, isVideoWatched: true },
  Live: { progress: 1, isLive: true },
  'Behind live': { progress: 0.8, isLive: true },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, props] of Object.entries(entries)) {
    // Each story gets its own provider, so progress and the live flag do not leak from one to the
    // next. The provider must sit outside `Controls`, which reads the context in its own body.
    storiesOf('Components|Video/Controls').add(name, () => (
      <VideoContextProvider>
        <Controls {...props} />
      </VideoContextProvider>
    ));
  }
};
export default stories;
