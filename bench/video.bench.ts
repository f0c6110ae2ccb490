// Benchmarks opening a stream from an item's page, over a network that delays every media request.
import { church as meadow } from '@/server/churches/meadow/church';
import { contentFile } from '@/server/content/contentFile';
import { list, page } from '@/server/content/source';
import { inTurn } from './support/figure';
import type { Bench } from './support/rig';

type Page = typeof import('./pages/video');

/** The streaming service's stand-in knows only the demo's titles. */
const title = 'Five yoke of oxen';
const talks = list('Talks', {}, [
  page(title, { watch: { on: 'the streaming library' }, text: 'Three good excuses.' }),
  page('Next Sunday', { text: 'To be announced.' }),
]);

export const video: Bench = async ({ server, open }) => {
  server.world.switches.calls = [{ path: '/hosted', delay: 150 }];
  const content = contentFile({ ...meadow, campuses: [], home: [], tabs: [talks] }, { now: new Date() });
  const app = await open<Page>('video.tsx', content);
  await app.run('install', 'meadow', '/content/bench');
  await app.run('openTalk', title);
  const emptyPage = await open<Page>('video.tsx');
  const watch = () => app.run('watch');
  // The first press also loads the player's code.
  await watch();
  return [
    {
      name: 'press on "Watch" until a stream shows its first frame, against the bare player',
      unit: 'ms',
      ...(await inTurn(7, watch, () => emptyPage.run('playBare'))),
      bound: 2,
    },
  ];
};
