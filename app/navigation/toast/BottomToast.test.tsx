import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { Provider } from 'react-redux';
import { closeBottomToast, global as globalReducer, openBottomToast } from '@/app/core/store/global';
import { designFeature } from '@/app/design/feature';
import { BottomToast } from './BottomToast';

const Stack = createStackNavigator();
const message = 'Added to Bookmarks';
const announce = jest.mocked(AccessibilityInfo.announceForAccessibility);

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

function start() {
  const presses = (count = 0, { type }: { type: string }) => count + Number(type === 'PRESSED');
  const store = configureStore({
    reducer: { ...designFeature.slices, global: globalReducer, presses },
    middleware: defaults => defaults({ serializableCheck: false }),
  });
  const navigation = createNavigationContainerRef<{ Home: undefined; Item: undefined }>();
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Home" component={BottomToast} />
          <Stack.Screen name="Item" component={BottomToast} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const toast = {
    message,
    actionText: 'My List',
    svgIconName: 'BookmarkAdded',
    onPressAction: { type: 'PRESSED' },
  };
  const open = () => act(async () => store.dispatch(openBottomToast(toast)));
  return { store, navigation, open, isOpen: () => store.getState().global.bottomToast.isVisible };
}

beforeEach(() => {
  jest.useFakeTimers();
  announce.mockClear();
});
afterEach(() => jest.useRealTimers());

test('closes after five seconds, and is removed once it has slid out', async () => {
  const { open, isOpen } = start();
  await open();
  await wait(4999);
  expect(isOpen()).toBe(true);
  await wait(1);
  expect(isOpen()).toBe(false);
  expect(screen.getByText(message)).toBeTruthy();
  await wait(2000);
  expect(screen.queryByText(message)).toBeNull();
});

test('two quick presses run its action once, and close it', async () => {
  const { store, open, isOpen } = start();
  await open();
  await wait(1000);
  fireEvent.press(screen.getByText(message));
  fireEvent.press(screen.getByText(message));
  expect(store.getState().presses).toBe(1);
  expect(isOpen()).toBe(false);
});

test('opened again while it slides out, it stays', async () => {
  const { store, open } = start();
  await open();
  await wait(1000);
  await act(async () => store.dispatch(closeBottomToast()));
  await wait(50);
  await open();
  await wait(4000);
  expect(screen.getByText(message)).toBeTruthy();
});

test('closes when its screen is covered or left, and is announced by the focused screen alone', async () => {
  const { navigation, open, isOpen } = start();
  await open();
  await act(async () => navigation.navigate('Item'));
  expect(isOpen()).toBe(false);

  announce.mockClear();
  await open();
  expect(announce.mock.calls).toEqual([[message]]);
  await act(async () => navigation.goBack());
  await wait(1000);
  expect(isOpen()).toBe(false);
});
