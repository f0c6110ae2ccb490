// One page of the catalogue in a browser, in one look, and a visit to each of its stories.
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import axe from 'axe-core';
import type { Browser, Frame, JSHandle, Page } from 'playwright-core';
import type { Session, StoryContext } from '../engine/session';
import { pictureFile } from './files';
import { findFaults } from './findFaults';

export interface Look {
  name: string;
  address: Record<string, string>;
}

export const looks: Look[] = [
  { name: 'refreshed', address: {} },
  { name: 'release', address: { Look: 'release' } },
  { name: 'release on iPhone', address: { Look: 'release', Phone: 'iPhone' } },
  { name: 'larger text', address: { 'Text size': '1.3' } },
];

export interface Visit extends StoryContext {
  look: string;
  faults: string[];
  /** Something went wrong, and may have left something behind. */
  isBroken: boolean;
  /** In milliseconds. */
  time: number;
}

const schemes = ['light', 'dark'] as const;

/** Entrances have ended by then, and nothing that shows itself has left yet. */
const entrance = 1500;

/** Both phones in their full size. */
const viewport = { width: 1440, height: 900 };

export async function openWorkbench(browser: Browser, url: string, look: Look) {
  const context = await browser.newContext({ viewport });
  const page = await context.newPage();
  const complaints = listen(page);
  await page.clock.install();
  // A development bundle asks for the server that would change it in place.
  await page.routeWebSocket(/\/(hot|message)$/, () => {});
  await page.goto(`${url}/catalogue?${new URLSearchParams(look.address)}`);
  const frames = await Promise.all(schemes.map(scheme => openFrame(page, scheme))).catch(cause => {
    throw new Error(`The phones stay empty:\n${[...complaints].join('\n')}`, { cause });
  });
  const session: JSHandle<Session> = await page.evaluateHandle('window.catalogue');
  await session.evaluate(it => it.close());
  const empty = await drawBoth();
  if (complaints.size) throw new Error(`The page complains while it loads:\n${[...complaints].join('\n')}`);

  async function drawBoth() {
    await page.clock.runFor(entrance);
    await Promise.all(frames.map(({ frame }) => frame.evaluate(waitForPictures)));
    const drawn: Buffer[] = [];
    for (const { clip } of frames) drawn.push(await page.screenshot({ clip, animations: 'disabled' }));
    return drawn;
  }

  return {
    titles: () => session.evaluate(it => it.state.titles),
    close: () => context.close(),

    async visit({ title, story }: StoryContext, folder: string): Promise<Visit> {
      const begun = performance.now();
      complaints.clear();
      await session.evaluate((it, chosen) => it.open(chosen.title, chosen.story), { title, story });
      const drawn = await drawBoth();
      const faults: string[] = [];
      for (const [at, scheme] of schemes.entries()) {
        if (drawn[at]!.equals(empty[at]!)) faults.push(`It shows nothing (${scheme})`);
        const file = pictureFile(folder, look.name, { title, story }, scheme);
        mkdirSync(dirname(file), { recursive: true });
        writeFileSync(file, drawn[at]!);
      }
      const found = await Promise.all(frames.map(({ frame }) => frame.evaluate(findFaults)));
      // What it does when it has left counts too.
      await session.evaluate(it => it.close());
      await page.clock.runFor(entrance);
      return {
        title,
        story,
        look: look.name,
        faults: [...new Set([...complaints, ...faults, ...found.flat()])],
        isBroken: complaints.size > 0,
        time: performance.now() - begun,
      };
    },
  };
}

/** Collects whatever the page complains about. */
function listen(page: Page): Set<string> {
  const complaints = new Set<string>();
  page.on('console', message => {
    if (['error', 'warning'].includes(message.type())) complaints.add(`${message.type()}: ${message.text()}`);
  });
  page.on('pageerror', error => complaints.add(`Uncaught ${error}`));
  page.on('requestfailed', request => complaints.add(`${request.url()}: ${request.failure()?.errorText}`));
  page.on('response', answer => {
    if (answer.status() >= 400) complaints.add(`${answer.url()}: ${answer.status()}`);
  });
  return complaints;
}

async function openFrame(page: Page, title: string) {
  const element = page.locator(`iframe[title="${title}"]`);
  const frame: Frame = (await (await element.elementHandle())!.contentFrame())!;
  await frame.waitForSelector('#root *', { state: 'attached' });
  await prepareChecks(frame);
  return { frame, clip: (await element.boundingBox())! };
}

/** Functions that are sent to the page call a helper of the compiler, `__name`. */
export const prepareChecks = (frame: Frame) => frame.evaluate(`window.__name = it => it; ${axe.source}`);

async function waitForPictures() {
  await document.fonts.ready;
  await Promise.all([...document.images].map(image => image.decode().catch(() => {})));
}
