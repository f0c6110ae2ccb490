import { fakeCrash } from '@/platform/crash/index.fake';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { type ContentFileOptions, contentFile } from '@/server/content/contentFile';
import { type Church, event, events, list, screen, talk } from '@/server/content/source';
import { ContainerChildrenDao } from './ContainerChildrenDao';
import { startWithContent } from './content.fake';

const now = new Date('2026-03-04T12:00:00Z');
const listId = (name: string) => idOf('meadow', 'list', name);
const itemId = (name: string) => idOf('meadow', 'item', name);
const campusId = (name: string) => idOf('meadow', 'campus', name);
const names = (rows?: { name: string | null }[]) => rows?.map(({ name }) => name);

const picnic = event('Picnic', 'in 9 days 10:00', {});
const talksOf = (...titles: string[]) => titles.map((title, at) => talk(at + 1, title, '', ''));

const church: Church = {
  ...meadow,
  campuses: ['North', 'South'].map(name => ({ name, description: '' })),
  notifications: { Everybody: 'for everybody' },
  home: undefined,
  tabs: [
    list('Sundays', { picture: meadow.picture }, [
      ...talksOf('Newest', 'Newer', 'New'),
      list('For the north', { campus: 'North' }, [list('Deep', {}, talksOf('Buried'))]),
      list('For the south', { campus: 'South' }, []),
    ]),
    list('Podcast', { feed: true }, talksOf('Second', 'First')),
    events('Dates', {}, [picnic, event('Walk', 'in 3 days 10:00', {}), event('Tea', 'in 1 days 10:00', {})]),
    events('More dates', {}, [picnic]),
    screen('Post', 'messages'),
    screen('More post', 'messages'),
  ],
};

const dao = new ContainerChildrenDao();
const start = (options: Partial<ContentFileOptions> = {}) =>
  startWithContent(contentFile(church, { now, ...options }));

beforeEach(() => start());

test('the tabs are what is below the top, and of the messages only the first can be filtered', async () => {
  const tabs = await dao.getRoots(campusId('North'));
  expect(names(tabs)).toEqual(['Sundays', 'Podcast', 'Dates', 'More dates', 'Post', 'More post']);
  expect(tabs.map(tab => tab.nav_action)).toEqual([null, null, null, null, 'message-filter', null]);

  start({ change: ({ push_category }) => push_category.splice(0) });
  expect((await dao.getRoots())[4]).toMatchObject({ type: 'messages', nav_action: null });
});

test('rows that are left out make no page shorter', async () => {
  const parent = listId('Sundays');
  const nameless = [0.5, 2.5].map(position => ({ parent, child: null, type: 'item', position }));
  start({ change: ({ container_children }) => container_children.push(...nameless) });
  const page = await dao.getChildrenByPositionWithLimit(parent, null, 0, 4);
  expect(names(page)).toEqual(['Newest', 'Newer', 'New', 'For the north']);
  expect(fakeCrash.reports).toMatchObject([{ customData: { table: 'container_children', count: 2 } }]);
});

test('a campus hides the lists of others and no item', async () => {
  const everything = ['Newest', 'Newer', 'New', 'For the north', 'For the south'];
  const north = campusId('North');
  const sundays = listId('Sundays');

  expect(names(await dao.getChildren(sundays))).toEqual(everything);
  expect(names(await dao.getChildren(sundays, north))).toEqual(everything.slice(0, 4));
  expect(names(await dao.getFilterContainers(sundays, north))).toEqual(['For the north']);
  expect(names(await dao.getChildrenByPositionWithLimit(sundays, campusId('South'), 2, 2))).toEqual([
    'New',
    'For the south',
  ]);

  // Even the top may say that it belongs to a campus.
  start({ change: ({ containers }) => Object.assign(containers[0]!, { campus: campusId('South') }) });
  expect(names(await dao.getChildren('*', north))).toEqual([church.name]);
});

test('a child has what is needed to show and to open it', async () => {
  const [talk, , , container] = (await dao.getChildren(listId('Sundays'))) ?? [];
  expect(talk).toEqual({
    parent: listId('Sundays'),
    uuid: itemId('Newest'),
    position: 0,
    name: 'Newest',
    icon: null,
    template: 'detail-plain',
    images: null,
    type: 'item',
    nav_action: null,
    child_item_count: null,
    child_container_count: null,
    giving_link: null,
    url: null,
    parentImages: expect.stringContaining(meadow.picture),
  });
  expect(container).toMatchObject({ type: 'default', child_item_count: 0, child_container_count: 1 });
});

test('a file without the newer columns gives the same children', async () => {
  start({ without: ['containers.giving_link', 'containers.url', 'containers.images', 'items.last_touched'] });
  const [talk] = (await dao.getChildren(listId('Sundays'))) ?? [];
  expect(talk).toMatchObject({ name: 'Newest', images: null });
  expect(talk).not.toHaveProperty('giving_link');
  expect(talk).not.toHaveProperty('parentImages');
  expect(await dao.getChildrenByPositionWithLimit(listId('Sundays'), null, 0, 9)).toHaveLength(5);
  expect(await dao.getParents(itemId('Buried'))).toHaveLength(4);
  expect(names(await dao.getRelatedItems({ parent: listId('Podcast'), limit: 9 }))).toEqual([
    'First',
    'Second',
  ]);
  expect(fakeCrash.reports).toEqual([]);
});

test.each([
  ['the newest of a list first', 'Sundays', undefined, ['Newest', 'Newer']],
  ['the oldest of a feed first', 'Podcast', undefined, ['First', 'Second']],
  ['later dates, the soonest first', 'Dates', 'in 2 days', ['Walk', 'Picnic']],
])('related items: %s', async (_, parent, from, expected) => {
  const event_start_time = from && now.getTime() / 1000 + 2 * 24 * 60 * 60;
  const items = await dao.getRelatedItems({
    parent: listId(parent),
    limit: 2,
    event_start_time: Number(event_start_time),
  });
  expect(names(items)).toEqual(expected);
});

test('the way up from an item, also where the tree has a cycle', async () => {
  const wayUp = ['Deep', 'For the north', 'Sundays'].map(listId);
  const top = idOf('meadow', 'root');
  const buried = itemId('Buried');
  const sorted = (uuids?: string[]) => uuids && [uuids[0], ...uuids.slice(1).sort()];

  expect(sorted(await dao.getParentUUIDS(buried))).toEqual([buried, ...[...wayUp, top].sort()]);
  const parents = await dao.getParents(buried, campusId('South'));
  expect(names(parents)?.sort()).toEqual(['Sundays', null]);
  expect(await dao.getParent(buried)).toEqual([
    { parent: listId('Deep'), child: buried, type: 'item', position: 0 },
  ]);

  start({
    change: ({ container_children }) =>
      container_children.push({
        parent: listId('Deep'),
        child: listId('Sundays'),
        type: 'container',
        position: 1,
      }),
  });
  expect(new Set(await dao.getParentUUIDS(buried))).toEqual(new Set([buried, ...wayUp, top]));
  expect(await dao.getParents(buried)).toHaveLength(5);
});
