// Benchmarks a content update: downloading, swapping it in, and rendering the download bar.
import type { Bench } from './support/rig';

/**
 * Measures a content update on a single installed page: reads with and without staged content,
 * small reads, the download itself, and the frames meanwhile.
 */
type Page = typeof import('./pages/newContent');

export const newContent: Bench = async ({ open, server }) => {
  const page = await open<Page>('newContent.tsx');
  await page.run('install');
  const firstRead = await page.compare(7, 'readStaged', 'readUnstaged');
  const smallReads = await page.compare(15, 'readOften', 'readOftenBare');
  const download = await page.compare(7, 'download', 'fetchPlain');
  // Set only now, because the download timed above should run without this rate. Here the slower
  // response keeps a download going while frames are measured.
  server.world.switches.calls = [{ path: '/content', rate: 3_000_000 }];
  const frames = await page.compare(7, 'framesWhileDownloading', 'framesAtRest');
  return [
    { name: 'the first read with new content waiting, against without', unit: 'ms', ...firstRead, bound: 3 },
    { name: '100 small reads through the app, against the bare file', unit: 'ms', ...smallReads, bound: 1.3 },
    { name: 'a download into its file, against a plain fetch', unit: 'ms', ...download, bound: 3 },
    {
      name: 'the slowest frames during a download, against the page at rest',
      unit: 'ms',
      ...frames,
      bound: 1.5,
    },
  ];
};
