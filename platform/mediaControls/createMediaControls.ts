import type { MediaControls, MediaEvent } from './types';

type Listener = (position: number) => void;

/** Event emitter for media controls; each platform implementation supplies the presses. */
export function createMediaControls(): MediaControls & { press(event: MediaEvent, position?: number): void } {
  const listeners = new Map<MediaEvent, Set<Listener>>();
  return {
    on(event, listener) {
      const subscription: Listener = position => (listener as Listener)(position);
      const subscriptions = listeners.get(event) ?? new Set();
      listeners.set(event, subscriptions.add(subscription));
      return () => subscriptions.delete(subscription);
    },
    press(event, position = 0) {
      for (const listener of [...(listeners.get(event) ?? [])]) listener(position);
    },
  };
}
