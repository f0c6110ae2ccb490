import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeAppState } from '@/platform/appState/index.fake';
import type { LottieProps } from '@/platform/ui/lottie/types';
import { MediaButton } from './MediaButton';

const mockPlay = jest.fn();
const mockPause = jest.fn();
const mockResume = jest.fn();

jest.mock('@/platform/ui/lottie', () => ({
  Lottie({ ref }: LottieProps) {
    const player = { play: mockPlay, pause: mockPause, resume: mockResume };
    jest.requireActual('react').useImperativeHandle(ref, () => player);
    return null;
  },
}));

test('each medium has its own control', () => {
  const played: string[] = [];
  const handlers = { onPlayAudio: () => played.push('audio'), onPlayVideo: () => played.push('video') };
  render(<MediaButton {...handlers} audioStatus="PLAYING" videoStatus="LOADING" />);
  fireEvent.press(screen.getByRole('button', { name: 'Play video', busy: true }));
  fireEvent.press(screen.getByRole('button', { name: 'Pause audio' }));
  expect(played).toEqual(['video', 'audio']);
  screen.rerender(<MediaButton {...handlers} audioStatus="PAUSED" />);
  expect(screen.getAllByRole('button')).toEqual([screen.getByRole('button', { name: 'Play audio' })]);
});

test('the bars dance on when the app comes back', () => {
  render(<MediaButton audioStatus="PLAYING" />);
  act(() => fakeAppState.change('background'));
  expect(mockPlay).not.toHaveBeenCalled();
  act(() => fakeAppState.change('active'));
  expect(mockPlay).toHaveBeenCalledTimes(1);
});

test('the bars pause behind another tab', () => {
  const Tab = createBottomTabNavigator();
  const navigation = createNavigationContainerRef<{ Home: undefined; Talks: undefined }>();
  render(
    <NavigationContainer ref={navigation}>
      <Tab.Navigator>
        <Tab.Screen name="Home">{() => <MediaButton audioStatus="PLAYING" />}</Tab.Screen>
        <Tab.Screen name="Talks">{() => null}</Tab.Screen>
      </Tab.Navigator>
    </NavigationContainer>,
  );
  expect(mockPause).not.toHaveBeenCalled();
  act(() => navigation.navigate('Talks'));
  expect(mockPause).toHaveBeenCalledTimes(1);
  expect(mockResume).not.toHaveBeenCalled();
  act(() => navigation.navigate('Home'));
  expect(mockResume).toHaveBeenCalledTimes(1);
});
