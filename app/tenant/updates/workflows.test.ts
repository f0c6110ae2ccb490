/** @jest-environment node */
// When content that waits is shown by itself, and how the app learns that it is outdated.
import { runSaga } from 'redux-saga';
import { fakeHttp } from '../../../platform/http/index.fake';
import { fakeKeyValue } from '../../../platform/keyValue/index.fake';
import { publishedFile } from '../../../server/content/demoChurches';
import type { World } from '../../../server/world';
import { pullToRefresh } from '../../content/cards';
import { contentFeature } from '../../content/feature';
import { designFeature } from '../../design/feature';
import { mediaFeature } from '../../media/feature';
import { messagesFeature } from '../../messages/feature';
import { setOpenMessage } from '../../messages/messages';
import { navigationFeature } from '../../navigation/feature';
import { changeTabDeepRouteMessageId } from '../../navigation/navigation';
import { profileFeature } from '../../profile/feature';
import { connectDemoServices } from '../../services/demoServices.fake';
import { servicesFeature } from '../../services/feature';
import { TenantService } from '../../services/mobile/tenants';
import { global } from '../../shell/global';
import { thunkServices } from '../../shell/services';
import { createAppStore } from '../../shell/start/store';
import { startWithContent } from '../../storage/content/content.fake';
import { delivery } from '../../storage/content/delivery';
import { applyDatabase, dbDownloadSucceeded, getIsDbApplyPending } from '../contentDb';
import { tenantFeature } from '../feature';
import { isLatestContentDB } from '../isLatestContentDB';
import { getActiveTenant, setActiveTenant } from '../tenant';
import { applyDatabaseSagas } from './applyDatabase';
import { pullToRefreshSagas } from './pullToRefresh';

const features = [
  ...[designFeature, servicesFeature, profileFeature, tenantFeature, navigationFeature],
  ...[contentFeature, mediaFeature, messagesFeature],
];

/**
 * Takes only the slices of the features and none of their workflows. The two sagas under test are
 * thus the only ones that these module lists start.
 */
const start = () =>
  createAppStore(
    [
      { slices: { global } },
      ...features.map(({ slices }) => ({ slices })),
      { workflows: [applyDatabaseSagas, pullToRefreshSagas] },
    ],
    thunkServices,
  );

/**
 * Gives sagas and promises 50 ms of real time. Under fake timers it would wait until someone
 * advances them.
 */
const settled = () => new Promise(resolve => setTimeout(resolve, 50));

let world: World;
let store: ReturnType<typeof start>;

// The order matters: the published file takes its time from `world`, and the church is put into a
// store that has to exist by then. `delivery` belongs to a module and outlives the store, so it is
// reset here for each test.
beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  fakeKeyValue.reset();
  world = connectDemoServices();
  // Version '1' is what the app starts with. The last test publishes '2' against it.
  startWithContent(publishedFile('meadow', '1', { now: world.now, origin: '' })!);
  store = start();
  store.dispatch(setActiveTenant(await new TenantService().validateKeyword('meadow')));
  await delivery.forget();
  await delivery.adoptShipped();
});

test('the way to a tab shows new content, but never while a message is read', async () => {
  // Dispatches what asks for waiting content to be applied, and tells whether it still waits
  // afterwards. True therefore means that nothing was shown.
  const come = async () => {
    store.dispatch(applyDatabase());
    await settled();
    return getIsDbApplyPending(store.getState());
  };
  // Marks content as waiting just once. It has to outlast both refusals, so that the last attempt
  // can still apply it.
  store.dispatch(dbDownloadSucceeded());
  store.dispatch(setOpenMessage('a message'));
  expect(await come()).toBe(true);
  // Closed before the next step, so the second refusal rests on the tab's route alone.
  store.dispatch(setOpenMessage(null));
  store.dispatch(changeTabDeepRouteMessageId('another message'));
  expect(await come()).toBe(true);
  store.dispatch(changeTabDeepRouteMessageId(null));
  expect(await come()).toBe(false);
});

describe('pulling the home screen down', () => {
  const content = () => store.getState().contentDb;

  beforeEach(() => {
    // The church goes into the key-value store as JSON, besides the Redux store. The outer
    // `beforeEach` has run by now, so there is an active church to copy.
    fakeKeyValue.entries
      .set('ACTIVE_TENANT', JSON.stringify(getActiveTenant(store.getState())))
      .set('APP_VERSION', '1.0.0');
  });

  test('ends when nothing new is published', async () => {
    store.dispatch(pullToRefresh());
    // Checked without waiting, so the flag has to be set during the dispatch itself.
    expect(content().isPullingToRefresh).toBe(true);
    // Polls until the flag falls, since the time that the refresh takes isn't fixed. If it never
    // fell, Jest's time limit would fail the test.
    while (content().isPullingToRefresh) await settled();
    expect(content()).toMatchObject({ updatedAt: expect.anything(), pullToRefreshError: null });
  });

  test('without a network says so for three seconds', async () => {
    fakeHttp.answer = () => {
      throw new Error('offline');
    };
    // Installed only now, because the set-up above ran on real timers. From here on, time moves
    // only by the explicit steps.
    jest.useFakeTimers();
    store.dispatch(pullToRefresh());
    // Advancing by 0 ms lets pending promises run, so the failure arrives while the three seconds
    // are still whole.
    await jest.advanceTimersByTimeAsync(0);
    const failed = { isPullingToRefresh: false, pullToRefreshError: 'No Internet Connection' };
    expect(content()).toMatchObject(failed);
    // 2999 ms leave the message up and one more removes it, which pins the limit at exactly 3000
    // ms.
    await jest.advanceTimersByTimeAsync(2999);
    expect(content()).toMatchObject(failed);
    await jest.advanceTimersByTimeAsync(1);
    expect(content().pullToRefreshError).toBeNull();
    jest.useRealTimers();
  });
});

test('content is the latest until the church publishes another', async () => {
  // Runs the saga outside the middleware, with the store supplying `getState` and `dispatch`. The
  // promise gives the saga's return value.
  const isLatest = () => runSaga(store, isLatestContentDB).toPromise();
  expect(await isLatest()).toBe(true);
  // Changes what the server publishes and nothing in the app, so the answer can turn only if the
  // saga compares the two.
  world.switches.published = { meadow: '2' };
  expect(await isLatest()).toBe(false);
});
