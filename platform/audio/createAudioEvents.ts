import type { AudioEvent } from './types';

/** The emitter that all audio players share. A listener may unsubscribe while it is called. */
export function createAudioEvents<Event extends string = AudioEvent>() {
  const subscriptions = new Set<{ event: Event; listener: () => void }>();
  return {
    on(event: Event, listener: () => void) {
      const subscription = { event, listener };
      subscriptions.add(subscription);
      return () => void subscriptions.delete(subscription);
    },
    emit(event: Event) {
      for (const subscription of [...subscriptions])
        if (subscription.event === event) subscription.listener();
    },
  };
}
