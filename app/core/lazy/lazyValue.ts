// A lazy-loaded value that components can do without for a moment, such as icon outlines or a banner.
import { useSyncExternalStore } from 'react';
import { createLoader, type Load, type Loader } from '@/lib/loader';
import { network } from '@/platform/network';

export interface LazyValue<Value> extends Loader<Value> {
  /** Undefined until it is loaded. The first component that uses it starts the load. */
  useValue(): Value | undefined;
}

/** A failed load is repeated when the network returns, or when the next component asks. */
export function lazyValue<Value>(load: Load<Value>, alreadyLoaded?: Value): LazyValue<Value> {
  const { read, preload: loadOnce } = createLoader(load, alreadyLoaded);
  const waiting = new Set<() => void>();
  let stopListening: (() => void) | undefined;

  async function preload() {
    const isLoaded = await loadOnce();
    stopListening?.();
    stopListening = isLoaded ? undefined : retryWhenBackOnline();
    if (isLoaded) {
      for (const notify of [...waiting]) notify();
      waiting.clear();
    }
    return isLoaded;
  }

  function retryWhenBackOnline() {
    let wasOffline = false;
    return network.subscribe(isConnected => {
      if (!isConnected) wasOffline = true;
      else if (wasOffline) void preload();
    });
  }

  const subscribe = (notify: () => void) => {
    if (read() === undefined) {
      waiting.add(notify);
      void preload();
    }
    return () => waiting.delete(notify);
  };

  return { read, preload, useValue: () => useSyncExternalStore(subscribe, read) };
}
