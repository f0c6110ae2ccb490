import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** All times are finite, and in seconds. */
export interface VideoLoad {
  /** 0 for a live stream. */
  duration: number;
  /** 0 for a recording; the live edge for a live stream. */
  currentTime: number;
}

export interface VideoProgress {
  currentTime: number;
  /** A recording's duration, or the live edge, which equals `currentTime` while playback is live. */
  seekableDuration: number;
}

export interface VideoEvents {
  /** Once per source. No progress is reported before it. */
  onLoad?(load: VideoLoad): void;
  /** About four times a second while it plays, and after a seek. */
  onProgress?(progress: VideoProgress): void;
  onSeek?(): void;
  onEnd?(): void;
  /** 0 when playback pauses, whoever paused it, and 1 when it starts. Buffering is no pause. */
  onPlaybackRateChange?(change: { playbackRate: number }): void;
  onError?(error: Error): void;
}

export interface VideoHandle {
  seek(seconds: number): void;
  /** For a screen in landscape. The full-screen player has the platform's own controls. */
  presentFullscreenPlayer(): void;
  dismissFullscreenPlayer(): void;
}

export interface VideoProps extends VideoEvents {
  ref?: Ref<VideoHandle>;
  /** A file, an HLS stream or, on Android, a DASH stream. */
  source: { uri: string };
  paused?: boolean;
  muted?: boolean;
  /** "contain" by default. */
  resizeMode?: 'contain' | 'cover';
  /** Shows the platform's own controls. Without them, touches go to the views around the video. */
  controls?: boolean;
  /** Presents the full-screen player once the video has loaded, in whichever way the phone is held. */
  fullscreen?: boolean;
  /** The full-screen player closes, by the user or by `dismissFullscreenPlayer`. */
  onFullscreenPlayerWillDismiss?(): void;
  /** The video has no size of its own. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
