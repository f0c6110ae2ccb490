// In tests there is only one app.
import type { OnlyTab } from './types';

export const onlyTab: OnlyTab = { wait: async () => {} };
