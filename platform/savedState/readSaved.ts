// Parses the persisted state into slices. Corrupt data is dropped and reported.
import { isPlainRecord, type PlainRecord } from './records';
import type { SecretPlaces } from './secretPlaces';
import { fromStored } from './sliceForm';
import type { Migration, SavedStateOptions, StoredSlices } from './types';

export interface ReadState {
  slices: PlainRecord;
  /** For the crash report. A parser's own words would quote the text, and with it what nobody else may read. */
  problems: Error[];
}

export async function readSaved(
  text: string,
  { version, slices: rules, migrations = {} }: SavedStateOptions,
  places: SecretPlaces,
  initial: PlainRecord,
): Promise<ReadState | undefined> {
  const saved = splitSlices(text);
  const stored = saved && migrate(saved.slices, saved.version, version, migrations);
  if (!stored) return undefined;

  const slices: PlainRecord = {};
  const problems: Error[] = [];
  for (const [name, rule] of Object.entries(rules)) {
    if (saved.damaged.includes(name) || !hasShapeOf(initial[name], stored[name])) {
      problems.push(new Error(`The saved slice "${name}" is damaged`));
    } else if (name in stored) {
      const { revealed, errors } = await places.reveal(name, stored[name]);
      for (const cause of errors) problems.push(new Error(`A secret of "${name}" can't be read`, { cause }));
      slices[name] = fromStored(revealed, rule);
    }
  }
  return { slices, problems };
}

/** A slice that starts as a record or a list stays one. */
function hasShapeOf(initial: unknown, stored: unknown): boolean {
  if (stored === undefined || typeof initial !== 'object' || initial === null) return true;
  return typeof stored === 'object' && stored !== null && Array.isArray(stored) === Array.isArray(initial);
}

function splitSlices(text: string) {
  const state = parse(text);
  if (!isPlainRecord(state) || !isPlainRecord(state.slices)) return undefined;
  const { version = -1 } = state;
  if (typeof version !== 'number') return undefined;

  const slices: StoredSlices = {};
  const damaged: string[] = [];
  for (const [name, sliceText] of Object.entries(state.slices)) {
    const slice = parse(sliceText);
    if (slice === undefined) damaged.push(name);
    else slices[name] = slice;
  }
  return { version, slices, damaged };
}

function parse(text: unknown): unknown {
  try {
    return typeof text === 'string' ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}

/** A migration can only fail on a damaged state, which then counts as damaged as a whole. */
function migrate(slices: StoredSlices, from: number, to: number, migrations: Record<number, Migration>) {
  const due = Object.keys(migrations)
    .map(Number)
    .filter(number => number > from && number <= to)
    .sort((a, b) => a - b);
  try {
    return due.reduce((migrated, number) => migrations[number]!(migrated), slices);
  } catch {
    return undefined;
  }
}
