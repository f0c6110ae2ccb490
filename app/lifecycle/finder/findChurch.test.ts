/** @jest-environment node */
// Tests finding a church, with the test controlling when the server responds.

import { global, networkStatusChange } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import type { AppStore } from '@/app/core/store/state';
import { connectDemoServices } from '@/app/services/demoServices.fake';
import { TenantService } from '@/app/services/mobile/tenants';
import { createAppStore } from '@/app/shell/start/store';
import { getAllCampuses, getMatchedCampus, getSelectedCampus, setCampuses } from '@/app/tenant/campus';
import { tenantFeature } from '@/app/tenant/feature';
import type { Tenant } from '@/app/tenant/record';
import {
  getActivationSource,
  getActiveTenant,
  getIsValidatingKeyword,
  getKeywordValidationError,
  getMatchedTenant,
  getTenantLoadStatus,
  setActiveTenant,
  setTenantLoadStatus,
} from '@/app/tenant/tenant';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import * as find from './findChurch';
import {
  getShowSearchLoadingSpinner,
  getTenantSearchError,
  getTenantSearchResults,
} from './search/searchSelectors';

/**
 * Filled once through the real service, so the tests compare with churches exactly as the app
 * reads them from a response.
 */
const records = {} as Record<'lighthouse' | 'meadow' | 'grace', Tenant>;
let store: AppStore;
/** Lets the answers come that were held back, in the order in which they were asked for. */
let held: (() => void)[] = [];

// The services must be connected before the first request, and again before each test, because
// tests replace fakeHttp.answer.
beforeAll(async () => {
  connectDemoServices();
  for (const keyword of ['lighthouse', 'meadow', 'grace'] as const) {
    records[keyword] = await new TenantService().validateKeyword(keyword);
  }
});
// The store is new for each test, but findChurch keeps its typing timer and its latest-only guards
// in the module, where they outlive a store.
beforeEach(() => {
  // Timers are faked so that tests decide when the pause in typing is over. The three exceptions
  // stay real because promises and arrived() need them to move on; with a fake setImmediate,
  // arrived() would never return.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  for (const fake of [fakeKeyValue, fakeAnalytics]) fake.reset();
  connectDemoServices();
  store = createAppStore([{ slices: { global } }, tenantFeature], thunkServices);
  store.dispatch(setTenantLoadStatus('notLoaded'));
  // Online is the starting point, since the reason given for a failure depends on it.
  store.dispatch(networkStatusChange(true));
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * Looks up the store at each call, so it reads the one made for the current test.
 */
const read = <Value>(select: (state: ReturnType<AppStore['getState']>) => Value) => select(store.getState());

/**
 * Gives chains of awaits twenty turns of the event loop to finish, without moving the fake clock.
 */
const arrived = async () => {
  for (let turn = 0; turn < 20; turn++) await new Promise(setImmediate);
};

/**
 * The default equals pauseInTyping in findChurch, so a plain pause() is just enough to start a
 * search and then lets its answer arrive.
 */
async function pause(milliseconds = 400) {
  await jest.advanceTimersByTimeAsync(milliseconds);
  await arrived();
}

/**
 * Wraps the answer in use at the time. Each request waits until its entry in held is called, and
 * only then is the answer worked out. Keyword checks and searches share the list.
 */
function holdAnswers() {
  const { answer } = fakeHttp;
  held = [];
  fakeHttp.answer = async request => {
    await new Promise<void>(resolve => held.push(resolve));
    return answer(request);
  };
}

/**
 * Lists the texts that were really sent, in order. Requests for keywords have another path and
 * drop out as empty arrays.
 */
const searches = () =>
  fakeHttp.asked.flatMap(({ url }) =>
    url.includes('/search/') ? new URL(url).searchParams.get('query') : [],
  );
const events = () => fakeAnalytics.events.map(({ event }) => event);

test('a keyword finds its church, and the campus of the one before is forgotten', async () => {
  await store.dispatch(find.enterKeyword('lighthouse'));
  store.dispatch(find.selectCampus(records.lighthouse.campuses[0]!));
  expect(read(getMatchedCampus)?.name).toBe(records.lighthouse.campuses[0]!.name);

  // The first church has a chosen campus by now. Its choice has to be gone and its campus list
  // replaced, not merged with the new one.
  await store.dispatch(find.enterKeyword('meadow'));
  expect([read(getMatchedTenant)?.name, read(getActivationSource)]).toEqual([records.meadow.name, 'keyword']);
  expect(Object.keys(read(getAllCampuses))).toEqual(records.meadow.campuses.map(({ uuid }) => uuid));
  expect(store.getState().campus.selectedCampuses).toEqual({});
  // enterKeyword doesn't wait for analytics, so the event may come some turns later.
  await arrived();
  expect(fakeAnalytics.events.at(-1)).toMatchObject({
    event: 'TenantKeywordEntered',
    attributes: { Name: 'meadow', State: 'Match', UUID: records.meadow.tenantId },
  });
});

/**
 * Goes offline before it throws, because the reason is worked out from the network status when the
 * error is caught.
 */
function breakOff(): never {
  store.dispatch(networkStatusChange(false));
  throw new TypeError('Failed to fetch');
}

// Only a ChainedError's message reaches the user. Another error gives an empty text while online,
// so "Failed to fetch" never shows, and "No internet connection" while offline.
test.each<[string, typeof fakeHttp.answer, string]>([
  ['no church has it', () => ({ status: 404, body: { code: 'KeywordNotFound' } }), 'KeywordNotFound'],
  ['the server gives no reason', () => ({ status: 500, body: {} }), ''],
  ['no reply comes', () => Promise.reject(new TypeError('Failed to fetch')), ''],
  ['the network breaks off', breakOff, 'No internet connection'],
  ['something else replies', () => ({ body: '<html>Sign in to this network</html>' }), ''],
  ['the record has no content', () => ({ body: { id: '1', name: 'Empty' } }), 'Unexpected error'],
])('a keyword fails when %s, and the church found before stays', async (_, answer, message) => {
  // This church is found with the normal answers before they are replaced, so there is something
  // that the failure could wrongly remove.
  await store.dispatch(find.enterKeyword('meadow'));
  fakeHttp.answer = answer;
  await store.dispatch(find.enterKeyword('lighthose'));
  expect(read(getKeywordValidationError)).toEqual({ message });
  expect([read(getMatchedTenant)?.name, read(getIsValidatingKeyword)]).toEqual([records.meadow.name, false]);
});

describe('the search by name', () => {
  // No time passes between the texts, so each one that changes the query restarts the pause.
  const type = (...texts: string[]) => {
    for (const text of texts) store.dispatch(find.searchTenant(text));
  };

  // Ten texts lead to one request, sent at 400 ms and not at 399. The added space is trimmed away
  // and leaves the query unchanged. The two letters are below the minimum length, so they empty
  // the results without asking the server.
  test('starts when the user stops typing, and knows what is too short or nothing new', async () => {
    type('l', 'li', 'lig', 'ligh', 'light', 'lighth', 'lightho', 'lighthou', 'lighthous', 'lighthouse');
    await pause(399);
    expect(searches()).toEqual([]);
    await pause(1);
    expect(searches()).toEqual(['lighthouse']);
    expect(read(getTenantSearchResults)).toEqual([records.lighthouse]);

    type('lighthouse ');
    await pause();
    expect(searches()).toHaveLength(1);

    type('gr');
    await pause();
    expect([read(getTenantSearchResults), searches().length]).toEqual([[], 1]);
  });

  test('shows the answer to the newest text, whichever comes last', async () => {
    holdAnswers();
    type('meadow');
    await pause();
    type('lighthouse');
    await pause();
    // The list follows the order of asking: first belongs to "meadow", second to "lighthouse".
    // Releasing them the other way round makes the outdated answer come last, where it must be
    // dropped.
    const [first, second] = held;
    second!();
    await arrived();
    first!();
    await arrived();
    expect(read(getTenantSearchResults)).toEqual([records.lighthouse]);
  });

  test('can be repeated when it has failed', async () => {
    const { answer } = fakeHttp;
    fakeHttp.answer = () => Promise.reject(new TypeError('Failed to fetch'));
    type('meadow');
    await pause();
    expect(read(getTenantSearchError)).not.toBeNull();

    fakeHttp.answer = answer;
    // The stored text is cleared before it is searched again, since searchTenant ignores an
    // unchanged query. The repeated search also waits for the pause in typing.
    store.dispatch(find.repeatSearch());
    await pause();
    expect([read(getTenantSearchError), read(getTenantSearchResults)]).toEqual([null, [records.meadow]]);
    expect(searches()).toEqual(['meadow', 'meadow']);
  });

  test.each([
    ['the text is cleared', () => store.dispatch(find.clearSearchQuery())],
    ['the search is closed', () => store.dispatch(find.cancelSearchScreen())],
  ])('ends when %s', async (_, end) => {
    // Two searches are at different stages here: "meadow" has been sent and waits for its answer,
    // while "lighthouse" is only a running timer. Ending must make the first one's answer count
    // for nothing and keep the second from being sent.
    holdAnswers();
    type('meadow');
    await pause();
    type('lighthouse');
    end();
    held.forEach(release => void release());
    await pause();
    expect([read(getTenantSearchResults), searches()]).toEqual([[], ['meadow']]);
  });

  test('tells which of the churches was chosen', async () => {
    type('grace');
    await pause();
    // The second result has index 1, and the event reports that index as text, counted from zero.
    const second = read(getTenantSearchResults)[1]!;
    store.dispatch(find.selectTenantFromSearchResult(second));
    expect([read(getMatchedTenant), read(getActivationSource)]).toEqual([second, 'search']);
    await arrived();
    expect(fakeAnalytics.events.at(-1)).toMatchObject({
      event: 'TenantSearchResultSelected',
      attributes: { UUID: second.tenantId, Name: 'grace', Position: '1' },
    });
  });
});

test.each<[string, () => unknown]>([
  ['a result was chosen', () => store.dispatch(find.selectTenantFromSearchResult(records.grace))],
  ['the user has gone on', () => store.dispatch(find.stopLooking())],
  ['the church connects', () => store.dispatch(setTenantLoadStatus('loading'))],
])('what is answered after %s changes neither church nor campus', async (_, goOn) => {
  // "grace" is settled first. Then three things are left open: a keyword check and a search that
  // wait for answers, and a second search whose timer still runs.
  await store.dispatch(find.enterKeyword('grace'));
  holdAnswers();
  void store.dispatch(find.enterKeyword('meadow'));
  store.dispatch(find.searchTenant('lighthouse'));
  await pause();
  store.dispatch(find.searchTenant('meadow'));
  goOn();
  const [campus] = records.grace.campuses;
  if (campus) store.dispatch(find.selectCampus(campus));
  // Taken after the campus was chosen, so a late answer that clears the choice would show up as a
  // difference.
  const before = { ...store.getState().campus, church: read(getMatchedTenant) };
  for (const release of held) release();
  // Lets the open timer run out if nothing has cleared it, as when the church connects. The
  // request it sends is held as well, so a second round of releases follows; releasing an answer
  // twice has no effect.
  await pause();
  for (const release of held) release();
  await arrived();
  expect({ ...store.getState().campus, church: read(getMatchedTenant) }).toEqual(before);
  expect(before.church).toEqual(records.grace);
});

test.each<[string, () => unknown]>([
  ['a result was chosen', () => store.dispatch(find.selectTenantFromSearchResult(records.grace))],
  ['a keyword was found', () => store.dispatch(find.enterKeyword('grace'))],
])('after %s no spinner waits for an answer that has been given up', async (_, goOn) => {
  // Deliberately not awaited: the check is overtaken while it runs. An outdated check returns
  // without touching the state, so its spinner has to be ended by whatever replaced it.
  void store.dispatch(find.enterKeyword('meadow'));
  store.dispatch(find.searchTenant('lighthouse'));
  await goOn();
  await pause();
  expect([read(getIsValidatingKeyword), read(getShowSearchLoadingSpinner)]).toEqual([false, false]);
});

describe('adding a church', () => {
  // The order matters: startAppendingTenant remembers the active church and its campus, so both
  // must be set before. The stored copy is what cancelling reads back. Choosing the second campus
  // tells a restored choice from a mere default to the first.
  beforeEach(() => {
    fakeKeyValue.entries.set('ACTIVE_TENANT', JSON.stringify(records.lighthouse));
    store.dispatch(setActiveTenant(records.lighthouse));
    store.dispatch(setCampuses(records.lighthouse.campuses));
    store.dispatch(find.selectCampus(records.lighthouse.campuses[1]!));
    store.dispatch(find.startAppendingTenant());
  });

  test('ends where it began when the user gives up, whatever he had found', async () => {
    await store.dispatch(find.enterKeyword('meadow'));
    // The answer for "grace" is held until both cancellations are done, so giving up must finish
    // without the server, and the late answer must not bring "grace" in.
    holdAnswers();
    void store.dispatch(find.enterKeyword('grace'));
    await arrived();
    // The cross, and the way back that it opens.
    await Promise.all([
      store.dispatch(find.cancelAppendingTenant()),
      store.dispatch(find.cancelAppendingTenant()),
    ]);
    for (const release of held) release();
    await arrived();
    expect([read(getActiveTenant), read(getMatchedTenant)]).toEqual([records.lighthouse, records.lighthouse]);
    expect([read(getSelectedCampus), read(getTenantLoadStatus)]).toEqual([
      records.lighthouse.campuses[1],
      'loaded',
    ]);
    // The first cancellation ends the adding, so the second finds nothing to cancel and reports no
    // event.
    expect(events().filter(event => event === 'AppendingTenantCancelled')).toHaveLength(1);
  });

  test('leads to the finder when the church has gone meanwhile', async () => {
    // Without a stored church there is nothing to show again, so cancelling clears the tenant
    // instead of failing.
    fakeKeyValue.entries.clear();
    await store.dispatch(find.cancelAppendingTenant());
    expect([read(getActiveTenant), read(getTenantLoadStatus)]).toEqual([null, 'notLoaded']);
  });
});

// Cancelling outside of adding must leave a found church alone, because every way back from the
// finder calls it.
test('without a church being added there is nothing to give up', async () => {
  await store.dispatch(find.enterKeyword('meadow'));
  await store.dispatch(find.cancelAppendingTenant());
  expect([read(getMatchedTenant), events().includes('AppendingTenantCancelled')]).toEqual([
    records.meadow,
    false,
  ]);
});
