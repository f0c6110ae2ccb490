// Measures how Android phones start in two churches, and prints a table. Fails if a bound is exceeded:
// `measurePhones.ts emptyApp.js app.js --tasks --renders`.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { readDefinitions } from '@/phones/definitions/readDefinitions';
import { createDriver, type Driver } from '@/phones/driver';
import { startServer } from '@/server/startServer';
import { type Church, churches, newPhoneBounds } from './churches';
import { createMeter } from './createMeter';
import { formatCommits, formatTable, formatTasks, isWithinBounds, type Row } from './table';

async function joinChurch({ type, tap, settle }: Driver, { name, campus }: Church): Promise<void> {
  await type(name.toLowerCase(), 'Church keyword');
  const choice = campus ? ['Select your campus', campus] : [];
  for (const button of ['Continue', ...choice, 'Connect', 'NEXT', 'Skip for now', 'Dismiss']) {
    await tap(button);
  }
  await settle();
}

async function measurePhones(emptyApp: string, app: string, server: string, folder: string): Promise<Row[]> {
  const meter = createMeter();
  const definitions = readDefinitions();
  const faults: unknown[] = [];
  const rows: Row[] = [];
  let driver: Driver | undefined;

  /** In place of the one before, with nothing stored. */
  async function startNewPhone(bundle: string): Promise<Driver> {
    driver?.phone.stop();
    driver = await createDriver({
      os: 'android',
      server,
      folder: mkdtempSync(join(folder, 'phone-')),
      bundle: readFileSync(bundle, 'utf8'),
      definitions,
      observer: meter.observer,
      tell() {},
      fail: fault => faults.push(fault),
    });
    return driver;
  }

  async function measure(
    name: string,
    text: string,
    act: () => Promise<unknown>,
    bounds: Row['bounds'] = {},
  ) {
    const measured = await meter.measure(text, act, () => driver!.settle());
    if (faults.length) throw faults[0];
    rows.push({ name, measured, bounds });
  }

  await measure('Empty React Native app', 'Empty page', () => startNewPhone(emptyApp));
  const title = 'Connect to your church';
  await measure(`New phone: "${title}"`, title, () => startNewPhone(app), newPhoneBounds);
  for (const church of churches) {
    const { name, card, row, path, itemText, bounds } = church;
    const { restart, tap, settle } = await startNewPhone(app);
    await joinChurch(driver!, church);
    await measure(`${name}: Home's first card`, card, restart, bounds.start);
    await measure(`${name}: first change of tab`, row, () => tap('Talks'), bounds.tab);
    for (const list of path) await tap(list);
    await settle();
    await measure(`${name}: an item from a list`, itemText, () => tap(church.item), bounds.item);
  }
  return rows;
}

async function run([emptyApp, app, ...options]: string[]): Promise<boolean> {
  const server = await startServer({ port: 0 });
  const folder = mkdtempSync(join(tmpdir(), 'phones-'));
  try {
    const rows = await measurePhones(emptyApp!, app!, server.url, folder);
    console.log(formatTable(rows));
    for (const row of rows) {
      if (options.includes('--tasks')) console.log(formatTasks(row));
      if (options.includes('--renders')) console.log(formatCommits(row));
    }
    return rows.every(isWithinBounds);
  } finally {
    await server.stop();
    rmSync(folder, { recursive: true, force: true });
  }
}

run(process.argv.slice(2)).then(
  isFast => process.exit(isFast ? 0 : 1),
  error => {
    console.error(error);
    process.exit(1);
  },
);
