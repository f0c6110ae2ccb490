import { getElapsedTime } from './getElapsedTime';
import type { LockScreen, MediaControls, MediaEvent } from './types';

type Listener = (position: number) => void;

export interface PressableControls extends MediaControls {
  readonly lockScreen: LockScreen;
  press(event: MediaEvent, position?: number): void;
}

const noPlayback: LockScreen['playback'] = { state: 'paused', elapsedTime: 0, speed: 1, updatedAt: 0 };

/** Keeps the state of the controls and emits their events; each platform shows the state and supplies the presses. */
export function createMediaControls(show?: (lockScreen: LockScreen) => void): PressableControls {
  const listeners = new Map<MediaEvent, Set<Listener>>();
  let lockScreen: LockScreen = {
    isBackgroundModeOn: false,
    controls: {},
    nowPlaying: null,
    playback: noPlayback,
  };
  let isShowPending = false;

  // One status update makes half a dozen changes, which are shown together.
  function change(part: Partial<LockScreen>) {
    lockScreen = { ...lockScreen, ...part };
    if (!show || isShowPending) return;
    isShowPending = true;
    Promise.resolve()
      .then(() => {
        isShowPending = false;
        show(lockScreen);
      })
      .catch(error => console.warn("The lock screen couldn't be updated", error));
  }

  return {
    get lockScreen() {
      return lockScreen;
    },
    on(event, listener) {
      const subscription: Listener = position => (listener as Listener)(position);
      const subscriptions = listeners.get(event) ?? new Set();
      listeners.set(event, subscriptions.add(subscription));
      return () => subscriptions.delete(subscription);
    },
    press(event, position = 0) {
      for (const listener of [...(listeners.get(event) ?? [])]) listener(position);
    },
    enableBackgroundMode: isBackgroundModeOn => change({ isBackgroundModeOn }),
    enableControl: (control, isEnabled, options) =>
      change({ controls: { ...lockScreen.controls, [control]: { isEnabled, ...options } } }),
    setNowPlaying: nowPlaying => change({ nowPlaying }),
    updatePlayback(update) {
      const elapsedTime = getElapsedTime(lockScreen);
      change({ playback: { ...lockScreen.playback, elapsedTime, ...update, updatedAt: Date.now() } });
    },
    resetNowPlaying: () => change({ nowPlaying: null, playback: noPlayback }),
  };
}
