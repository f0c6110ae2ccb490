// Lazy-loads a screen when it is first shown. Unlike `React.lazy`, it retries after a failure.
import { type ComponentType, lazy } from 'react';

const pause = 3000;

/** Without a connection it goes on trying; the user sees that the screen is on its way, and can leave it. */
async function loadAtLast<Loaded>(load: () => Promise<Loaded>): Promise<Loaded> {
  while (true) {
    try {
      return await load();
    } catch (error) {
      console.warn("A screen can't be loaded yet", error);
      await new Promise<void>(resolve => setTimeout(resolve, pause));
    }
  }
}

export const lazyScreen = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazy(() => loadAtLast(load));
