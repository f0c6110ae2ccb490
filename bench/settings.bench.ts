// Benchmarks opening the settings.
import { church as northgate } from '@/server/churches/northgate/church';
import { contentFile } from '@/server/content/contentFile';
import type { Bench } from './support/rig';

type Page = typeof import('./pages/settings');

/** Northgate without profiles, whose tabs have a settings button. It opens on a list of 20 talks. */
function content(): Buffer {
  const [talks, ...otherTabs] = northgate.tabs;
  const tabs = [{ ...talks!, has: talks!.has.slice(0, 20) }, ...otherTabs];
  return contentFile({ ...northgate, profile: false, home: [], tabs }, { now: new Date() });
}

export const settings: Bench = async ({ open }) => {
  const { run, compare } = await open<Page>('settings.tsx', content());
  await run('install', 'northgate', '/content/bench');
  // The first opening also loads the code.
  await run('openSettings');
  await run('openList');
  return [
    {
      name: 'press on the settings button until its rows are shown, against opening a list of 20',
      unit: 'ms',
      ...(await compare(11, 'openSettings', 'openList')),
      bound: 1.5,
    },
  ];
};
