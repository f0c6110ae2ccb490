// What a start costs: the app's first screen against an empty page that the same tools have built.
import { gzipSync } from 'node:zlib';
import type { Page } from 'playwright-core';
import { webBuild } from '../scripts/buildWeb';
import { startServer } from '../server/startServer';
import { builtApp } from '../server/web/files';
import { buildEmptyPage, emptyBuild } from './support/emptyPage';
import { type Figure, inTurn } from './support/figure';
import type { SlowBrowser } from './support/slowBrowser';

const rounds = 7;
const firstWords = 'Connect to your church';

export async function startFigures(browser: SlowBrowser): Promise<Figure[]> {
  await buildEmptyPage();
  const [app, empty] = await Promise.all([webBuild, emptyBuild].map(serveBuild));
  try {
    const timeUntil = async (url: string, text: string) => {
      const page = await browser.newPage();
      const begun = performance.now();
      await page.goto(`${url}/app`);
      await page.getByText(text).first().waitFor();
      const time = performance.now() - begun;
      await page.context().close();
      return time;
    };
    const toFirstScreen = () => timeUntil(app!.url, firstWords);
    const toEmptyPage = () => timeUntil(empty!.url, 'Empty page');
    const time = await inTurn(rounds, toFirstScreen, toEmptyPage);

    const scriptUntil = async (url: string, text: string) => {
      const page = await browser.newPage();
      const loaded = scriptsOf(page);
      await page.goto(`${url}/app`);
      await page.getByText(text).first().waitFor();
      const sizes = await Promise.all(loaded);
      await page.context().close();
      return sizes.reduce((sum, size) => sum + size, 0) / 1024;
    };
    return [
      { name: 'from the address to the first screen', unit: 'ms', ...time, bound: 2 },
      {
        name: 'script before the first screen, compressed',
        unit: 'KB',
        measured: await scriptUntil(app!.url, firstWords),
        against: await scriptUntil(empty!.url, 'Empty page'),
        bound: 2,
      },
    ];
  } finally {
    await Promise.all([app!.stop(), empty!.stop()]);
  }
}

const serveBuild = (folder: string) =>
  startServer({
    port: 0,
    web: { page: { html: async () => '', file: async () => undefined }, app: builtApp(folder) },
  });

/** Collects the compressed sizes of all scripts that the page loads. */
function scriptsOf(page: Page): Promise<number>[] {
  const sizes: Promise<number>[] = [];
  page.on('response', response => {
    if (response.url().endsWith('.js')) sizes.push(response.body().then(body => gzipSync(body).length));
  });
  return sizes;
}
