// What the lazy loaders share: a load that runs once, and can be repeated after a failure.
import { useEffect, useState } from 'react';

/** The argument of every lazy loader, such as `async () => (await import('./Inbox')).Inbox`. */
export type Load<Value> = () => Promise<Value>;

export interface Loader<Value> {
  /** Undefined until it is loaded. */
  read(): Value | undefined;
  /** Loads it ahead of its first use. Never rejects: resolves with whether it is loaded now. */
  preload(): Promise<boolean>;
}

export function createLoader<Value>(load: Load<Value>, value?: Value): Loader<Value> {
  let pending: Promise<boolean> | undefined = value === undefined ? undefined : Promise.resolve(true);
  return {
    read: () => value,
    preload() {
      pending ??= load().then(
        loaded => {
          value = loaded;
          return true;
        },
        error => {
          pending = undefined;
          console.warn('Lazy loading failed', error);
          return false;
        },
      );
      return pending;
    },
  };
}

/** Loads them in parallel, and counts as loaded once all are. */
export const combineLoaders = (loaders: Loader<unknown>[]): Loader<true> => ({
  read: () => loaders.every(({ read }) => read() !== undefined) || undefined,
  preload: async () => (await Promise.all(loaders.map(({ preload }) => preload()))).every(Boolean),
});

/**
 * Loads on mount; what is loaded already is there in the first render. React.lazy suspends even then, and it
 * remembers a failure for good.
 */
export function useLoader<Value>({ read, preload }: Loader<Value>) {
  const [state, setState] = useState(() => ({ value: read(), hasFailed: false }));
  const isLoading = state.value === undefined && !state.hasFailed;
  useEffect(() => {
    if (isLoading) void preload().then(isLoaded => setState({ value: read(), hasFailed: !isLoaded }));
  }, [isLoading, read, preload]);
  return { ...state, retry: () => setState({ value: read(), hasFailed: false }) };
}
