// Tests content files that are corrupt, outdated or not a content database at all.
import { fakeCrash } from '@/platform/crash/index.fake';
import { idOf } from '@/server/content/addresses';
import { publishedFile } from '@/server/content/demoChurches';
import { CampusDao } from './CampusDao';
import { ContainerChildrenDao } from './ContainerChildrenDao';
import { ContainerDao } from './ContainerDao';
import { startWithContent } from './content.fake';
import { EventDao } from './EventDao';
import { ItemDao } from './ItemDao';
import { ItemPropertiesDao } from './ItemPropertiesDao';
import { PlaceDao } from './PlaceDao';
import { PushCategoryDao } from './PushCategoryDao';
import { SearchItemsDao } from './SearchItemsDao';
import { SettingsDao } from './SettingsDao';

const now = new Date('2026-03-04T12:00:00Z');
const published = (name: string) => publishedFile('lighthouse', name, { now })!;
const listId = (name: string) => idOf('lighthouse', 'list', name);
const itemId = (name: string) => idOf('lighthouse', 'item', name);
const names = (rows?: { name: string | null }[]) => rows?.map(({ name }) => name);

const tree = new ContainerChildrenDao();

describe('the odd file', () => {
  beforeEach(() => startWithContent(published('odd')));

  const reported = () => fakeCrash.reports.map(({ customData }) => customData);

  test('whole rows come as they are, the others are left out with one report for the read', async () => {
    const { length } = (await tree.getChildren(listId('Odd things'))) ?? [];
    expect(length).toBe(8);
    expect(await new CampusDao().getAll()).toHaveLength(3);
    expect(await new PushCategoryDao().getPushCategories()).toHaveLength(8);
    const events = await new EventDao().getAllNextEvents([listId('Odd dates')], now.getTime() / 1000);
    expect(names(events)).toEqual(['Without an end', 'A date']);
    expect(reported()).toEqual([
      { table: 'container_children', count: 1 },
      { table: 'campus', count: 1 },
      { table: 'push_category', count: 1 },
      { table: 'events', count: 1 },
    ]);
  });

  test('a place whose coordinates are no numbers has none', async () => {
    const dao = new PlaceDao();
    const parent = listId('Odd places');
    const world = { latitude: 0, longitude: 0, latitudeDelta: 180, longitudeDelta: 360 };
    expect(names(await dao.getPlacesInRegion(parent, world))).toEqual(['On the map']);
    expect(names(await dao.getNearestPlaces(parent, { section_size: 9 }))).toEqual(['On the map']);
    expect(names(await dao.getPlacesWithoutGeo(parent))).toEqual(['Up north']);
  });

  test('what should be JSON and is none is handed on, and only the one that parses it rejects', async () => {
    const garbled = itemId('Garbled');
    const dao = new ItemPropertiesDao();
    expect(await new ItemDao().getItem(garbled)).toMatchObject([{ images: '[{"sqr":' }]);
    expect(await dao.getProperties(garbled)).toMatchObject([
      { type: 'text', bos: 'Nothing of this is JSON.', actions: 'click' },
      { type: 'share' },
    ]);
    await expect(dao.getFirstPropertyByType(garbled, 'text')).rejects.toThrow(SyntaxError);
  });

  test('any text is a name, an id or a search', async () => {
    const children = (await tree.getChildren(listId('Odd things'))) ?? [];
    const [quotes, statement, endless] = names(children) as string[];
    expect(quotes).toBe(`It's "100 %" _true_ 👩‍👩‍👧 é`);
    expect(endless!.length).toBeGreaterThan(2 ** 20 - 10);
    const search = new SearchItemsDao();
    for (const name of [quotes!, statement!, endless!]) {
      expect(names(await search.search(listId('Odd things'), name, name))).toEqual([name]);
      expect(await tree.getChildren(name, name)).toEqual([]);
    }
  });

  test('settings may have any name', async () => {
    const dao = new SettingsDao();
    expect(await dao.get('__proto__')).toBe("the church's __proto__");
    expect(await dao.get('constructor')).toBe("the church's constructor");
    expect(await dao.get('toString')).toBeUndefined();
    expect(await dao.get('places.uom')).toBe('km');
  });

  test('a cycle in the tree ends', async () => {
    const ring = [listId('Odd things'), listId('Back to the start')];
    expect(await tree.getParentUUIDS(ring[1]!)).toEqual(expect.arrayContaining(ring));
    expect((await tree.getParents(ring[1]!))?.length).toBe(3);
  });
});

test('the old file shows the same tabs and lists', async () => {
  const walk = async () => {
    const tabs = await tree.getRoots();
    const lists = await Promise.all(
      tabs.map(({ uuid }) => tree.getChildrenByPositionWithLimit(uuid, null, 0, 99)),
    );
    return [tabs, ...lists].map(names);
  };
  startWithContent(published('1'));
  const usual = await walk();
  startWithContent(published('old'));
  expect(await walk()).toEqual(usual);
  expect(await new ItemDao().getItem(itemId('Up to the neck'), 'any')).toHaveLength(1);
  expect(fakeCrash.reports).toEqual([]);
});

describe.each([
  ['no database', () => published('none')],
  ['cut off', () => published('1').subarray(0, 200_000)],
  ['an empty database', () => Buffer.alloc(0)],
])('a file that is %s', (_, file) => {
  beforeEach(() => startWithContent(file()));

  test('gives no value and a report, or the built-in setting', async () => {
    expect(await tree.getChildren('*')).toBeUndefined();
    expect(await tree.getParentUUIDS('any')).toBeUndefined();
    expect(await new ContainerDao().getContainer('any')).toBeUndefined();
    expect(await new ContainerDao().isFeed('any')).toBe(false);
    expect(await new ItemPropertiesDao().getFirstPropertyByType('any', 'text')).toBeNull();
    expect(await new PlaceDao().getNearestPlaces('any', { section_size: 1 })).toBeUndefined();
    expect(await new SettingsDao().getAll()).toBeUndefined();
    expect(await new SettingsDao().get('places.uom')).toBe('mi');
    expect(fakeCrash.reports.length).toBeGreaterThanOrEqual(8);
  });

  test('rejects where an empty list would look like an answer', async () => {
    await expect(tree.getRoots()).rejects.toThrow("The church's tabs can't be read");
    await expect(new EventDao().getAllNextEvents(['any'], 0)).rejects.toThrow("The events can't be read");
  });
});
