// Checks the query plans of user-facing reads: none may scan a whole table for each row of another.
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { publishedFile } from '@/server/content/demoChurches';
import { ContainerChildrenDao } from './ContainerChildrenDao';
import { startWithContent } from './content.fake';
import { EventDao } from './EventDao';
import { ItemDao } from './ItemDao';
import { ItemPropertiesDao } from './ItemPropertiesDao';
import { PlaceDao } from './PlaceDao';
import { SearchItemsDao } from './SearchItemsDao';

interface Step {
  parent: number;
  detail: string;
}

const tree = new ContainerChildrenDao();
const coords = { latitude: 44, longitude: -64 };

const reads: Record<string, () => Promise<unknown>> = {
  getChildren: () => tree.getChildren('any', 'any'),
  getChild: () => tree.getChild('any', 'any', 'any'),
  getChildrenByPositionWithLimit: () => tree.getChildrenByPositionWithLimit('any', 'any', 0, 30),
  getFilterContainers: () => tree.getFilterContainers('any', 'any'),
  getChildrenItems: () => tree.getChildrenItems('any'),
  getParent: () => tree.getParent('any'),
  getParentUUIDS: () => tree.getParentUUIDS('any'),
  getParents: () => tree.getParents('any', 'any'),
  getRelatedItems: () => tree.getRelatedItems({ parent: 'any', limit: 9 }),
  'getRelatedItems of an event': () => tree.getRelatedItems({ parent: 'any', limit: 9, event_start_time: 1 }),
  getAllNextEvents: () => new EventDao().getAllNextEvents(['any', 'other'], 0),
  getItem: () => new ItemDao().getItem('any', 'any'),
  getProperties: () => new ItemPropertiesDao().getProperties('any'),
  getPropertiesOfItems: () => new ItemPropertiesDao().getPropertiesOfItems(['any', 'other']),
  getFirstPropertyByType: () => new ItemPropertiesDao().getFirstPropertyByType('any', 'any'),
  getActionBarProperties: () => new ItemPropertiesDao().getActionBarProperties('any'),
  getMedia: () => new ItemPropertiesDao().getMedia(['any', 'other']),
  getNearestPlaces: () => new PlaceDao().getNearestPlaces('any', { section_size: 30 }),
  getPlacesWithoutGeo: () => new PlaceDao().getPlacesWithoutGeo('any'),
  getPlacesInRegion: () =>
    new PlaceDao().getPlacesInRegion('any', { ...coords, latitudeDelta: 1, longitudeDelta: 1 }),
  search: () => new SearchItemsDao().search('any', 'any', 'any', true),
};

beforeAll(() => startWithContent(publishedFile('lighthouse', '1', { now: new Date() })!));

test.each(Object.entries(reads))('%s finds its rows by index', async (_, read) => {
  await read();
  const statement = fakeSqlite.ran.at(-1)!;
  const params = statement.match(/\?/g)!.map(() => null);
  const steps = (await tree.executeSQL(`EXPLAIN QUERY PLAN ${statement}`, params)) as unknown as Step[];
  const loops = steps.map(({ detail }) => detail).filter(detail => /^(SCAN|SEARCH)/.test(detail));
  expect(loops).not.toEqual([]);
  // The way up is gathered step by step, and is no table.
  expect(loops.filter(loop => /^SCAN (?!above$|CONSTANT ROW$)|AUTOMATIC/.test(loop))).toEqual([]);
});
