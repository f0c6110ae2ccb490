// Benchmarks start-up: the app's first screen against an empty page built with the same tools.
import { gzipSync } from 'node:zlib';
import type { Locator, Page } from 'playwright-core';
import { buildEmptyPage, emptyBuild } from './support/emptyPage';
import { inTurn } from './support/figure';
import { type Bench, serveBuild } from './support/rig';

/** The card that follows it waits on purpose. */
const splash = (page: Page) => page.getByAltText('Nave');

export const start: Bench = async ({ server, newPage }) => {
  await buildEmptyPage();
  const empty = await serveBuild(emptyBuild);

  async function visit(url: string, firstThing: (page: Page) => Locator) {
    const page = await newPage();
    // The icons' drawings come beside the first screen, which shows here that it doesn't wait for them.
    await page.route('**/streamlineOutlines-*', () => {});
    const scripts = scriptsOf(page);
    const begun = performance.now();
    await page.goto(`${url}/app`);
    await firstThing(page).waitFor({ state: 'attached' });
    const time = performance.now() - begun;
    const bodies = await Promise.all(scripts);
    await page.close();
    return { time, size: bodies.reduce((sum, body) => sum + gzipSync(body).length, 0) / 1024 };
  }
  const compare = (rounds: number, what: 'time' | 'size') =>
    inTurn(
      rounds,
      async () => (await visit(server.url, splash))[what],
      async () => (await visit(empty.url, page => page.getByText('Empty page')))[what],
    );

  try {
    return [
      { name: 'from the address to the first screen', unit: 'ms', ...(await compare(7, 'time')), bound: 2 },
      {
        name: 'script before the first screen, compressed',
        unit: 'KB',
        ...(await compare(1, 'size')),
        bound: 2,
      },
    ];
  } finally {
    await empty.stop();
  }
};

/** Collects all scripts that the page loads. */
function scriptsOf(page: Page): Promise<Buffer>[] {
  const bodies: Promise<Buffer>[] = [];
  page.on('response', response => {
    if (response.url().endsWith('.js')) bodies.push(response.body());
  });
  return bodies;
}
