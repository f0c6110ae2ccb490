// What the players for sound and video have in common: a recording that loads, and a position that follows the clock.
import { readFileSync } from 'node:fs';
import { toPath } from '@/phones/device/paths';
import type { Phone } from '@/phones/types';
import { measureRecording, type Recording } from './measureRecording';

export type PlaybackState = 'idle' | 'loading' | 'ready' | 'ended' | 'failed';

interface Reports {
  onState(state: PlaybackState): void;
  /** There is sound, or no longer. Follows what has caused it. */
  onPlaying(isPlaying: boolean): void;
  onSeek(position: number): void;
}

export interface Playback {
  readonly state: PlaybackState;
  readonly isPlaying: boolean;
  /** It plays as soon as it can. */
  readonly shouldPlay: boolean;
  /** Times are in seconds. */
  readonly position: number;
  readonly duration: number;
  readonly isLive: boolean;
  rate: number;
  open(url: string | undefined): void;
  play(): void;
  pause(): void;
  seek(position: number): void;
  close(): void;
}

/** Decoding, and filling the buffer after a seek. */
const bufferTime = 50;

async function read({ network }: Phone, url: string): Promise<Recording> {
  let file: Buffer;
  if (/^https?:/.test(url)) {
    const response = await network.fetch(url);
    if (!response.ok) throw new Error(`Response code: ${response.status}`);
    file = Buffer.from(await response.arrayBuffer());
  } else file = readFileSync(toPath(url));
  const recording = measureRecording(file);
  if (!recording) throw new Error(`${url} is no recording`);
  return recording;
}

export function createPlayback(phone: Phone, { onState, onPlaying, onSeek }: Reports): Playback {
  const { os, runtime, tell } = phone;
  const unknown: Recording = { duration: 0, isLive: false };
  let recording = unknown;
  let state: PlaybackState = 'idle';
  let shouldPlay = false;
  let rate = 1;
  /** The position at the last change, and when that was. */
  let settled = 0;
  let settledAt = 0;
  let cancelNext = () => {};
  let loads = 0;

  const isPlaying = () => state === 'ready' && shouldPlay;
  const getPosition = () => {
    if (!isPlaying()) return settled;
    const position = settled + ((runtime.now() - settledAt) / 1000) * rate;
    return recording.isLive ? position : Math.min(position, recording.duration);
  };

  /** Reports in the order of both platforms' players: a seek, the state, and then whether there is sound. */
  function change(next: { state?: PlaybackState; shouldPlay?: boolean; rate?: number; seekTo?: number }) {
    const before = { state, isPlaying: isPlaying() };
    settled = next.seekTo ?? (next.state === 'ended' ? recording.duration : getPosition());
    settledAt = runtime.now();
    state = next.state ?? state;
    shouldPlay = next.shouldPlay ?? shouldPlay;
    rate = next.rate ?? rate;
    cancelNext();
    if (state === 'loading' && recording !== unknown)
      cancelNext = runtime.schedule(() => change({ state: 'ready' }), bufferTime);
    else if (isPlaying() && !recording.isLive)
      cancelNext = runtime.schedule(finish, ((recording.duration - settled) / rate) * 1000);
    if (next.seekTo !== undefined) onSeek(settled);
    if (state !== before.state) onState(state);
    if (isPlaying() !== before.isPlaying) onPlaying(isPlaying());
  }

  /** AVPlayer pauses itself at the end. ExoPlayer doesn't, and plays on after a seek. */
  const finish = () => change({ state: 'ended', shouldPlay: os === 'android' });

  async function load(url: string) {
    const id = ++loads;
    recording = unknown;
    change({ state: 'loading' });
    const loaded = await read(phone, url).catch((error: Error) => error);
    if (id !== loads) return;
    if (loaded instanceof Error) {
      tell(`can't play ${url}: ${loaded.message}`);
      change({ state: 'failed' });
    } else {
      recording = loaded;
      // A live stream starts at its end.
      if (recording.isLive) settled = recording.duration;
      change({ state: 'ready' });
    }
  }

  return {
    get state() {
      return state;
    },
    get isPlaying() {
      return isPlaying();
    },
    get shouldPlay() {
      return shouldPlay;
    },
    get position() {
      return getPosition();
    },
    get duration() {
      // AVPlayer calls a live stream's "indefinite".
      return recording.isLive && os === 'ios' ? 0 : recording.duration;
    },
    get isLive() {
      return recording.isLive;
    },
    get rate() {
      return rate;
    },
    set rate(value) {
      change({ rate: value });
    },
    open(url) {
      settled = 0;
      if (url) void load(url);
      else this.close();
    },
    play: () => change({ shouldPlay: true }),
    pause: () => change({ shouldPlay: false }),
    seek(seconds) {
      const seekTo = Math.max(0, recording.duration ? Math.min(seconds, recording.duration) : seconds);
      const isLoaded = state === 'ready' || state === 'ended';
      // ExoPlayer fills its buffer anew at each seek.
      change({ seekTo, state: isLoaded ? (os === 'android' ? 'loading' : 'ready') : state });
    },
    close() {
      loads++;
      cancelNext();
      recording = unknown;
      state = 'idle';
      shouldPlay = false;
    },
  };
}
