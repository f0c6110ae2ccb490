import { thunkServices } from '@/app/core/store/services';
import { features } from '@/app/shell/start/features';
import { createAppStore } from '@/app/shell/start/store';
import { CardsDao } from '@/app/storage/content/CardsDao';
import { startWithContent } from '@/app/storage/content/content.fake';
import { EventDao } from '@/app/storage/content/EventDao';
import { fakeCrash } from '@/platform/crash/index.fake';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { contentFile } from '@/server/content/contentFile';
import { card, event, events, list, page } from '@/server/content/source';
import { completeCards } from './cardActions';
import { convertArrayCardToObject, updateCards } from './cardsSlice';

const tabs = [
  list('Talks', {}, [page('Seeds', { listen: true }), page('Rain', { text: 'Wet' })]),
  events('Dates', {}, [event('Supper', 'in 2 days 18:00', {})]),
];
const home = ['Seeds', 'Rain', 'Supper'].map(name => card(name));

/** Returns the cards by name, and how many renders it took: the store's subscribers render once per microtask. */
async function complete() {
  startWithContent(contentFile({ ...meadow, campuses: [], home, tabs }, { now: new Date() }));
  const { dispatch, getState, subscribe } = createAppStore(features, thunkServices);
  const cards = await new CardsDao().getCards('all');
  dispatch(updateCards(convertArrayCardToObject(cards)));
  const renders = new Set<object>();
  let next: object | undefined;
  subscribe(() => {
    if (!next) queueMicrotask(() => (next = undefined));
    next ??= {};
    renders.add(next);
  });
  await dispatch(completeCards(cards));
  const read = (name: string) => getState().dhs.cards[idOf('meadow', 'item', name)]!;
  return { seeds: read('Seeds'), rain: read('Rain'), supper: read('Supper'), renders: renders.size };
}

afterEach(() => jest.restoreAllMocks());

test('all cards get their details in one render', async () => {
  const { seeds, rain, supper, renders } = await complete();
  expect(seeds).toMatchObject({ audioProperty: { url: expect.any(String) }, showBookmark: true });
  expect(rain).toMatchObject({ showBookmark: false });
  expect(supper.timeframe?.start_time).toBeGreaterThan(Date.now());
  expect(renders).toBe(1);
});

test("an event that can't be read costs only its own card the details, and is reported", async () => {
  jest.spyOn(EventDao.prototype, 'getEvent').mockRejectedValue(new Error('Disk'));
  const { seeds, supper } = await complete();
  expect(seeds.showBookmark).toBe(true);
  expect(supper.timeframe).toBeUndefined();
  expect(fakeCrash.reports).toHaveLength(1);
});
