// Measures what a page keeps alive.
import type { Page } from 'playwright-core';

interface Footprint {
  nodes: number;
  listeners: number;
  /** Pending ones. */
  timers: number;
  /** In KB. */
  heap: number;
}

/** How many times as fast the page's clock runs, which shortens its animations. */
const speed = 5;

/** Runs in the page, before its own scripts. */
function instrumentClock(timesFaster: number) {
  const pending = new Set<number>();
  const { setTimeout: start, clearTimeout: clear, setInterval: repeat, clearInterval: stop } = window;
  const { requestAnimationFrame: nextFrame } = window;
  const getTime = performance.now.bind(performance);
  const begun = Date.now();
  performance.now = () => getTime() * timesFaster;
  Date.now = () => begun + getTime() * timesFaster;
  const keep = (id: number) => {
    pending.add(id);
    return id;
  };
  Object.assign(window, {
    pendingTimers: pending,
    requestAnimationFrame: (callback: FrameRequestCallback) =>
      nextFrame(time => callback(time * timesFaster)),
    setTimeout(callback: (...args: unknown[]) => void, delay = 0, ...args: unknown[]) {
      const id = start(() => {
        pending.delete(id);
        callback(...args);
      }, delay / timesFaster);
      return keep(id);
    },
    setInterval: (callback: () => void, delay = 0, ...args: unknown[]) =>
      keep(repeat(callback, delay / timesFaster, ...args)),
    clearTimeout(id: number) {
      pending.delete(id);
      clear(id);
    },
    clearInterval(id: number) {
      pending.delete(id);
      stop(id);
    },
  });
}

/** Call it before the page loads. The result measures, once the page is at rest. */
export async function watchFootprint(page: Page): Promise<() => Promise<Footprint>> {
  // tsx names inner functions by a helper that the page doesn't have.
  await page.addInitScript({ content: `{ const __name = it => it; (${instrumentClock})(${speed}); }` });
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  return async () => {
    // Longer than any animation or toast.
    await page.waitForTimeout(3000);
    await session.send('HeapProfiler.collectGarbage');
    const { metrics } = await session.send('Performance.getMetrics');
    const read = (name: string) => metrics.find(metric => metric.name === name)!.value;
    return {
      nodes: read('Nodes'),
      listeners: read('JSEventListeners'),
      timers: await page.evaluate<number>('pendingTimers.size'),
      heap: read('JSHeapUsedSize') / 1024,
    };
  };
}
