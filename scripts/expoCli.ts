// How our scripts run Expo's command line, which drives Metro.
import { join } from 'node:path';
import { root } from './bundler/paths';

export const expoEnvironment = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  CI: '1',
};

export const expo = (...args: string[]) => [join(root, 'node_modules', 'expo', 'bin', 'cli'), ...args];
