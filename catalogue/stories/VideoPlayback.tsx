/*
 * Shows the playback view with and without a video, and the control bar on its own in three
 * states. The view does not own its paused state, so `Playback` holds it; the bars have fixed
 * props and only log their callbacks.
 */
import { useState } from 'react';
import { PlaybackBar } from '@/app/media/video/container/PlaybackBar';
import { VideoPlaybackView } from '@/app/media/video/container/VideoPlaybackView';
import { action } from '@/catalogue/engine/action';
import { settings } from '@/catalogue/fixtures/settings';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';
import { Shell } from '@/platform/shell';

/**
 * Times are in seconds: 7500 is 2:05:00 out of 2:30:00, which tries the bar with an hours part,
 * while 75 of 240 is 1:15 of 4:00. 'Loading' leaves `duration` out, as it is unknown until the
 * video has loaded.
 */
const bars = {
  Loading: { isPaused: false, currentTime: 0 },
  Playing: { isPaused: false, currentTime: 75, duration: 240 },
  'Paused after two hours': { isPaused: true, currentTime: 7500, duration: 9000 },
};

/**
 * Leaving out `url` passes `undefined` on to the view, which is the case 'Without a video' shows.
 */
function Playback({ url }: { url?: string }) {
  const [isPaused, setIsPaused] = useState(false);
  return <VideoPlaybackView url={url} settings={settings} isPaused={isPaused} setIsPaused={setIsPaused} />;
}

export const videoPlaybackStories = {
  Video: () => <Playback url={`${Shell.mobileApiBaseUrl}/media/lighthouse/walk.mp4`} />,
  'Without a video': () => <Playback />,
  'Control bar': () => (
    <>
      {Object.entries(bars).map(([title, props]) => (
        <StorySection key={title} title={title}>
          <PlaybackBar
            {...props}
            color={CustomColors.TENANT_GREEN}
            onTogglePaused={action('onTogglePaused')}
            onSeek={action('onSeek')}
          />
        </StorySection>
      ))}
    </>
  ),
};
