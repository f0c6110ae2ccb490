// The base classes of Expo's native modules, which expo-modules-core writes in C++ (`common/cpp/EventEmitter.cpp`).
import type { ExpoClasses, Runtime } from '@/phones/types';

const source = `(() => {
  const listenersOf = new WeakMap();
  class EventEmitter {
    addListener(event, listener) {
      const events = listenersOf.get(this) ?? new Map();
      listenersOf.set(this, events);
      const listeners = events.get(event) ?? new Set();
      events.set(event, listeners);
      listeners.add(listener);
      if (listeners.size === 1) this.startObserving?.(event);
      return { remove: () => this.removeListener(event, listener) };
    }
    removeListener(event, listener) {
      const listeners = listenersOf.get(this)?.get(event);
      if (listeners?.delete(listener) && listeners.size === 0) this.stopObserving?.(event);
    }
    removeAllListeners(event) {
      for (const listener of listenersOf.get(this)?.get(event) ?? []) this.removeListener(event, listener);
    }
    removeSubscription(subscription) {
      subscription.remove();
    }
    emit(event, ...payload) {
      for (const listener of [...(listenersOf.get(this)?.get(event) ?? [])]) listener.apply(this, payload);
    }
    listenerCount(event) {
      return listenersOf.get(this)?.get(event)?.size ?? 0;
    }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter {
    release() {}
    toJSON() { return {}; }
  }
  class SharedRef extends SharedObject {}
  return { EventEmitter, NativeModule, SharedObject, SharedRef };
})()`;

export const createExpoClasses = ({ evaluate }: Runtime): ExpoClasses => evaluate(source, 'expoClasses.js');
