// Opens the catalogue page in a browser, in one look, and visits each of its stories.
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import axe from 'axe-core';
import type { Browser, Frame, JSHandle, Page, Request } from 'playwright-core';
import type { Session, StoryContext } from '@/catalogue/engine/session';
import { withTimeout } from '@/lib/async/withTimeout';
import { areColumnsEqual, readPicture } from './comparePictures';
import { differOnlyInColors } from './differOnlyInColors';
import { faintColors } from './faintColors';
import { pictureFile } from './files';
import { findFaintTexts } from './findFaintTexts';
import { findFaults } from './findFaults';

export interface Look {
  name: string;
  address: Record<string, string>;
  /** The other looks have the same colors. */
  checksColors?: boolean;
}

export const looks: Look[] = [
  { name: 'refreshed', address: {}, checksColors: true },
  { name: 'release', address: { Look: 'release' } },
  { name: 'release on iPhone', address: { Look: 'release', Phone: 'iPhone' }, checksColors: true },
  { name: 'larger text', address: { 'Text size': '1.3' } },
];

export interface Visit extends StoryContext {
  look: string;
  faults: string[];
  /** Something went wrong, and may have left something behind. */
  isBroken: boolean;
  /** How far down the phone the story reaches, in points. */
  depth: number;
  /** In milliseconds. */
  time: number;
}

export const schemes = ['light', 'dark'] as const;

/** Entrances have ended by then, and nothing that shows itself has left yet. */
const entrance = 1500;

/** In which React renders what has just been loaded. */
const fewFrames = 100;

/** For what takes seconds at most, unless the machine is very busy. */
const patience = 5 * 60_000;

/**
 * The pages' clock starts here. It is frozen an hour later until a visit advances it, so that no story misses its
 * time.
 */
const morning = new Date('2026-03-08T09:00:00').getTime();
const hour = 3_600_000;

/** React's development build reports each render to the browser's developer tools: a quarter of a visit's CPU time. */
const quietReact = 'delete console.createTask; delete console.timeStamp;';

/** The page needs as much room to show both phones in their full size. */
const viewport = { width: 1440, height: 900 };

export const phone = { width: 390, height: 844 };

/** Where each phone begins in a screenshot, from the left. */
const places = schemes.map((_, at) => at * (phone.width + 4));

/** Both phones. */
export const picture = { width: places.at(-1)! + phone.width, height: phone.height };

/** The browser's work for a frame grows with what is in sight, so it is only the phones, without round corners. */
const phonesAlone = `
  .list, .tools { display: none }
  .phones iframe { position: fixed; top: 0; left: ${places[0]}px; transform: none; outline: none; border-radius: 0 }
  .phones iframe + iframe { left: ${places[1]}px }
`;

export async function openWorkbench(browser: Browser, url: string, look: Look) {
  const context = await browser.newContext({ viewport });
  context.setDefaultTimeout(patience);
  await context.addInitScript(quietReact);
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  const complaints = listen(page);
  const requests = watchRequests(page);
  /** Told when a visit doesn't end. */
  let step = '';
  await page.clock.install({ time: morning });
  const crash = new Promise<never>((_, reject) => page.once('pageerror', reject));
  const frames = await Promise.race([load(), crash]);
  const session: JSHandle<Session> = await page.evaluateHandle('window.catalogue');
  await page.clock.pauseAt(morning + hour);
  await settle();
  await session.evaluate(it => it.close());
  const empty = readPicture(await takeScreenshot());
  if (complaints.size) throw new Error(`The page complains while it loads:\n${[...complaints].join('\n')}`);

  async function load() {
    await page.goto(`${url}/catalogue?${new URLSearchParams(look.address)}`);
    const opened = await Promise.all(schemes.map(scheme => openFrame(page, scheme)));
    await page.waitForFunction('window.catalogue.state.chosen');
    // In a window as small as the picture, the page would have a single phone.
    await page.evaluate(
      ({ width, height }) => Object.assign(window, { innerWidth: width, innerHeight: height }),
      viewport,
    );
    await page.addStyleTag({ content: phonesAlone });
    await page.setViewportSize(picture);
    return opened;
  }

  /** What has been loaded may ask for more: an icon for its font, a list for its pictures. */
  async function settle() {
    do {
      step = 'requests and pictures';
      await Promise.all([requests.ended(), ...frames.map(frame => frame.evaluate(waitForPictures))]);
      step = 'web views';
      await Promise.all(frames.map(frame => waitForWebViews(frame)));
      step = 'sizes';
      await Promise.all(frames.map(frame => frame.evaluate(waitForSizes)));
      step = 'timers and PDFs';
      await page.clock.runFor(fewFrames);
    } while (requests.areOpen() || (await isAnyPdfLoading()));
  }

  /** A PDF is parsed by a worker, in real time, and rendered between the frames of the page's clock. */
  async function isAnyPdfLoading() {
    // Buttons have a role, and those of some stories stay busy.
    const counts = frames.map(frame => frame.locator('[aria-busy="true"]:not([role], iframe)').count());
    return (await Promise.all(counts)).some(count => count > 0);
  }

  /** One picture shows both phones. */
  async function takeScreenshot() {
    await settle();
    await page.clock.runFor(entrance);
    await settle();
    step = 'the screenshot';
    await Promise.all(frames.map(frame => frame.evaluate(endAnimations)));
    // Playwright's own prepares all frames each time, and a part of the page has to be laid out anew.
    const { data } = await devTools.send('Page.captureScreenshot', { optimizeForSpeed: true });
    return Buffer.from(data, 'base64');
  }

  async function inspect(story: StoryContext, folder: string) {
    await session.evaluate((it, chosen) => it.open(chosen.title, chosen.story), story);
    const screenshot = await takeScreenshot();
    const shown = readPicture(screenshot);
    const faults = schemes
      .filter((_, at) => areColumnsEqual(shown, empty, places[at]!, places[at]! + phone.width))
      .map(scheme => `It shows nothing (${scheme})`);
    const file = pictureFile(folder, look.name, story);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, screenshot);
    step = 'the checks';
    const areAlike = await page.evaluate(differOnlyInColors);
    for (const frame of frames) {
      faults.push(...(await frame.evaluate(findFaults, areAlike && frame !== frames[0])));
      if (look.checksColors) faults.push(...(await frame.evaluate(findFaintTexts, faintColors)));
    }
    const depth = await frames[0]!.evaluate(measureDepth);
    // What it does when it has left counts too.
    step = 'leaving';
    await session.evaluate(it => it.close());
    await page.clock.runFor(entrance);
    return { faults, depth };
  }

  return {
    listed: () => session.evaluate(({ state: { titles, snapshots } }) => ({ titles, snapshots })),
    close: () => context.close(),

    async visit(story: StoryContext, folder: string): Promise<Visit> {
      const begun = performance.now();
      complaints.clear();
      const inspection = withTimeout(inspect(story, folder), patience, 'It never comes to rest');
      const { faults, depth } = await inspection.catch(error => {
        complaints.add([`${error}, during: ${step}`, ...requests.listOpen()].join(', open: '));
        return { faults: [], depth: 0 };
      });
      return {
        ...story,
        look: look.name,
        faults: [...new Set([...complaints, ...faults])],
        isBroken: complaints.size > 0,
        depth,
        time: performance.now() - begun,
      };
    },
  };
}

/** Collects whatever the page complains about. */
function listen(page: Page): Set<string> {
  const complaints = new Set<string>();
  page.on('console', message => {
    // The rich-text editor keeps the scripts in its text from running.
    if (message.text().includes('violates the following Content Security Policy directive')) return;
    if (['error', 'warning'].includes(message.type())) complaints.add(`${message.type()}: ${message.text()}`);
  });
  page.on('pageerror', error => complaints.add(`Uncaught ${error}`));
  page.on('requestfailed', request => complaints.add(`${request.url()}: ${request.failure()?.errorText}`));
  page.on('response', answer => {
    if (answer.status() >= 400) complaints.add(`${answer.url()}: ${answer.status()}`);
  });
  return complaints;
}

function watchRequests(page: Page) {
  const open = new Map<Request, Promise<unknown>>();
  page.on('request', request => {
    const ended = request.response().then(answer => answer?.finished());
    // A failure is among the complaints.
    open.set(
      request,
      Promise.allSettled([ended]).then(() => open.delete(request)),
    );
  });
  return {
    areOpen: () => open.size > 0,
    listOpen: () => [...open.keys()].map(request => request.url()),
    ended: () => Promise.all(open.values()),
  };
}

async function openFrame(page: Page, title: string) {
  const element = page.locator(`iframe[title="${title}"]`);
  const frame: Frame = (await (await element.elementHandle())!.contentFrame())!;
  await frame.waitForSelector('#root *', { state: 'attached' });
  await prepareChecks(frame);
  return frame;
}

/**
 * Functions that are sent to the page call a helper of the compiler, `__name`. The checker pauses between its
 * rules, so it gets a timer that runs while the page's clock is paused.
 */
export const prepareChecks = (frame: Frame) =>
  frame.evaluate(`window.__name = it => it;
    (setTimeout => { ${axe.source} })((callback, delay) => void scheduler.postTask(callback, { delay }));`);

/** A web view's page loads in a process of its own, whatever the catalogue's clock says. */
async function waitForWebViews(frame: Frame) {
  if (!frame.childFrames().length) return;
  await frame.locator('iframe[aria-busy="true"]').first().waitFor({ state: 'detached' });
}

async function waitForPictures() {
  await document.fonts.ready;
  // A lazy picture off screen never loads, so its `decode` would never settle.
  for (const image of document.images) image.loading = 'eager';
  await Promise.all([...document.images].map(image => image.decode().catch(() => {})));
}

/**
 * The browser measures elements in its own frames, whatever the page's clock says, and the app then calls `onLayout` by
 * that clock. Observers are called in the order of their creation, so the app's comes first.
 */
const waitForSizes = () =>
  new Promise<void>(resolve => {
    const observer = new ResizeObserver(() => {
      observer.disconnect();
      resolve();
    });
    observer.observe(document.documentElement);
  });

/** Those of CSS run by the browser's clock. */
function endAnimations() {
  for (const animation of document.getAnimations()) {
    if (!animation.playbackRate) continue;
    if (Number.isFinite(animation.effect?.getComputedTiming().endTime)) animation.finish();
    else animation.cancel();
  }
}

function measureDepth() {
  const leaves = document.querySelectorAll('body :not(script, :has(*))');
  return Math.max(0, ...[...leaves].map(leaf => leaf.getBoundingClientRect().bottom));
}
