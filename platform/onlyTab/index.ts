// Native implementation of the single-tab lock: a no-op, since only one instance runs.
import type { OnlyTab } from './types';

export const onlyTab: OnlyTab = { wait: async () => {} };
