import { screen, within } from '@testing-library/react-native';
import { press } from '@/hmt/groups/openGroups.fake';
import { now, openServing } from '@/hmt/serving/openServing.fake';

jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout.fake').flashListLayout,
);

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

test('the plan of a turn that somebody offers opens, and shows a song’s details', async () => {
  const { server } = await openServing();
  await press(/Parking/);
  server.world.switches.hmtCalls = 'readsFail';
  await press('View Plan');
  screen.getByText('Plan');
  server.world.switches.hmtCalls = 'normal';
  await press('Retry');
  screen.getByText('9:00 AM • start of service');
  expect(screen.queryByRole('button', { name: /^Good morning/ })).toBeNull();
  await press(/^Come, Thou Fount/);
  const details = within(screen.getByTestId('itemDetails'));
  details.getByText('Time Signature');
  expect(details.getAllByRole('link')).toHaveLength(2);
});
