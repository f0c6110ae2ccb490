// The live state of the one in-tab video. Progress has a context of its own, so a tick renders only what shows it.
import { createContext, type ReactNode, type RefObject, useContext, useMemo, useRef, useState } from 'react';

export interface NativePlayerHandle {
  seek(seconds: number): void;
  presentFullscreenPlayer(): void;
  dismissFullscreenPlayer(): void;
}

export interface YouTubePlayerHandle {
  seekTo(seconds: number): void;
  getCurrentTime(): Promise<number>;
  getDuration(): Promise<number>;
}

interface VideoState {
  /** The native player plays while this is set, whatever `isVideoPlaying` says. Cleared at the first load. */
  autoPlay: boolean;
  videoLoaded: boolean;
  /** Switched with the mute button. */
  isMuted: boolean;
  /** In seconds; for a live stream, the seekable span. */
  duration: number;
  /** A seek was sent and the player hasn't confirmed it yet. */
  isSeeking: boolean;
  isDragging: boolean;
  isControlsVisible: boolean;
  isLiveStream: boolean;
}

interface VideoSettings {
  autoplay: boolean;
  /** Mutes the native player and hides the mute button. */
  muted: boolean;
}

function createActions(
  update: (change: Partial<VideoState>) => void,
  setProgress: (progress: number) => void,
  initial: VideoState,
) {
  return {
    setAutoPlay: (autoPlay: boolean) => update({ autoPlay }),
    setVideoLoaded: (videoLoaded: boolean) => update({ videoLoaded }),
    setMuted: (isMuted: boolean) => update({ isMuted }),
    setDuration: (duration: number) => update({ duration }),
    setSeeking: (isSeeking: boolean) => update({ isSeeking }),
    setDragging: (isDragging: boolean) => update({ isDragging }),
    setControlsVisible: (isControlsVisible: boolean) => update({ isControlsVisible }),
    setIsLiveStream: (isLiveStream: boolean) => update({ isLiveStream }),
    setProgress,
    resetPlayer() {
      update(initial);
      setProgress(0);
    },
  };
}

export interface VideoContextValue extends VideoState, VideoSettings, ReturnType<typeof createActions> {
  player: RefObject<NativePlayerHandle | null>;
  youtubePlayer: RefObject<YouTubePlayerHandle | null>;
  /** The latest progress, for event handlers. To render it, call `useVideoProgress`. */
  getProgress(): number;
}

const createInitialState = (autoPlay: boolean): VideoState => ({
  autoPlay,
  videoLoaded: false,
  isMuted: false,
  duration: 0,
  isSeeking: false,
  isDragging: false,
  isControlsVisible: true,
  isLiveStream: false,
});

const doNothing = () => {};

export const VideoContext = createContext<VideoContextValue>({
  ...createInitialState(true),
  ...createActions(doNothing, doNothing, createInitialState(true)),
  isControlsVisible: false,
  autoplay: false,
  muted: false,
  player: { current: null },
  youtubePlayer: { current: null },
  getProgress: () => 0,
});

const VideoProgressContext = createContext(0);

export const useVideoContext = () => useContext(VideoContext);

/** The played fraction, from 0 to 1. The caller re-renders on every tick. */
export const useVideoProgress = () => useContext(VideoProgressContext);

export function VideoContextProvider({
  autoplay = false,
  muted = false,
  children,
}: Partial<VideoSettings> & { children: ReactNode }) {
  const [state, setState] = useState(() => createInitialState(autoplay));
  const [progress, setProgress] = useState(0);
  const latestProgress = useRef(0);
  const player = useRef<NativePlayerHandle>(null);
  const youtubePlayer = useRef<YouTubePlayerHandle>(null);

  const actions = useMemo(() => {
    // Players repeat values on every tick; keeping the old state then spares a render.
    const update = (change: Partial<VideoState>) =>
      setState(old =>
        Object.entries(change).every(([name, value]) => old[name as keyof VideoState] === value)
          ? old
          : { ...old, ...change },
      );
    const updateProgress = (fraction: number) => {
      latestProgress.current = fraction;
      setProgress(fraction);
    };
    return {
      ...createActions(update, updateProgress, createInitialState(autoplay)),
      getProgress: () => latestProgress.current,
    };
  }, [autoplay]);

  const value = useMemo(
    () => ({ ...state, ...actions, autoplay, muted, player, youtubePlayer }),
    [state, actions, autoplay, muted],
  );
  return (
    <VideoContext value={value}>
      <VideoProgressContext value={progress}>{children}</VideoProgressContext>
    </VideoContext>
  );
}
