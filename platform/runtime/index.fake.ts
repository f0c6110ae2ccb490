import type { Runtime } from './types';

export const runtime: Runtime = { afterInteractions: async () => {} };
