/*
 * Checks what the record hooks, selectors and filters give once data has come through the store.
 * Tests that need a person render a hook with `renderAs`, which signs in through the fake server.
 * They then dispatch loads into the default store and let fake time run with `pass` before they
 * look at the result. That store outlives each test, so it is reset before the next one. The last
 * group uses a store of its own with a hand-answered client, which lets a test choose the order of
 * the replies.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import type { ApiResult, ModuleApi } from '@/hmt/core/api/types';
import { useApiRequest, useListApiRequest } from '@/hmt/core/entities/useApiRequest';
import { HMTModuleProvider } from '@/hmt/core/host/HMTModuleProvider';
import { connectModuleServer, type ModuleServer } from '@/hmt/core/moduleServer.fake';
import { createModuleStore } from '@/hmt/core/store/createModuleStore';
import { getDefaultStore } from '@/hmt/core/store/defaultStore';
import { ModuleStoreProvider } from '@/hmt/core/store/ModuleStoreProvider';
import { resetAppState } from '@/hmt/core/store/reset';
import { ModuleServices } from '@/hmt/stacks/ModuleServices';
import { fakeHttp } from '@/platform/http/index.fake';
import { churchMetaSelectors, getGroupsChurchMeta, mapCountriesToMeta, useChurchMeta } from './churchMeta';
import {
  useCurrentUser,
  useCurrentUserCampusId,
  useCurrentUserFamilyId,
  useCurrentUserFamilyMembers,
  useIsLoggedIn,
} from './currentUser';
import { familyModule } from './familyModule';
import { groupModule } from './groupModule';
import { getGroupEventIndividualFilters } from './search';

/**
 * Taken while the file loads, so the areas' slices must be registered by then, or
 * `getDefaultStore` throws. `ModuleStoreProvider` falls back on this same store when neither a
 * prop nor a provider above gives one.
 */
const { dispatch, getState } = getDefaultStore();

let server: ModuleServer;
beforeEach(() => {
  jest.useFakeTimers();
  server = connectModuleServer();
  // Clears records that an earlier test loaded. The reset keeps `isRestored`, so
  // `ModuleStoreProvider` still renders its children afterwards.
  dispatch(resetAppState());
});
afterEach(() => jest.useRealTimers());

/**
 * The async variant lets promises settle between timers, and `act` applies the React updates that
 * they cause.
 */
const pass = (milliseconds = 100) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** The hook's results in a module whose sign-in has ended. */
async function renderAs<Result>(person: string | null, useHook: () => Result) {
  const host = person ? await server.hostOfMember(person) : server.hostOfVisitor();
  const wrapper = ({ children }: PropsWithChildren) => (
    <HMTModuleProvider {...host} services={<ModuleServices />} theme={{ isDarkMode: false }}>
      <ModuleStoreProvider>{children}</ModuleStoreProvider>
    </HMTModuleProvider>
  );
  // `result` is a live reference: its `current` follows later renders, so a test can dispatch
  // after this and read the new values from it.
  const { result } = renderHook(useHook, { wrapper });
  await pass();
  return result;
}

const useMe = () => ({
  isLoggedIn: useIsLoggedIn(),
  name: useCurrentUser()?.name,
  campusId: useCurrentUserCampusId(),
  familyId: useCurrentUserFamilyId(),
  family: useCurrentUserFamilyMembers().map(({ firstName }) => firstName),
  withAuthorized: useCurrentUserFamilyMembers(true).map(({ firstName }) => firstName),
});

test('the user’s family comes with its members, in the family’s order', async () => {
  const me = await renderAs('Hannah Marsh', useMe);
  // The family's id is known before its record is loaded, hence the empty list at this point.
  expect(me.current).toMatchObject({ isLoggedIn: true, name: 'Hannah Marsh', family: [] });
  // Not awaited, because the clock moves only in `pass`, which gives the request time to finish.
  void dispatch(familyModule.get.execute, { id: me.current.familyId! });
  await pass();
  expect(me.current.family).toEqual(['Hannah', 'Daniel', 'Ivy', 'Jonah']);
  expect(me.current.withAuthorized).toEqual(['Hannah', 'Daniel', 'Ivy', 'Jonah', 'Ruth']);
});

test('a visitor is nobody', async () => {
  // `withAuthorized` isn't listed, and `toMatchObject` ignores properties that the expectation
  // leaves out.
  const nobody = { isLoggedIn: false, name: undefined, campusId: 0, familyId: null, family: [] };
  expect((await renderAs(null, useMe)).current).toMatchObject(nobody);
});

test('the reference lists are loaded once, and tell where a group meets and whether it checks in', async () => {
  const campuses = await renderAs('Hannah Marsh', () => useChurchMeta('campuses'));
  expect(campuses.current.map(({ label }) => label)).toEqual(['Harbour', 'Hillside', 'Online']);
  void dispatch(getGroupsChurchMeta);
  void dispatch(groupModule.get.execute, { id: 1 });
  await pass();
  // The hook has already loaded the campuses, so the thunk for groups must use what is there. A
  // second request would make this 2.
  expect(fakeHttp.asked.filter(({ url }) => url.endsWith('/campuses'))).toHaveLength(1);

  const { isMultiCampus, canCheckinSelector, groupCampusSelector, getKey } = churchMetaSelectors;
  const state = getState();
  expect([isMultiCampus(state), getKey('groupMeetTimes')(state).length]).toEqual([true, 3]);
  // The gap skips Hillside, so the ids are those of Harbour, Online and 0, which belongs to no
  // campus. Only the first of them allows check-in.
  const [harbour, , online] = campuses.current;
  const ids = [harbour?.id, online?.id, 0];
  expect(ids.map(id => canCheckinSelector(id)(state))).toEqual([true, false, false]);
  const campusId = groupModule.entitySelector(1)(state)?.campusId;
  expect(groupCampusSelector(1)(state)?.id).toBe(campusId);
  // A group that isn't in the store gives null, not undefined.
  expect(groupCampusSelector(9999)(state)).toBeNull();
});

test('countries start with those that most churches are in, and carriers with the large ones', async () => {
  const countries = ['FR', 'CA', 'US', 'SE', 'AU'].map(isoCode => ({
    isoCode,
    displayName: `In ${isoCode}`,
  }));
  // Five countries go in and four come out: US, CA and AU lead in that order whatever the input
  // order, SE follows, and FR is left out.
  expect(mapCountriesToMeta(countries).map(({ label }) => label)).toEqual([
    'In US • US',
    'In CA • CA',
    'In AU • AU',
    'In SE • SE',
  ]);
  // Before the carriers are loaded the list is empty, without even the section headers.
  expect(churchMetaSelectors.groupedMobileCarriers(getState())).toEqual([]);
  await renderAs('Hannah Marsh', () => useChurchMeta('mobileCarriers'));
  const carriers = churchMetaSelectors.groupedMobileCarriers(getState());
  expect(carriers.filter(({ isSectionHeader }) => isSectionHeader).map(({ label }) => label)).toEqual([
    'Major Carriers',
    'Minor Carriers',
  ]);
});

test('the people whom an event can invite are searched for by the name too', () => {
  const filters = getGroupEventIndividualFilters({ eventId: 3, groupId: 4, name: 'Ann' });
  // `toMatchObject` compares the lengths of arrays, so there are exactly three conditions, with
  // the name last.
  expect(filters).toMatchObject({
    operator: 'and',
    conditions: [{ id: 'group' }, { id: 'event' }, { value: 'Ann' }],
  });
  expect(getGroupEventIndividualFilters({ eventId: 3, groupId: 4, name: '' }).conditions).toHaveLength(2);
});

describe('a request of a component’s own', () => {
  // Holds each request with the function that resolves it. A request stays pending until the test
  // calls its `answer`.
  const sent: { params?: object; answer(result: ApiResult): void }[] = [];
  beforeEach(() => {
    // Emptied in place, since the client below keeps pushing into this same array.
    sent.length = 0;
  });
  const api = {
    request: ({ params }) => new Promise(resolve => sent.push({ params, answer: resolve as never })),
  } as ModuleApi;
  // Shared by the tests of this group, and without area slices. The hook renders only when this
  // store has restored its saved slices.
  const { store } = createModuleStore({ apiFactory: () => api });
  const wrapper = ({ children }: PropsWithChildren) => (
    <ModuleStoreProvider store={store}>{children}</ModuleStoreProvider>
  );
  const config = { url: 'people', params: { campus: 1 } };

  test('takes the newest reply only, and forgets its data after a failure', async () => {
    const { result, unmount } = renderHook(() => useListApiRequest<{ id: number }>(config), { wrapper });
    await pass();
    // The mount has sent the first request, without a page, and this sends the second with page 3
    // added to the configured params. `void` keeps the callback from returning a promise, which
    // would make `act` asynchronous.
    act(() => void result.current[2](3));
    expect([result.current[1], sent.map(({ params }) => params)]).toEqual([
      'LOADING',
      [{ campus: 1 }, { campus: 1, page: 3 }],
    ]);
    // Answered in reverse: the newer request gets id 5 first, and the older one's id 4 comes too
    // late to replace it.
    sent[1]!.answer({ data: [{ id: 5 }] });
    sent[0]!.answer({ data: [{ id: 4 }] });
    await pass();
    expect(result.current.slice(0, 2)).toEqual([
      { items: [{ id: 5 }], ids: [5], entities: { 5: { id: 5 } } },
      'SUCCESS',
    ]);
    act(() => void result.current[2]());
    // The promise resolves, yet data that isn't a list counts as a failure, and the earlier id 5
    // is dropped.
    sent[2]!.answer({ data: 'no list' });
    await pass();
    expect([result.current[0].items, result.current[1]]).toEqual([[], 'FAILURE']);
    unmount();
  });

  test('is sent once for several calls in quick succession', async () => {
    // Without the automatic fetch nothing is sent on mount, so `sent` holds only what the calls
    // below cause.
    const options = { shouldDebounce: true, shouldAutomaticallyFetch: false };
    const { result } = renderHook(() => useApiRequest(config, options), { wrapper });
    await pass();
    for (const page of [1, 2, 3, 4, 5]) {
      act(() => void result.current[2](page));
      await pass(100);
    }
    // 500 ms after the first call, but only 100 ms after the last, nothing has gone out: each call
    // starts the wait anew.
    expect(sent).toEqual([]);
    // Now 350 ms have passed since the last call, so the wait has ended, and only page 5 is sent.
    await pass(250);
    expect(sent.map(({ params }) => params)).toEqual([{ campus: 1, page: 5 }]);
  });
});
