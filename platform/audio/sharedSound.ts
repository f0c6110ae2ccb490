// On an iPhone, talks and videos share the app's sound and the lock screen. expo-audio and expo-video each change both
// as if they were alone.
import { AppState } from 'react-native';
import { DeviceUtil } from '@/platform/device';

/** In milliseconds, from the talk's pause to the video's report. */
const LONGEST_WAIT = 500;

let pausedAt = 0;

export function noteTalkPause(): void {
  pausedAt = Date.now();
}

/**
 * Whether a video that has just stopped should play on. expo-audio ends the sound of the whole app a tenth of a second
 * after a talk's. Each pause of a talk stops a video only once.
 */
export function wasStoppedByTalk(): boolean {
  const isSo =
    DeviceUtil.os === 'ios' &&
    Date.now() - pausedAt < LONGEST_WAIT &&
    // A call, or leaving the app, stops videos, too.
    AppState.currentState === 'active';
  if (isSo) pausedAt = 0;
  return isSo;
}

let followVideoEnd = () => {};

/** For the one player of talks. */
export function onVideoEnd(listener: () => void): void {
  followVideoEnd = listener;
}

/** When a video's player is released. */
export const noteVideoEnd = () => followVideoEnd();
