import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScrollView, StyleSheet } from 'react-native';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { renderInModule } from '@/hmt/kit/renderInModule.fake';
import { fakeClipboard } from '@/platform/clipboard/index.fake';
import { DeviceUtil } from '@/platform/device';
import { fakeLinks } from '@/platform/links/index.fake';
import { CachedPicture } from '@/platform/ui/picture';
import { AddressCell } from './AddressCell';
import { EventCell } from './EventCell';
import { HeroImageScreen } from './HeroImageScreen';

declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    HeroTest: undefined;
  }
}

beforeEach(() => {
  jest.useFakeTimers();
  fakeLinks.reset();
  fakeClipboard.reset();
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each([
  ['2024-07-05T19:30:00', '2024-07-05T21:00:00', 'Friday, 7:30 PM'],
  ['2024-07-05', '2024-07-05T23:59:59.999', 'Friday, All Day Event'],
])('an event from %s to %s is on "%s"', (start, end, time) => {
  renderInModule(<EventCell end={end} name="Supper" start={start} />);
  for (const text of ['JUL', '5', 'Supper', time]) expect(screen.getByText(text)).toBeTruthy();
});

const address = { street: '12 Bluenose Drive', city: 'Lunenburg', state: 'NS' };
const pressCell = async (kind: 'press' | 'longPress') => {
  jest.advanceTimersByTime(1000);
  await act(async () => fireEvent(screen.getByRole('button'), kind));
};

test.each([
  ['ios', 'https://maps.apple.com/?daddr='],
  ['android', 'https://www.google.com/maps/dir/?api=1&destination='],
] as const)(
  'on %s a press on an address shows the way there, and a long press copies it',
  async (os, maps) => {
    jest.replaceProperty(DeviceUtil, 'os', os);
    const { store } = renderInModule(<AddressCell address={address} locationName="Fishermen's Hall" />);
    const url = `${maps}12%20Bluenose%20Drive%2C%20Lunenburg%2C%20NS`;
    const getToast = () => store.getState().notification.text;
    await pressCell('press');
    expect(fakeLinks.opened).toEqual([url]);
    await pressCell('longPress');
    expect(fakeClipboard.text).toBe("Fishermen's Hall\r\n12 Bluenose Drive, Lunenburg, NS");
    expect(getToast()).toBe('Address copied!');

    fakeLinks.unknown = [url];
    await pressCell('press');
    expect(getToast()).toBe('The map could not be opened.');
  },
);

test("a caller's handlers replace the cell's own, and an empty address has no cell", async () => {
  const [onPress, onLongPress] = [jest.fn(), jest.fn()];
  const { rerender } = renderInModule(
    <AddressCell address={address} onLongPress={onLongPress} onPress={onPress} />,
  );
  await pressCell('press');
  await pressCell('longPress');
  expect([onPress.mock.calls.length, onLongPress.mock.calls.length]).toEqual([1, 1]);
  expect([fakeLinks.opened, fakeClipboard.text]).toEqual([[], undefined]);
  rerender(<AddressCell address={{ street: '' }} locationName="Fishermen's Hall" />);
  expect(screen.queryByText('Location')).toBeNull();
});

const image = 'https://harbour.example/boat.jpg';
const Stack = createStackNavigator([
  [
    'HeroTest',
    () => (
      <HeroImageScreen
        fallbackTransitionHeight={80}
        headerProps={{ title: 'Supper' }}
        image={image}
        shouldAlwaysTransitionTitle
      />
    ),
  ],
]);

test('a header fades in over the picture, and if that fails to load, its title fades in', async () => {
  renderInModule(
    <NavigationContainer>
      <Stack />
    </NavigationContainer>,
    // The picture is 225 points high.
    { theme: { screen: { width: 400, height: 800 } } },
  );
  await act(async () => jest.advanceTimersByTime(500));
  const getTitleOpacity = (y: number) => {
    const scroll = screen.UNSAFE_getByType(ScrollView);
    act(() => fireEvent.scroll(scroll, { nativeEvent: { contentOffset: { y } } }));
    return StyleSheet.flatten(screen.getByText('Supper').props.style).opacity;
  };
  expect([0, 225, 0].map(getTitleOpacity)).toEqual([0, 1, 0]);
  act(() => screen.UNSAFE_getByType(CachedPicture).props.onError());
  expect(screen.UNSAFE_queryByType(CachedPicture)).toBeNull();
  expect([80, 105, 130].map(getTitleOpacity)).toEqual([0, 0.5, 1]);
});
