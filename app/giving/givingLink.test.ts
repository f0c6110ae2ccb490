/*
 * Tests giving links at two levels: the pattern that recognises our own pages, and the whole way
 * from a dispatched action to the opened address and its analytics event. For the second, openPage
 * builds a new store on each call, so no state passes between tests. The fakes for links and
 * analytics are shared by the module and are therefore reset before each test.
 */
import { take } from 'typed-redux-saga';
import { global } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import { navigationReducer } from '@/app/navigation/navigation';
import { servicesFeature } from '@/app/services/feature';
import { saveCredentials } from '@/app/services/identity/authActions';
import type { VersionRecord } from '@/app/services/mobile/versions';
import { createAppStore } from '@/app/shell/start/store';
import type { Campus } from '@/app/storage/content/rows';
import { selectCampusWithTenant, setCampuses } from '@/app/tenant/campus';
import { tenantFeature } from '@/app/tenant/feature';
import type { Tenant } from '@/app/tenant/record';
import { setActiveTenant } from '@/app/tenant/tenant';
import { setVersionInfo } from '@/app/tenant/versions';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeLinks } from '@/platform/links/index.fake';
import { givingFeature } from './feature';
import { givingLinkRoutine, isWendrelGivingLink, navigateToGivingLink } from './givingLink';

/**
 * The subject comes back as `identityKey=hannah` in the expected address below.
 */
const claims = { audience: '', issuer: '', subject: 'hannah', expiresAt: new Date(), issuedAt: new Date() };

/** Resolves to whether the routine failed. */
async function openPage(link: string, context = {}) {
  let hasFailed = false;
  // Runs as a saga beside the real ones and ends after the first failure.
  function* noteFailure() {
    yield* take(givingLinkRoutine.FAILURE);
    hasFailed = true;
  }
  const slices = { global, navigation: navigationReducer };
  const { dispatch } = createAppStore(
    [{ slices, sagas: [noteFailure] }, servicesFeature, tenantFeature, givingFeature],
    thunkServices,
  );
  // State first, link last: addContext selects these values while the saga runs. They end up in
  // the address as `appId=lighthouse`, `campusId=harbour` and `appVersion=1.2.3`.
  dispatch(setActiveTenant({ tenantId: 'lighthouse' } as Tenant));
  dispatch(setCampuses([{ uuid: 'harbour' }] as Campus[]));
  dispatch(selectCampusWithTenant('harbour', 'lighthouse'));
  dispatch(setVersionInfo({ bundle_version: '1.2.3' } as VersionRecord));
  dispatch(saveCredentials({ tokens: { accessToken: 'a', refreshToken: 'b' }, claims }));
  dispatch(navigateToGivingLink({ giving_link: link, source: 'Container', ...context }));
  // Lets the promise callbacks that are already queued run before the result is read. A saga step
  // that waited on a longer timer would not be finished here.
  await new Promise(setImmediate);
  return hasFailed;
}

beforeEach(() => {
  fakeLinks.reset();
  fakeAnalytics.reset();
});

// The refused links each break one part of the pattern: the scheme, the dot after `www`, the
// escaped dot in the host, the single path segment, its minimum of one character, and the anchor
// at the start.
test.each([
  ['https://giving.example/g/grace', true],
  ['https://WWW.QA.Giving.Example/g/grace-harbour?a=1&b=%20', true],
  ['http://giving.example/g/grace', false],
  ['https://wwwgiving.example/g/grace', false],
  ['https://givingxexample/g/grace', false],
  ['https://giving.example/g/grace/more', false],
  ['https://giving.example/g/', false],
  ['https://evil.example/https://giving.example/g/grace', false],
  [undefined, false],
])('%s leads to our own giving pages: %s', (link, isOurs) => {
  expect(isWendrelGivingLink(link)).toBe(isOurs);
});

test('a build can name the hosts of its giving pages', async () => {
  // The hosts are read once, when givingLink loads, so the variable is set before the modules are
  // reset and required again. The trailing comma leaves an empty piece, which the filter drops.
  process.env.EXPO_PUBLIC_GIVING_HOSTS = 'give.one.example, give.two.example,';
  jest.resetModules();
  const settings = require('@/app/core/config/devSettings') as typeof import('@/app/core/config/devSettings');
  await settings.loadDevSettings();
  const build = require('./givingLink') as typeof import('./givingLink');
  delete process.env.EXPO_PUBLIC_GIVING_HOSTS;
  // The last is a default host: naming hosts replaces the defaults instead of adding to them.
  const hosts = ['give.one.example', 'give.two.example', 'giving.example'];
  expect(hosts.map(host => build.isWendrelGivingLink(`https://${host}/g/grace`))).toEqual([
    true,
    true,
    false,
  ]);
});

// In the first case the context is spread after the link's own query, so `appId=forged` gives way
// to `lighthouse`. The keys are then sorted, the space becomes `%20`, and the missing
// `clickOrigin` and `itemId` stay as empty values.
test.each([
  [
    'https://giving.example/g/grace?b=2&a=1&appId=forged',
    { containerId: 'tab 1' },
    'https://giving.example/g/grace?a=1&appId=lighthouse&appVersion=1.2.3&b=2&campusId=harbour&clickOrigin=&containerId=tab%201&identityKey=hannah&itemId=',
  ],
  ['https://elsewhere.example/g/grace?b=2', { itemId: 'talk' }, 'https://elsewhere.example/g/grace?b=2'],
])('%s is opened with its context only if the page is ours', async (link, context, opened) => {
  expect(await openPage(link, context)).toBe(false);
  expect(fakeLinks.opened).toEqual([opened]);
  // `Path` is the link as it was passed in, so the identity key added for the page does not reach
  // the event.
  expect(fakeAnalytics.events).toContainEqual(
    expect.objectContaining({
      event: 'giving_link.click',
      attributes: expect.objectContaining({ Source: 'Container', Path: link }),
    }),
  );
});

// The repeated `a` arrives in writeValue as an array, which throws while the address is still
// being built, before openLink is called.
test('a link that repeats a key fails, and opens nothing', async () => {
  expect(await openPage('https://giving.example/g/grace?a=1&a=2')).toBe(true);
  expect(fakeLinks.opened).toEqual([]);
});
