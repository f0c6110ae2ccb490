import { fakePhone } from '@/platform/simulated/phone.fake';
import { Badge } from './index.web';

afterEach(() => {
  fakePhone.reset();
  jest.restoreAllMocks();
});

test('reads and clears the number on the icon', async () => {
  fakePhone.change({ left: { ...fakePhone.state.left, badge: 3 } });
  expect(await Badge.getBadgeCount()).toBe(3);
  await Badge.clearBadge();
  expect(await Badge.getBadgeCount()).toBe(0);
});

test('a phone that refuses costs a warning, never a failure', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  fakePhone.change({ refused: ['badge'] });
  expect(await Badge.getBadgeCount()).toBeUndefined();
  await Badge.clearBadge();
  expect(warn.mock.calls.map(([text]) => text)).toEqual([
    'Failed to get App Badge Count',
    'Failed to clear badge count',
  ]);
});
