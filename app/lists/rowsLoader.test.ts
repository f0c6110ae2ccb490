/*
 * Runs the rows loader against a fake content source that pages by position, and checks how many
 * rows are there after each load, which pages were asked for and how failures show in the state.
 * `contentOf` makes the source, `entries` fills it, and `readAll` loads until nothing is added.
 */
import type { Paging } from './containerFetch';
import { createRowsLoader } from './rowsLoader';

type Entry = [uuid: string, position: number, isHidden?: boolean];

/** Reads pages as the content does: what shares a position at a page's edge comes twice. */
function contentOf(entries: Entry[]) {
  return jest.fn(async ({ limit, lastKey }: Paging) => {
    // The start is inclusive, so entries at `lastKey` are given again and the loader has to drop
    // them.
    const found = entries.filter(([, position]) => position >= (lastKey ?? 0));
    // Hidden entries are removed after the cut, so they use up room and a page can come back empty
    // though more follow.
    const shown = found.slice(0, limit).filter(([, , isHidden]) => !isHidden);
    return { data: shown.map(([uuid]) => ({ uuid })), lastPosition: found[limit]?.[1] ?? null };
  });
}

const entries = (count: number, positionOf = (index: number) => index): Entry[] =>
  Array.from({ length: count }, (_, index) => [`${index}`, positionOf(index)]);

/**
 * Stops when two loads end at the same length, and drops that repeat: 250 rows give 100, 200, 250,
 * 250, of which three are returned.
 */
async function readAll(content: ReturnType<typeof contentOf>, first?: number) {
  const loader = createRowsLoader(content, { first });
  const lengths: number[] = [];
  do {
    await loader.load();
    lengths.push(loader.getState().rows.length);
  } while (lengths.at(-1) !== lengths.at(-2));
  const uuids = loader.getState().rows.map(({ uuid }) => uuid);
  return { lengths: lengths.slice(0, -1), uuids };
}

// With 350 entries at position 7, the second load first gets the same 100 again, doubles its limit
// to 200 and adds 100; the third asks for 400 and gets the rest.
test.each<[string, Entry[], number[]]>([
  ['nothing', [], [0]],
  ['exactly a page', entries(100), [100]],
  ['three pages', entries(250), [100, 200, 250]],
  ['two at one position on the edge', entries(150, index => (index === 100 ? 99 : index)), [100, 150]],
  ['more than a page at one position', entries(350, () => 7), [100, 200, 350]],
  ['all at the first position', entries(250, () => 0), [100, 200, 250]],
  [
    'a page of nothing but hidden entries',
    entries(220).map(([uuid, position]) => [uuid, position, position >= 100 && position < 200]),
    [100, 120],
  ],
])('a list with %s', async (_, all, lengths) => {
  const read = await readAll(contentOf(all));
  expect(read.lengths).toEqual(lengths);
  expect(read.uuids).toEqual(all.filter(([, , isHidden]) => !isHidden).map(([uuid]) => uuid));
});

// `readAll` calls `load` a fourth time here, which must not reach the content.
test('all rows are there: nobody asks again', async () => {
  const content = contentOf(entries(250));
  await readAll(content);
  expect(content.mock.calls.map(([page]) => page)).toEqual([
    { limit: 100, lastKey: 0 },
    { limit: 100, lastKey: 100 },
    { limit: 100, lastKey: 200 },
  ]);
});

test('a list that was read before comes as long as it was', async () => {
  expect((await readAll(contentOf(entries(300)), 230)).lengths).toEqual([230, 300]);
});

test('one page at a time; a failed one can be tried again from the same place', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const content = contentOf(entries(150));
  const loader = createRowsLoader(content);
  const seen: string[] = [];
  loader.subscribe(() => {
    const { rows, isLoading, hasFailed } = loader.getState();
    seen.push(`${rows.length}${isLoading ? ' loading' : ''}${hasFailed ? ' failed' : ''}`);
  });
  await Promise.all([loader.load(), loader.load()]);
  content.mockRejectedValueOnce(new Error('gone'));
  await loader.load();
  content.mockResolvedValueOnce(undefined as never);
  await loader.load();
  await loader.load();
  // The two simultaneous loads leave one pair of states. A rejection and a missing answer both end
  // as failed and keep the 100 rows, so the last load continues from there.
  expect(seen).toEqual([
    ...['0 loading', '100', '100 loading', '100 failed'],
    ...['100 loading', '100 failed', '100 loading', '150'],
  ]);
});
