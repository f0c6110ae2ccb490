import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { onboardingAnalytics as tell } from './onboardingAnalytics';

const settled = () => new Promise(setImmediate);

beforeEach(() => {
  fakeAnalytics.reset();
  fakeKeyValue.reset();
});

const match = { State: 'Match', UUID: 'u' };

test.each<[string, Record<string, string>, () => void]>([
  ['OnboardClipboardProcessed', match, () => tell.fingerprintSucceeded('u', 'clipboard', 7)],
  ['OnboardDeeplinkProcessed', match, () => tell.fingerprintSucceeded('u', 'deeplink', 7)],
  ['OnboardCampaignProcessed', { State: 'NoMatch' }, () => tell.fingerprintFailed('campaign', 'NoMatch')],
  ['OnboardFingerprintProcessed', { State: 'Timeout' }, () => tell.fingerprintFailed('other', 'Timeout')],
  [
    'OnboardFingerprintProcessed',
    { State: 'Conflict' },
    () => tell.fingerprintFailed('other', 'TooManyCandidates'),
  ],
  ['OnboardFingerprintFailed', { State: 'Timeout' }, () => tell.fingerprintFailed(null, 'Timeout')],
  ['OnboardFingerprintFailed', { State: 'NoMatch' }, () => tell.fingerprintFailed()],
  ['TenantReactivated', { UUID: 'new', Source: 'old' }, () => tell.tenantSwitched('new', 'old')],
  [
    'TenantSearchEntered',
    { Name: 'grace', State: '0', Type: 'withoutLocation' },
    () => tell.searchQueryEntered('grace', 7, null, 0),
  ],
  [
    'TenantSearchResultSelected',
    { UUID: 'u', Position: '0', Name: ' grace ' },
    () => tell.searchResultSelected('u', ' grace ', 0),
  ],
])('%s with %j', async (event, attributes, report) => {
  report();
  await settled();
  expect(fakeAnalytics.events).toEqual([expect.objectContaining({ event })]);
  expect(fakeAnalytics.events[0]!.attributes).toMatchObject(attributes);
});

test('who leaves names the stored church, if there is one', async () => {
  await tell.tenantDeactivated();
  await settled();
  expect(fakeAnalytics.events).toEqual([]);
  fakeKeyValue.entries.set('ACTIVE_TENANT', '{"tenantId":"u"}');
  await tell.tenantDeactivated();
  await settled();
  expect(fakeAnalytics.events[0]).toMatchObject({ event: 'TenantDeactivated', attributes: { UUID: 'u' } });
});
