// `npm run catalogue`: opens every story in every look and fails on errors and visible faults. `-- --only
// "Components|Form"` runs one title, `--look release` one look, and `--part 1/2` every other story, so that two can share
// the work. `--no-sheets` leaves out the contact sheets.
import { cpSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium } from 'playwright-core';
import { groupBy } from '@/catalogue/engine/groupBy';
import type { StoryContext } from '@/catalogue/engine/session';
import { buildWeb, developmentBuild } from '@/scripts/buildWeb';
import { root } from '@/scripts/bundler/paths';
import { findBrowser, sideBySideArguments } from '@/scripts/findBrowser';
import { startServer } from '@/server/startServer';
import { builtApp } from '@/server/web/files';
import { simulatorPage } from '@/server/web/simulatorPage';
import { writeContactSheets } from './sheets';
import { type Look, looks, openWorkbench, type Visit } from './workbench';

const pictures = join(root, 'build', 'catalogue');

/**
 * Parsing is strict by default, so an unknown option throws before anything is built.
 * `allowNegative` is what turns `--no-sheets` into `sheets: false`.
 */
const { values } = parseArgs({
  options: {
    only: { type: 'string' },
    look: { type: 'string' },
    part: { type: 'string', default: '1/1' },
    sheets: { type: 'boolean', default: true },
  },
  allowNegative: true,
});

/** Loading a page costs as much as a dozen stories. */
const storiesForAPage = 40;
const slowestShown = 10;

async function run({ only, look: lookName, part, sheets }: typeof values): Promise<boolean> {
  const wanted = looks.filter(({ name }) => !lookName || name === lookName);
  if (!wanted.length) throw new Error(`The looks are: ${looks.map(({ name }) => name).join(', ')}`);
  const [number = 0, parts = 0] = part.split('/').map(Number);
  // "2" alone gives 2 of 0 and is refused. The condition is negated because comparisons with NaN
  // are false, so "a/2" is refused too.
  if (!(number >= 1 && number <= parts)) throw new Error(`"${part}" is no part, such as 1/2`);
  const begun = performance.now();
  await buildWeb(developmentBuild);
  // A copy, since somebody may go on working and build anew meanwhile.
  const app = mkdtempSync(join(tmpdir(), 'catalogue-'));
  cpSync(developmentBuild, app, { recursive: true });
  // Old pictures go only when a run covers all titles in one part, and with a look named, only
  // that look's folder. If each part cleared them, one could delete what the other has just taken.
  if (!only && parts === 1) rmSync(join(pictures, lookName ?? ''), { recursive: true, force: true });
  mkdirSync(pictures, { recursive: true });
  const server = await startServer({
    port: 0,
    web: { page: simulatorPage({ envFile: '.env', live: false }), app: builtApp(app, async () => app) },
  });
  const browser = await chromium.launch({ executablePath: findBrowser(), args: sideBySideArguments });
  try {
    // The list of stories comes from a loaded page, so one is opened ahead of the others. The
    // first look's first worker takes it over, which saves a load.
    const first = await openWorkbench(browser, server.url, wanted[0]!);
    const { titles, snapshots } = await first.listed();
    // Places count from one: lists of 3, 0 and 2 stories give [2].
    const empty = snapshots.flatMap(({ length }, at) => (length ? [] : [at + 1]));
    if (empty.length) throw new Error(`Members of snapshotLists.ts have no stories: ${empty.join(', ')}`);
    // Places are counted after the title filter, so the parts stay even: of five stories, 1/2
    // takes places 0, 2 and 4, and 2/2 takes 1 and 3.
    const stories = titles
      .filter(({ title }) => !only || title === only)
      .flatMap(({ title, stories }) => stories.map(story => ({ title, story })))
      .filter((_, at) => at % parts === number - 1);
    if (!stories.length) throw new Error(only ? `"${only}" has no stories` : 'There are no stories');

    // Rounding up gives at least one page. With 100 stories, 8 processors and 4 looks it is
    // min(2.5, 2), so 2 pages; the divisor counts all looks, even when one is wanted.
    const pagesForALook = Math.ceil(
      Math.min(stories.length / storiesForAPage, availableParallelism() / looks.length),
    );
    const visits: Visit[] = [];
    // Several workers drain the same `waiting`. Nothing awaits between the check and the `shift`,
    // so no story is taken twice. After a broken visit the page is closed and the loop opens
    // another for the remaining stories; the broken story is not repeated, as its visit is already
    // recorded.
    const work = async (look: Look, waiting: StoryContext[], opened?: typeof first) => {
      for (let next = opened; waiting.length; next = undefined) {
        const workbench = next ?? (await openWorkbench(browser, server.url, look));
        for (let story = waiting.shift(); story; story = waiting.shift()) {
          const visit = await workbench.visit(story, pictures);
          visits.push(visit);
          if (visit.isBroken) break;
        }
        await workbench.close();
      }
    };
    await Promise.all(
      wanted.flatMap(look => {
        // Each look needs a copy of its own, since its workers empty it.
        const waiting = [...stories];
        return Array.from({ length: pagesForALook }, (_, page) =>
          work(look, waiting, look === wanted[0] && page === 0 ? first : undefined),
        );
      }),
    );

    const placeOf = (visit: Visit) =>
      stories.findIndex(({ title, story }) => title === visit.title && story === visit.story);
    // Workers add visits as they finish, so the catalogue's order is restored for the sheets and
    // the report.
    visits.sort((one, other) => placeOf(one) - placeOf(other));
    if (sheets) {
      // "Components|Form" goes to the sheet "Components, release", but with `--only` the full
      // title names the sheet, so it doesn't replace the larger one.
      const visitsOf = groupBy(visits, ({ title, look }) => `${only ?? title.split('|')[0]}, ${look}`);
      await writeContactSheets(browser, pictures, visitsOf);
    }
    return report(visits, begun);
  } finally {
    // This also runs when a visit throws. The copied app goes last, after the server that serves
    // it has stopped.
    await browser.close();
    await server.stop();
    rmSync(app, { recursive: true });
  }
}

function report(visits: Visit[], begun: number): boolean {
  const stories = groupBy(visits, ({ title, story }) => `${title} · ${story}`);
  // One fault in one look fails the story, and it counts once however many looks fail.
  const failed = [...stories].filter(([, ofStory]) => ofStory.some(({ faults }) => faults.length));
  for (const [name, ofStory] of failed) {
    console.log(`\n✗ ${name}`);
    // Grouped by its text, a fault that appears in three looks is printed once, with the three
    // names below it.
    const looksOf = groupBy(
      ofStory.flatMap(({ look, faults }) => faults.map(fault => ({ look, fault }))),
      ({ fault }) => fault,
    );
    for (const [fault, found] of looksOf) {
      console.log(`  ${fault}\n    (${[...new Set(found.map(({ look }) => look))].join(', ')})`);
    }
  }
  const slowest = [...stories]
    .map(([name, ofStory]) => ({ name, time: ofStory.reduce((sum, { time }) => sum + time, 0) }))
    .sort((one, other) => other.time - one.time)
    .slice(0, slowestShown);
  console.log('\nSlowest stories, all looks together:');
  for (const { name, time } of slowest) console.log(`  ${(time / 1000).toFixed(1).padStart(5)} s  ${name}`);
  // Elapsed time, including the build, whereas the times above add up visits that ran side by
  // side.
  const seconds = Math.round((performance.now() - begun) / 1000);
  console.log(`\nPictures: ${pictures}`);
  console.log(`${stories.size - failed.length} passed, ${failed.length} failed, in ${seconds} s`);
  return failed.length === 0;
}

run(values).then(
  isFine => process.exit(isFine ? 0 : 1),
  error => {
    console.error(error);
    process.exit(1);
  },
);
