// Lazy-loads a large value that the first screen doesn't need, such as icon or image data.
import { useSyncExternalStore } from 'react';
import { network } from '@/platform/network';

export interface LazyValue<Value> {
  load(): void;
  /** What is there now. */
  read(): Value | undefined;
  /** Nothing until it is there. The first component that uses it makes it load. */
  useValue(): Value | undefined;
}

/** After a failure it is tried again as soon as the network returns, or the next component asks. */
export function lazyValue<Value>(name: string, fetch: () => Promise<Value>, value?: Value): LazyValue<Value> {
  let isLoading = false;
  let stopListening: (() => void) | undefined;
  const waiting = new Set<() => void>();

  function load() {
    if (value !== undefined || isLoading) return;
    isLoading = true;
    stopListening?.();
    stopListening = undefined;
    fetch().then(
      loaded => {
        value = loaded;
        for (const tell of [...waiting]) tell();
        waiting.clear();
      },
      error => {
        isLoading = false;
        console.warn(`Could not load ${name}`, error);
        listenForNetwork();
      },
    );
  }

  function listenForNetwork() {
    let wasAway = false;
    stopListening = network.subscribe(isConnected => {
      if (!isConnected) wasAway = true;
      else if (wasAway) load();
    });
  }

  const subscribe = (tell: () => void) => {
    if (value === undefined) {
      waiting.add(tell);
      load();
    }
    return () => waiting.delete(tell);
  };
  const read = () => value;

  return { load, read, useValue: () => useSyncExternalStore(subscribe, read) };
}
