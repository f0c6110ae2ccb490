import { File, Paths } from 'expo-file-system';
import { Shell } from '@/platform/shell';
import { createCrash } from './createCrash';

const waiting = new File(Paths.document, 'crashReports');

export const crashApiKey = process.env.EXPO_PUBLIC_CRASH_KEY;

export const crash = createCrash({
  address: process.env.EXPO_PUBLIC_CRASH_URL ?? `${Shell.mobileApiBaseUrl}/recorder/crashes`,
  file: {
    read: async () => (waiting.exists ? waiting.text() : ''),
    async write(text) {
      waiting.create({ overwrite: true });
      waiting.writeSync(text);
    },
  },
});
