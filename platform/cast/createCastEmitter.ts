// Keeps the listeners of the cast events.
import type { Cast, CastEvents } from './types';

export type EmitCastEvent = <Name extends keyof CastEvents>(name: Name, payload: CastEvents[Name]) => void;

export function createCastEmitter(): { on: Cast['on']; emit: EmitCastEvent; clear(): void } {
  const subscriptions = new Set<[name: keyof CastEvents, listener: (payload: never) => void]>();
  return {
    on(...subscription) {
      subscriptions.add(subscription);
      return () => subscriptions.delete(subscription);
    },
    emit(name, payload) {
      for (const [wanted, listener] of [...subscriptions]) if (wanted === name) listener(payload as never);
    },
    clear: () => subscriptions.clear(),
  };
}
