// A player of expo-audio, with the reports of each platform: `AudioPlayer.kt` and `BaseAudioPlayer.kt` on Android,
// `AudioPlayer.swift` on iOS.
import { randomUUID } from 'node:crypto';
import type { Cancel, Phone } from '@/phones/types';
import { createPlayback, type Playback, type PlaybackState } from './createPlayback';

export type AudioStatus = Record<string, unknown>;

export interface AudioPlayer {
  readonly playback: Playback;
  isMuted: boolean;
  isLooping: boolean;
  correctsPitch: boolean;
  readStatus(): AudioStatus;
  release(): void;
}

interface Options {
  phone: Phone;
  url: string | undefined;
  /** Milliseconds between the reports while it plays. */
  interval: number;
  send(status: AudioStatus): void;
}

const androidStates: Record<PlaybackState, string> = {
  idle: 'idle',
  loading: 'buffering',
  ready: 'ready',
  ended: 'ended',
  failed: 'idle',
};

export function createAudioPlayer({ phone, url, interval, send }: Options): AudioPlayer {
  const isAndroid = phone.os === 'android';
  const id = randomUUID();
  let cancelReport: Cancel = () => {};
  /** While Android buffers, it reports what was true before. */
  let wasPlaying = false;
  /** iOS reports the time from the first request to play. */
  const hasPlayed = false;

  const playback = createPlayback(phone, {
    onState(state) {
      const hasFinished = state === 'ended';
      if (hasFinished) wasPlaying = false;
      const end = { playing: false, didJustFinish: true };
      if (state === 'failed') report({ error: isAndroid ? 'Source error' : 'Cannot Open' });
      else if (isAndroid) report(hasFinished ? end : {});
      else if (hasFinished) report({ ...end, currentTime: playback.duration });
      else if (state === 'ready') report({ isLoaded: true });
    },
    onPlaying(isPlaying) {
      cancelReport();
      if (isPlaying) repeatReport();
      const isTransient = !isPlaying && playback.state !== 'ready';
      if (isAndroid && isTransient) return;
      wasPlaying = isPlaying;
      report({ playing: isPlaying });
    },
    onSeek: position => (isAndroid || hasPlayed) && report({ currentTime: position }),
  });

  const report = (part: AudioStatus = {}) => send({ ...player.readStatus(), ...part });

  function repeatReport(): void {
    cancelReport = phone.runtime.schedule(() => {
      repeatReport();
      report();
    }, interval);
  }

  function readAndroid(): AudioStatus {
    const { state, isPlaying } = playback;
    const playing = state === 'loading' ? wasPlaying : isPlaying;
    return {
      playbackState: androidStates[state],
      timeControlStatus: playing ? 'playing' : 'paused',
      reasonForWaitingToPlay: null,
      playing,
      isLoaded: state === 'ready' || state === 'ended',
      isBuffering: state === 'loading',
    };
  }

  function readIphone(): AudioStatus {
    const { state, isPlaying, shouldPlay } = playback;
    const isWaiting = shouldPlay && state === 'loading';
    return {
      playbackState: 'readyToPlay',
      timeControlStatus: isPlaying ? 'playing' : isWaiting ? 'waitingToPlayAtSpecifiedRate' : 'paused',
      reasonForWaitingToPlay: isWaiting ? 'evaluatingBufferingRate' : 'unknown',
      playing: isPlaying,
      isLoaded: state === 'ready' || state === 'ended',
      isBuffering: state === 'loading' || state === 'idle',
    };
  }

  const player: AudioPlayer = {
    playback,
    isMuted: false,
    isLooping: false,
    correctsPitch: true,
    readStatus: () => ({
      id,
      currentTime: playback.position,
      mute: player.isMuted,
      duration: playback.duration,
      loop: player.isLooping,
      didJustFinish: false,
      playbackRate: playback.rate,
      shouldCorrectPitch: player.correctsPitch,
      isLive: playback.isLive,
      currentOffsetFromLive: null,
      error: null,
      ...(isAndroid ? readAndroid() : readIphone()),
    }),
    release() {
      cancelReport();
      playback.close();
    },
  };
  playback.open(url);
  return player;
}
