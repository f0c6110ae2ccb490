// Web implementation of crash reporting: sends reports to the demo server's recorder.
import { folders } from '@/platform/files/folders';
import { createCrash } from './createCrash';

const waiting = '/documents/crashReports';

export const crashApiKey = process.env.EXPO_PUBLIC_CRASH_KEY ?? 'recorder';

export const crash = createCrash({
  address: process.env.EXPO_PUBLIC_CRASH_URL ?? '/recorder/crashes',
  file: {
    read: async () =>
      (await folders.exists(waiting)) ? new TextDecoder().decode(await folders.read(waiting)) : '',
    write: text => folders.write(waiting, new Blob([text])),
  },
});
