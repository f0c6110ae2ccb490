import { waitFor } from '@testing-library/react-native';
import { updateCards } from '@/app/content/home/cardsSlice';
import { thunkServices } from '@/app/core/store/services';
import * as Images from '@/app/images/images';
import { features } from '@/app/shell/start/features';
import { createAppStore } from '@/app/shell/start/store';
import { startWithContent } from '@/app/storage/content/content.fake';
import { ItemPropertiesDao } from '@/app/storage/content/ItemPropertiesDao';
import { selectCampusWithTenant } from '@/app/tenant/campus';
import { newDbApplied } from '@/app/tenant/contentDb';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { contentFile } from '@/server/content/contentFile';
import { event, events, type ItemDetails, list, page } from '@/server/content/source';
import type { Rows } from '@/server/content/tables';
import { fetchItemIfNeeded, retryItem } from './itemActions';
import { clearItems, getItem } from './itemsSlice';

const itemId = (name: string) => idOf('meadow', 'item', name);

const pages = (name: string, count: number, details: ItemDetails = {}) =>
  Array.from({ length: count }, (_, index) => page(`${name} ${index + 1}`, details));

const tabs = [
  list('Three', { picture: meadow.picture }, pages('Three', 3, { text: 'Words', phone: '555-0101' })),
  list('Two', {}, pages('Two', 2)),
  list('Twelve', {}, pages('Twelve', 12)),
  list('Playlist', {}, pages('Song', 3, { listen: true })),
  list('Alone', { more: false }, pages('Alone', 3)),
  events(
    'Dates',
    {},
    [5, 1, 4, 2, 3].map(days => event(`Day ${days}`, `in ${days} days 10:00`, {})),
  ),
];

function start(change?: (rows: Rows) => void) {
  startWithContent(contentFile({ ...meadow, campuses: [], home: [], tabs }, { now: new Date(), change }));
  const { dispatch, getState } = createAppStore(features, thunkServices);
  const read = (name: string) => getItem(getState(), itemId(name));
  async function load(name: string) {
    await dispatch(fetchItemIfNeeded(itemId(name)));
    return read(name)!;
  }
  async function loadWithRelated(name: string) {
    await load(name);
    await waitFor(() => expect(read(name)).toHaveProperty('relatedItems'));
    return read(name)!;
  }
  return { dispatch, read, load, loadWithRelated };
}

const failed = { isFetching: false, isFetchFailed: true };

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

test("an item comes with its properties, its parent's picture and its card's subtitle", async () => {
  const { dispatch, load } = start();
  dispatch(
    updateCards({ [itemId('Three 1')]: { uuid: itemId('Three 1'), subtitle: 'From the card' } as never }),
  );
  expect(await load('Three 1')).toMatchObject({
    fetched: true,
    title: 'Three 1',
    subtitle: 'From the card',
    parent: { name: 'Three' },
    image: { uri: expect.stringContaining(`${meadow.picture}/sqr`) },
    properties: [{ header: 'Description' }, { header: 'Phone' }],
    actions: [{ header: 'Phone' }],
  });
  expect(await load('Two 1')).toMatchObject({ subtitle: null, image: Images.placeholder_sqr });
  expect(await load('Song 1')).toMatchObject({ isAudio: true, image: Images.audioCardDefaultTrans });
});

test.each([
  ['Three 1', 'DEFAULT', ['Three 2', 'Three 3']],
  ['Song 2', 'AUDIO', ['Song 1', 'Song 2', 'Song 3']],
  ['Day 2', 'EVENT', ['Day 3', 'Day 4', 'Day 5']],
  ['Two 1', undefined, []],
  ['Alone 1', undefined, []],
])('the related items of %s are of the kind %s: %j', async (name, type, names) => {
  const { relatedContentType, relatedItems = [] } = await start().loadWithRelated(name);
  expect(relatedContentType).toBe(type);
  expect(relatedItems.map(related => related.name)).toEqual(names);
});

test('nine related items stay, and their properties take one statement', async () => {
  const { relatedItems } = await start().loadWithRelated('Twelve 12');
  expect(relatedItems).toHaveLength(9);
  expect(fakeSqlite.ran.filter(sql => sql.includes('FROM item_properties'))).toHaveLength(3);
});

test('an item comes before its related items, and those are dropped once the slice is empty', async () => {
  const { dispatch, read, load, loadWithRelated } = start();
  expect(await load('Three 1')).toMatchObject({ fetched: true, properties: [{}, {}] });
  expect(read('Three 1')).not.toHaveProperty('relatedItems');
  dispatch(clearItems());
  await loadWithRelated('Three 2');
  expect(read('Three 1')).toBeUndefined();
});

test('garbled JSON fails neither the item nor its siblings', async () => {
  const { loadWithRelated } = start(({ items, item_properties }) => {
    for (const row of items) row.images = '[{';
    for (const row of item_properties) Object.assign(row, { bos: '{"', actions: 'oops' });
  });
  expect((await loadWithRelated('Three 1')).relatedItems).toHaveLength(2);
  expect(await loadWithRelated('Day 2')).toMatchObject({ fetched: true, relatedItems: [] });
});

test('a failure among the related items costs only those, and is reported', async () => {
  const { loadWithRelated } = start();
  jest.spyOn(ItemPropertiesDao.prototype, 'getPropertiesOfItems').mockRejectedValue(new Error('Disk'));
  expect(await loadWithRelated('Three 1')).toMatchObject({ fetched: true, relatedItems: [] });
  expect(fakeCrash.reports).toHaveLength(1);
});

test.each(['items', 'container_children', 'containers'] as const)(
  'an item without its row in %s fails, and is reported',
  async table => {
    const { load } = start(rows => {
      rows[table] = [];
    });
    expect(await load('Three 1')).toEqual(failed);
    expect(fakeCrash.reports).toMatchObject([{ customData: { actionType: 'ERROR_ITEM' } }]);
  },
);

test('an item is read once, and a failed one again only by a retry', async () => {
  const { dispatch, load, read } = start();
  await Promise.all([load('Two 1'), load('Two 1')]);
  await load('Two 1');
  expect(fakeSqlite.ran.filter(sql => sql.includes('FROM items WHERE'))).toHaveLength(1);

  fakeSqlite.failing.run = new Error('Disk');
  expect(await load('Two 2')).toEqual(failed);
  fakeSqlite.failing = {};
  expect(await load('Two 2')).toEqual(failed);
  await dispatch(retryItem(itemId('Two 2')));
  expect(read('Two 2')).toMatchObject({ fetched: true, isFetchFailed: false });
});

test.each([newDbApplied(), clearItems(), selectCampusWithTenant('north', 'meadow')])(
  '$type empties the slice, and drops a load that was running',
  async action => {
    const { dispatch, load, read } = start();
    await load('Two 1');
    const running = load('Two 2');
    dispatch(action);
    await running;
    expect([read('Two 1'), read('Two 2')]).toEqual([undefined, undefined]);
    expect(await load('Two 2')).toMatchObject({ fetched: true });
  },
);
