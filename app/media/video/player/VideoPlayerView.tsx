// The in-tab view for the streaming service's recordings, live events and playlists. It plays on when minimized.
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { orientation } from '@/platform/orientation';
import { NativeVideoPlayer } from './NativeVideoPlayer';
import { PlayerFrame } from './PlayerFrame';
import type { CurrentVideo, PlayerViewProps } from './playerProps';
import { type PlayerFrameState, usePlayerFrame } from './usePlayerFrame';
import { useStreamPosition } from './useStreamPosition';
import { useVideoContext } from './VideoContext';
import { VideoControls } from './VideoControls';
import { VideoThumbnailOverlay } from './VideoThumbnailOverlay';

/** Why the video has stopped without a press. */
type StopReason = 'watched' | 'brokenOff';

export function VideoPlayerView(view: PlayerViewProps) {
  const { currentItem, isVideoPlaying, setIsVideoPlaying } = view;
  const frame = usePlayerFrame(view);
  const streamingUrl = view.streamStatus === 'ready' ? currentItem?.streamingUrl : undefined;

  const [stopped, setStopped] = useState<{ video: CurrentVideo | null; reason: StopReason }>();
  if (stopped && (isVideoPlaying || stopped.video !== currentItem)) setStopped(undefined);

  const reportOpening = useEffectEvent(() =>
    view.saveVideoAnalyticsEvent({
      event: 'VideoPlayerOpen',
      attributes: { MediaType: view.analyticsMediaType },
    }),
  );
  useEffect(() => {
    if (currentItem) reportOpening();
  }, [currentItem]);

  useEffect(() => {
    if (!streamingUrl) setIsVideoPlaying(false);
  }, [streamingUrl, setIsVideoPlaying]);

  return (
    <PlayerFrame
      frame={frame}
      hasSeekBar
      miniSubtitle={currentItem?.description}
      overlay={<Overlay frame={frame} stopReason={stopped?.reason} view={view} />}
      view={view}
    >
      {streamingUrl ? (
        <Stream
          frame={frame}
          key={streamingUrl}
          onStopped={reason => setStopped({ video: currentItem, reason })}
          uri={streamingUrl}
          view={view}
        />
      ) : null}
    </PlayerFrame>
  );
}

interface PartProps {
  view: PlayerViewProps;
  frame: PlayerFrameState;
}

interface StreamProps extends PartProps {
  uri: string;
  onStopped(reason: StopReason): void;
}

function Stream({ view, frame, uri, onStopped }: StreamProps) {
  const { resetPlayer } = useVideoContext();
  const handlers = useStreamPosition(view, () => onStopped('watched'));
  const video = useMemo(() => ({ uri }), [uri]);
  useEffect(() => resetPlayer, [resetPlayer]);

  // When turning the phone upright closed the full-screen player, the screen stays free to turn again.
  function leaveLandscape() {
    if (view.isLandscape) void orientation.lockPortrait();
  }

  return (
    <NativeVideoPlayer
      {...handlers}
      height={frame.height}
      isSilenced={view.isSilenced}
      isVideoPlaying={view.isVideoPlaying}
      onBrokenOff={() => onStopped('brokenOff')}
      onFailed={view.onStreamFailed}
      onFullscreenPlayerWillDismiss={leaveLandscape}
      setIsVideoPlaying={view.setIsVideoPlaying}
      startPosition={view.videoPastProgress}
      video={video}
      width={frame.width}
    />
  );
}

/** Reads the context in place of the view, since a live stream's duration changes with every tick. */
function Overlay({ view, frame, stopReason }: PartProps & { stopReason?: StopReason }) {
  const { videoLoaded } = useVideoContext();
  const hasBrokenOff = stopReason === 'brokenOff';
  if (!videoLoaded || hasBrokenOff) {
    return (
      <VideoThumbnailOverlay
        height={frame.shownHeight}
        isMiniPlayer={view.isMiniPlayer}
        onMinimize={frame.minimize}
        onRetry={() => view.setIsVideoPlaying(true)}
        status={hasBrokenOff ? 'failed' : view.streamStatus}
        thumbnail={{ uri: view.currentItem?.thumbnail }}
        width={frame.width}
      />
    );
  }
  if (view.isMiniPlayer) return null;
  return (
    <VideoControls
      isLandscape={view.isLandscape}
      isVideoPlaying={view.isVideoPlaying}
      isVideoWatched={stopReason === 'watched'}
      leftInset={view.safeAreaInsets.left}
      onMinimize={frame.minimize}
      rightInset={view.safeAreaInsets.right}
      saveVideoAnalyticsEvent={view.saveVideoAnalyticsEvent}
      setIsVideoPlaying={view.setIsVideoPlaying}
    />
  );
}
