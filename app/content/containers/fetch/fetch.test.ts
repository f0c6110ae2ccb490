import { CampusFetch } from '@/app/lifecycle/campus/CampusFetch';
import { PushFetch } from '@/app/messages/categories/PushFetch';
import { MessagesFetch } from '@/app/messages/inbox/MessagesFetch';
import { startWithContent } from '@/app/storage/content/content.fake';
import type { ContentEvent } from '@/app/storage/content/rows';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { type ContentFileOptions, contentFile } from '@/server/content/contentFile';
import { type Church, events, list, page, place, places, screen, talk } from '@/server/content/source';
import { DefaultFetch } from './DefaultFetch';
import { formatEvents } from './EventsFetch';
import { FilteredDefaultFetch } from './FilteredDefaultFetch';
import { PlacesFetch } from './PlacesFetch';
import { SearchFetch } from './SearchFetch';

const youTube = 'https://www.youtube.com/watch?v=abcdefghijk';

const church: Church = {
  ...meadow,
  campuses: ['North', 'South'].map(name => ({ name, description: '' })),
  notifications: { Youth: 'on request' },
  tabs: [
    list('Talks', { corner: 'search' }, [
      talk(1, 'Watched', '', '', { watch: youTube }),
      talk(2, 'Heard', '', '', { listen: true, text: 'About a reed.' }),
      talk(3, 'Both', '', '', { watch: youTube, listen: true }),
      talk(4, 'Neither', '', ''),
      list('Series', {}, [page('Part one', {})]),
      screen('Our groups', 'groups'),
    ]),
    list('Topics', { corner: 'filter' }, [
      page('Welcome', {}),
      list('Hope', {}, [page('Hope 1', {}), page('Hope 2', {}), page('Hope 3', {})]),
      page('Goodbye', {}),
      list('Prayer', {}, [page('Prayer 1', {})]),
      list('Up north', { campus: 'North' }, [page('North 1', {})]),
    ]),
    events('Dates', {}, []),
    places('Places', {}, [
      place('Far', { at: [45, -64] }),
      place('Near', { at: [44.1, -64] }),
      place('Somewhere', {}),
    ]),
  ],
};

const listId = (name: string) => idOf('meadow', 'list', name);
const itemId = (name: string) => idOf('meadow', 'item', name);
const campusId = (name: string) => idOf('meadow', 'campus', name);
const namesOf = (rows: { name?: string | null }[] = []) => rows.map(({ name }) => name);

const publish = (options: Partial<ContentFileOptions> = {}) =>
  startWithContent(contentFile(church, { now: new Date(), ...options }));

const wholePage = { limit: 100, lastKey: null };

beforeEach(() => {
  publish();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

describe('the entries of a list', () => {
  const talks = async (options = {}) => (await DefaultFetch(listId('Talks'), wholePage, options)).data;

  test('come page by page, each starting where the one before has ended', async () => {
    const pages: unknown[] = [];
    let lastKey: number | null = 0;
    while (lastKey !== null) {
      const part = await DefaultFetch(listId('Topics'), { limit: 2, lastKey }, {});
      pages.push(namesOf(part.data));
      lastKey = part.lastPosition;
    }
    expect(pages).toEqual([['Welcome', 'Hope'], ['Goodbye', 'Prayer'], ['Up north']]);
    expect(await DefaultFetch('nothing here', wholePage, {})).toEqual({ data: [], lastPosition: null });
  });

  test('have marks for what there is to see and to hear', async () => {
    const picture = expect.stringContaining('abcdefghijk');
    expect((await talks()).map(({ name, videoThumbUrl, isAudio }) => [name, videoThumbUrl, isAudio])).toEqual(
      [
        ['Watched', picture, undefined],
        ['Heard', undefined, true],
        ['Both', picture, true],
        ['Neither', undefined, undefined],
        ['Series', undefined, undefined],
      ],
    );
  });

  test('without a module its entries are hidden', async () => {
    expect(namesOf(await talks())).not.toContain('Our groups');
    expect(namesOf(await talks({ shouldShowHMTModules: true }))).toContain('Our groups');
  });

  test('a video that can not be read costs its row the picture, and no more', async () => {
    publish({
      change({ item_properties }) {
        for (const property of item_properties) {
          if (property.item === itemId('Both') && property.type === 'video') property.bos = '{"url":';
        }
      },
    });
    const rows = await talks();
    expect(rows).toHaveLength(5);
    expect(rows[2]).toMatchObject({ name: 'Both', isAudio: true });
    expect(rows[2]).not.toHaveProperty('videoThumbUrl');
  });

  test('take at most four statements', async () => {
    await talks();
    const before = fakeSqlite.ran.length;
    await talks();
    expect(fakeSqlite.ran.length - before).toBeLessThanOrEqual(4);
  });
});

describe('a filtered list', () => {
  const topics = async (filters: string[], campus?: string) => {
    const options = { filteredContainerUUIDs: filters.map(listId), campus: campus && campusId(campus) };
    return namesOf((await FilteredDefaultFetch(listId('Topics'), null, options))?.data);
  };

  test.each([
    [[], undefined, ['Welcome', 'Hope 1', 'Prayer 1', 'North 1', 'Goodbye', 'Hope 2', 'Hope 3']],
    [[], 'South', ['Welcome', 'Hope 1', 'Prayer 1', 'Goodbye', 'Hope 2', 'Hope 3']],
    [['Prayer'], undefined, ['Welcome', 'Prayer 1', 'Goodbye']],
    [['Prayer', 'Given up'], undefined, ['Welcome', 'Prayer 1', 'Goodbye']],
    [['Given up'], 'South', ['Welcome', 'Hope 1', 'Prayer 1', 'Goodbye', 'Hope 2', 'Hope 3']],
  ])('with %j chosen in campus %s', async (filters, campus, names) => {
    expect(await topics(filters, campus)).toEqual(names);
  });

  test('says that it replaces what is shown', async () => {
    expect(await FilteredDefaultFetch(listId('Talks'), null, {})).toMatchObject({
      replace: true,
      section: 'filter',
      lastPosition: null,
    });
  });
});

test('a list that can not be read is no empty one', async () => {
  publish({ without: ['container_children', 'places', 'campus', 'search_items', 'push_category'] });
  await expect(DefaultFetch(listId('Talks'), wholePage, {})).rejects.toThrow();
  await expect(PlacesFetch(listId('Places'), { section_size: 30 })).rejects.toThrow();
  await expect(CampusFetch('', null, {})).rejects.toThrow();
  expect(await FilteredDefaultFetch(listId('Topics'), null, {})).toBeUndefined();
  expect(await SearchFetch(listId('Talks'), null, { searchData: 'a' })).toBeUndefined();
  expect(await PushFetch()).toBeUndefined();
});

test('a search looks in names, and in texts when the church wants that', async () => {
  const find = async (searchData: string, bosSearch?: boolean) =>
    namesOf((await SearchFetch(listId('Talks'), null, { searchData, bosSearch }))?.data);
  expect(await find('hear')).toEqual(['Heard']);
  expect(await find('reed')).toEqual([]);
  expect(await find('reed', true)).toEqual(['Heard']);
});

test('places: those without a point on the map, then the nearest', async () => {
  const currentPosition = { coords: { latitude: 44, longitude: -64 } };
  const find = (section_size: number) =>
    PlacesFetch(listId('Places'), { section_size, uom: 'km', currentPosition });
  expect((await find(2)).map(({ name, tidbit }) => [name, tidbit])).toEqual([
    ['Somewhere', undefined],
    ['Near', '11.12 km'],
    ['Far', '111.19 km'],
  ]);
  expect(namesOf(await find(1))).toEqual(['Somewhere', 'Near']);
});

test('events are in sections by month', () => {
  const at = (text: string) => new Date(text).getTime() / 1000;
  const event = (start: string, end_time: number | null = null) =>
    ({ uuid: start, start_time: at(start), end_time, all_day: 0 }) as ContentEvent;
  const sections = formatEvents([
    event('2026-01-31T23:30', at('2026-02-01T01:00')),
    event('2026-02-01T10:00'),
    event('2026-02-08T10:00'),
    event('2027-02-07T10:00'),
  ]);
  expect(Object.entries(sections).map(([key, rows]) => [key, rows.length])).toEqual([
    [`s${at('2026-01-31T23:30')}`, 1],
    [`s${at('2026-02-01T10:00')}`, 2],
    [`s${at('2027-02-07T10:00')}`, 1],
  ]);
  expect(Object.values(sections)[1]?.[0]).toMatchObject({
    subtitle: 'Sunday 10:00 AM',
    timeframe: { start_time: at('2026-02-01T10:00') * 1000, end_time: 0 },
  });
});

test('campuses tell which one is chosen', async () => {
  const { data } = await CampusFetch('', null, { campus: campusId('South') });
  expect(data.map(({ name, selected }) => [name, selected])).toEqual([
    ['North', false],
    ['South', true],
  ]);
  expect(namesOf((await PushFetch())?.data)).toEqual(['Youth']);
});

test.each([
  ['{"tenantId":"meadow"}', 'meadow'],
  [undefined, null],
  ['{"tenantId":', undefined],
])('with the church %s stored, messages are asked for by %s', async (stored, tenantId) => {
  fakeKeyValue.reset();
  if (stored) fakeKeyValue.entries.set('ACTIVE_TENANT', stored);
  const find = jest.spyOn(MessageDao.prototype, 'getMessagesByType').mockResolvedValue([]);
  const found = await MessagesFetch(['youth'], 'north');
  if (tenantId === undefined) expect(found).toBeUndefined();
  else expect(find).toHaveBeenCalledWith('push', ['youth'], 'north', tenantId, true);
});

test('what is in two containers is found once, and once in the list that they narrow', async () => {
  const both = page('Both', {});
  const topics = [list('Hope', {}, [both, page('Hope 1', {})]), list('Prayer', {}, [both])];
  const tabs = [list('Topics', { corner: 'search' }, topics)];
  startWithContent(contentFile({ ...church, tabs }, { now: new Date() }));
  expect(namesOf((await SearchFetch(listId('Topics'), null, { searchData: 'both' }))?.data)).toEqual([
    'Both',
  ]);
  expect(namesOf((await FilteredDefaultFetch(listId('Topics'), null, {}))?.data)).toEqual(['Both', 'Hope 1']);
});
