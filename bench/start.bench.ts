// Start-up on a new phone and for a returning user: sizes against budgets, times against an empty page.
import type { Page } from 'playwright-core';
import { church as northgate } from '@/server/churches/northgate/church';
import { buildEmptyPage, emptyBuild } from './support/emptyPage';
import { type Figure, inTurn, median } from './support/figure';
import { joinChurch } from './support/join';
import { type Bench, type Rig, serveBuild } from './support/rig';
import { createVisitor, type Reached, transferSize } from './support/visit';

const rounds = 7;

const hasText = (text: string) =>
  `document.getElementById('root')?.textContent.includes(${JSON.stringify(text)})`;

const emptyMilestones = { text: hasText('Empty page') };

const newPhoneMilestones = {
  splash: `document.querySelector('img[alt="Nave"]')`,
  // The field slides in, and is usable once a tap on its center would hit it.
  keywordField: `[...document.querySelectorAll('input[aria-label="Church keyword"]:read-write')].some(field => {
    const { x, y, width, height } = field.getBoundingClientRect();
    return document.elementFromPoint(x + width / 2, y + height / 2) === field;
  })`,
};

const aTab = 'Dates';
const tabsAndRows = `${hasText(aTab)} && ${hasText(northgate.home![0]!.of)}`;

const returningMilestones = {
  tabsAndRows,
  // An icon requests its outlines only after it has been rendered.
  icons: `(window.shownAt ||= ${tabsAndRows} && performance.now()) && performance.now() > window.shownAt + 500`,
};

const isOutlines = (url: string) => /\/outlines-E[\dA-F]{2}-/.test(url);
const scriptsOf = ({ urls }: Reached) => urls.filter(url => url.endsWith('.js'));

/** Requests race with rendering, so the visits differ: the largest counts. */
const largestSize = async (visits: string[][]) => Math.max(...(await Promise.all(visits.map(transferSize))));

async function newPhone({ server, newPage }: Rig, emptyUrl: string): Promise<Figure[]> {
  async function visitOnce<Name extends string>(url: string, milestones: Record<Name, string>) {
    const page = await newPage();
    const visit = await createVisitor(page, url, milestones);
    const reached = await visit();
    await page.close();
    return reached;
  }
  const visits: Record<keyof typeof newPhoneMilestones, Reached>[] = [];
  const toSplash = await inTurn(
    rounds,
    async () => {
      const reached = await visitOnce(`${server.url}/app`, newPhoneMilestones);
      visits.push(reached);
      return reached.splash.time;
    },
    async () => (await visitOnce(emptyUrl, emptyMilestones)).text.time,
  );
  return [
    {
      name: 'new phone: all script requested before the splash, gzip',
      unit: 'KB',
      measured: await largestSize(visits.map(({ splash }) => scriptsOf(splash))),
      budget: 400,
    },
    { name: 'new phone: address to splash, against the empty page', unit: 'ms', ...toSplash, bound: 3 },
    {
      name: 'new phone: address to a usable keyword field',
      unit: 'ms',
      measured: median(visits.map(({ keywordField }) => keywordField.time)),
    },
  ];
}

/** The app saves its state 200 ms after a change, and the throttled page takes longer. */
const untilSaved = 2000;

async function joinNorthgate(page: Page, url: string, dismissesPopup = true) {
  await joinChurch(page, url, { dismissesPopup });
  await page.waitForFunction(tabsAndRows);
  // Left at once, the app would ask the next visit to finish joining.
  await page.waitForTimeout(untilSaved);
  await page.goto('about:blank');
}

async function returningUser({ server, newPage }: Rig, emptyUrl: string): Promise<Figure[]> {
  const [page, url] = [await newPage(), `${server.url}/app`];
  await joinNorthgate(page, url);
  const visitApp = await createVisitor(page, url, returningMilestones);
  const visitEmpty = await createVisitor(await newPage(), emptyUrl, emptyMilestones);
  // Joining has filled the app's cache; this fills the empty page's.
  await visitEmpty();

  const visits: Record<keyof typeof returningMilestones, Reached>[] = [];
  const toRows = await inTurn(
    rounds,
    async () => {
      const reached = await visitApp();
      visits.push(reached);
      return reached.tabsAndRows.time;
    },
    async () => (await visitEmpty()).text.time,
  );

  const scripts = visits.map(visit => scriptsOf(visit.tabsAndRows).filter(it => !isOutlines(it)));
  const outlines = visits.map(({ icons }) => icons.urls.filter(isOutlines));
  if (!scripts.flat().some(it => /worker/i.test(it))) throw new Error('The database worker was not counted');
  if (outlines.flat().length === 0) throw new Error('No icon outlines were counted');
  return [
    {
      name: 'returning user: script before tabs and first rows, with the worker, without outlines and wasm',
      unit: 'KB',
      measured: await largestSize(scripts),
      budget: 560,
    },
    {
      name: 'returning user: icon outlines for the first screen',
      unit: 'KB',
      measured: await largestSize(outlines),
      budget: 50,
    },
    {
      name: 'returning user in Northgate: address to tabs and first rows, against the empty page, both cached',
      unit: 'ms',
      ...toRows,
      bound: 6.5,
    },
  ];
}

async function startWithPopup({ server, newPage }: Rig): Promise<Figure> {
  const url = `${server.url}/app`;
  async function joinAndVisit(dismissesPopup: boolean) {
    const page = await newPage();
    await joinNorthgate(page, url, dismissesPopup);
    const visit = await createVisitor(page, url, { tabsAndRows });
    return async () => (await visit()).tabsAndRows.time;
  }
  return {
    name: 'returning user: address to the first card with the popup about dark mode due, against dismissed',
    unit: 'ms',
    ...(await inTurn(rounds, await joinAndVisit(false), await joinAndVisit(true))),
    bound: 1.1,
  };
}

export const start: Bench = async rig => {
  await buildEmptyPage();
  const empty = await serveBuild(emptyBuild);
  try {
    return [
      ...(await newPhone(rig, `${empty.url}/app`)),
      ...(await returningUser(rig, `${empty.url}/app`)),
      await startWithPopup(rig),
    ];
  } finally {
    await empty.stop();
  }
};
