// Which rows are in view. Each row follows this by itself: scrolling changes it all the time, and would otherwise
// re-render the whole list.
import { useState } from 'react';

export interface VisibleRows {
  has(key: string): boolean;
  subscribe(listener: () => void): () => void;
  /** To be called whenever other rows have come into view. */
  set(keys: Iterable<string>): void;
}

/**
 * How long a row has to stay in view to count, in milliseconds, as in FlashList's own `onViewableItemsChanged`. Rows that
 * fly past in a fling don't re-render and start nothing.
 */
const MIN_VIEW_TIME = 250;

function createVisibleRows(): VisibleRows {
  /** When each row came into view. */
  let since: ReadonlyMap<string, number> = new Map();
  let shown: ReadonlySet<string> = new Set();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const listeners = new Set<() => void>();

  function update() {
    const latest = Date.now() - MIN_VIEW_TIME;
    const waiting = [...since.values()].filter(time => time > latest);
    timer = waiting.length ? setTimeout(update, Math.min(...waiting) - latest) : undefined;
    shown = new Set([...since.keys()].filter(key => since.get(key)! <= latest));
    for (const listener of listeners) listener();
  }
  return {
    has: key => shown.has(key),
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    set(keys) {
      const now = Date.now();
      since = new Map(Array.from(keys, key => [key, since.get(key) ?? now]));
      if (timer === undefined) timer = setTimeout(update, MIN_VIEW_TIME);
    },
  };
}

export const useVisibleRows = (): VisibleRows => useState(createVisibleRows)[0];
