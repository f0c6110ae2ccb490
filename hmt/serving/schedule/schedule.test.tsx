import { fireEvent, screen } from '@testing-library/react-native';
import { press } from '@/hmt/groups/openGroups.fake';
import { now, openServing } from '@/hmt/serving/openServing.fake';

jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout.fake').flashListLayout,
);

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

const arrows = () =>
  screen.queryAllByRole('button', { name: / time$/ }).map(({ props }) => props.accessibilityLabel);

test('a schedule has a page for each service, which the arrows step through', async () => {
  const { server } = await openServing();
  await press(/Red door/);
  server.world.switches.hmtCalls = 'readsFail';
  await press('View Schedule');
  screen.getByText('Schedule');
  server.world.switches.hmtCalls = 'normal';
  await press('Retry');
  fireEvent(screen.getByTestId('schedulePages'), 'layout', {
    nativeEvent: { layout: { x: 0, y: 0, width: 400, height: 600 } },
  });
  screen.getByText('Quiet service');
  screen.getByText('Sun, Mar 14, 9:00 AM – 9:50 AM');
  expect(screen.queryByText('Service')).toBeNull();
  expect(arrows()).toEqual(['Next time']);
  await press('Next time');
  screen.getByText('Service');
  expect(arrows()).toEqual(['Previous time']);
  screen.getByText('Hannah Marsh');
});
