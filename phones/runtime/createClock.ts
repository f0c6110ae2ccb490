// The phone's clock and its timers. The clock follows the real one, unless it is frozen, and can be moved on while
// nobody does anything.
import type { Cancel } from '@/phones/types';

interface Timer {
  due: number;
  run(): void;
  handle: NodeJS.Timeout;
}

export interface Clock {
  /** In milliseconds, as `performance.now()`. */
  now(): number;
  start(run: () => void, milliseconds: number): Cancel;
  /**
   * Lets so much time pass, with all that is due meanwhile. `settle` resolves once the app has nothing to do but to
   * wait.
   */
  pass(milliseconds: number, settle: () => Promise<void>): Promise<void>;
}

export function createClock({ isFrozen = false } = {}): Clock {
  const begun = performance.now();
  let lead = 0;
  /** Where the time waits for a slow computer, on which a press would otherwise become a long one. */
  let limit = Number.POSITIVE_INFINITY;
  const read = () => (isFrozen ? begun : performance.now()) + lead;
  const now = () => Math.min(read(), limit);
  const timers = new Set<Timer>();

  const arm = (timer: Timer) => {
    if (isFrozen) return;
    clearTimeout(timer.handle);
    timer.handle = setTimeout(() => timer.due <= limit && fire(timer), Math.max(0, timer.due - now()));
  };

  function fire(timer: Timer): void {
    clearTimeout(timer.handle);
    if (timers.delete(timer)) timer.run();
  }

  /** The earliest, and of those that are due together, the one that was started first. */
  function findNext(until: number): Timer | undefined {
    let next: Timer | undefined;
    for (const timer of timers) if (timer.due <= until && (!next || timer.due < next.due)) next = timer;
    return next;
  }

  return {
    now,
    start(run, milliseconds) {
      const timer = { due: now() + milliseconds, run } as Timer;
      timers.add(timer);
      arm(timer);
      return () => {
        clearTimeout(timer.handle);
        timers.delete(timer);
      };
    },
    async pass(milliseconds, settle) {
      const end = now() + milliseconds;
      limit = end;
      for (;;) {
        await settle();
        const next = findNext(end);
        lead += Math.max(0, (next?.due ?? end) - now());
        if (!next) break;
        fire(next);
      }
      lead -= Math.max(0, read() - end);
      limit = Number.POSITIVE_INFINITY;
      for (const timer of timers) arm(timer);
    },
  };
}
