/*
 * Checks which cards `CardsDao` reads, and with what details, from content files made out of small
 * churches. A usual file is put in place before each test; a test that needs another calls `start`
 * again with its own church, missing tables or columns, or rows changed after they were made.
 * Expected ids are computed with `idOf` from church, kind and name.
 */
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { type ContentFileOptions, contentFile } from '@/server/content/contentFile';
import { type Church, card, event, events, list, talk } from '@/server/content/source';
import { CardsDao } from './CardsDao';
import { startWithContent } from './content.fake';

/**
 * Stands in two lists below, so its card could turn up twice if lists were simply joined.
 */
const reeds = talk(2, 'Reeds', '', '');

const usual: Church = {
  ...meadow,
  campuses: [
    { name: 'North', description: '' },
    { name: 'South', description: '' },
  ],
  home: [
    card('Seeds', { featured: 'New series', hide: ['age'] }),
    card('Reeds', { campuses: ['South'] }),
    card('Weeds'),
  ],
  tabs: [
    list('Talks', {}, [talk(1, 'Seeds', '', ''), reeds, talk(3, 'Weeds', '', '')]),
    list('Best', {}, [reeds]),
  ],
};

/**
 * The time is fixed, as events are given relative to it, such as 'in 2 days 18:00'; options given
 * by a test come later and win.
 */
const start = ({ church = usual, ...options }: Partial<ContentFileOptions> & { church?: Church } = {}) =>
  startWithContent(contentFile(church, { now: new Date('2026-03-04T12:00:00Z'), ...options }));

const cardsOf = (campus?: string) => new CardsDao().getCards(campus && idOf('meadow', 'campus', campus));
const titles = async (campus?: string) => (await cardsOf(campus)).map(({ title }) => title);

beforeEach(() => start());

test('each campus has its cards in order, once each', async () => {
  // Without a campus only cards bound to none are given, so 'Reeds' is absent.
  expect(await titles()).toEqual(['Seeds', 'Weeds']);
  expect(await titles('North')).toEqual(['Seeds', 'Weeds']);
  expect(await titles('South')).toEqual(['Seeds', 'Reeds', 'Weeds']);
});

test('a card says how it looks and what it opens', async () => {
  const [seeds, weeds] = await cardsOf();
  expect(seeds).toMatchObject({
    itemUuid: idOf('meadow', 'item', 'Seeds'),
    itemName: 'Seeds',
    containerUuid: idOf('meadow', 'list', 'Talks'),
    featuredLabel: 'NEW SERIES',
    showProperties: { published_time: false },
  });
  // 'Weeds' is third in `home` but second of the cards without a campus, and positions count from
  // 0.
  expect(weeds).toMatchObject({ featuredLabel: undefined, showProperties: {}, position: 1 });
});

// The item's picture comes from `dhs`, the container's from `lmw`; broken JSON, a null entry or no
// text gives null.
test.each([
  ['[{"dhs":"home","lmw":"wide"}]', 'home', 'home'],
  ['[{"lmw":"wide"}]', null, 'wide'],
  ['[]', null, null],
  ['[{', null, null],
  ['[null]', null, null],
  [null, null, null],
])('with the pictures %s the other cards stay as they are', async (images, imageUrl, containerImageUrl) => {
  start({
    change: ({ items, containers, cards }) => {
      Object.assign(items.find(({ name }) => name === 'Seeds')!, { images });
      Object.assign(containers.find(({ name }) => name === 'Talks')!, { images });
      // An array is no set of switches, so `showProperties` comes out empty, as for broken text.
      Object.assign(cards[0]!, { show_properties: images });
    },
  });
  const [seeds, weeds] = await cardsOf();
  expect(seeds).toMatchObject({ imageUrl, containerImageUrl, showProperties: {} });
  expect(weeds?.title).toBe('Weeds');
});

test('a file with fewer columns has the same cards', async () => {
  start({ without: ['containers.images', 'items.feed_guid'] });
  expect(await titles()).toEqual(['Seeds', 'Weeds']);
});

test('a card brings what its item says, and odd details cost only themselves', async () => {
  const supper = event('Supper', 'in 2 days 18:00', {});
  const odd = event('Odd', 'in 3 days 18:00', {});
  const tabs = [
    events('Dates', {}, [supper, odd]),
    list('Talks', {}, [talk(1, 'Seeds', '', '', { listen: true })]),
  ];
  start({
    church: { ...meadow, campuses: [], tabs, home: ['Supper', 'Odd', 'Seeds'].map(name => card(name)) },
    change({ events: dates, item_properties: properties }) {
      // A time that can't be read costs the card its `event`, not its place.
      Object.assign(dates.find(({ uuid }) => uuid === idOf('meadow', 'item', 'Odd'))!, {
        start_time: 'soon',
      });
      // With these bytes `bos` comes out as null, while the property itself stays.
      Object.assign(properties.find(({ type }) => type === 'audio')!, { bos: Buffer.from('{}') });
    },
  });
  expect(await cardsOf()).toMatchObject([
    { title: 'Supper', event: { all_day: 0 } },
    { title: 'Odd', event: undefined },
    {
      title: 'Seeds',
      properties: expect.arrayContaining([expect.objectContaining({ type: 'audio', bos: null })]),
    },
  ]);
});

test('without their details the cards are still there', async () => {
  start({ without: ['events'] });
  expect(await cardsOf()).toMatchObject([
    { title: 'Seeds', properties: [] },
    { title: 'Weeds', properties: [] },
  ]);
});

test('content without cards has none', async () => {
  start({ without: ['cards'] });
  // A missing table gives an empty list, not an error.
  expect(await cardsOf()).toEqual([]);
});
