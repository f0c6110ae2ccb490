// For tests: restores a store's saved state, and flushes its debounced save when the test ends. Otherwise that
// timer would write into the next test's storage, or keep Jest's worker alive.
import type { SavedState } from './types';

const restored: SavedState[] = [];

afterEach(() => Promise.all(restored.splice(0).map(savedState => savedState.save())));

export function restoreForTest({ savedState }: { savedState: SavedState }): Promise<void> {
  restored.push(savedState);
  return savedState.restore();
}
