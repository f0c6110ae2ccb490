/*
 * Checks on a fake clock when the modal tries again, gives up or leaves things alone. Each try
 * mounts the content anew, so `onMount` counts the tries.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Modal, Platform, Text } from 'react-native';
import { RetryingModal } from './RetryingModal';

const onFail = jest.fn();
const onMount = jest.fn();

function Content() {
  useEffect(onMount, []);
  return <Text>Crop</Text>;
}

function open() {
  onFail.mockClear();
  onMount.mockClear();
  return render(
    <RetryingModal onFail={onFail}>
      <Content />
    </RetryingModal>,
  );
}

/**
 * Goes second by second, each in its own `act`, so that React can render the next try and set its
 * timer before the clock moves on. In one long step only the first timer would fire.
 */
function wait(seconds: number) {
  for (let second = 0; second < seconds; second++) act(() => jest.advanceTimersByTime(1000));
}
const show = () => fireEvent(screen.UNSAFE_getByType(Modal), 'show');

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a modal that an iPhone refuses is mounted again until it is shown', () => {
  open();
  wait(1);
  expect(onMount).toHaveBeenCalledTimes(2);
  show();
  wait(30);
  expect(onMount).toHaveBeenCalledTimes(2);
  expect(onFail).not.toHaveBeenCalled();
});

// The three tries last 700, 1400 and 2800 ms, so 30 seconds outlast them all.
test('a modal that is never shown fails once, unless it is closed before', () => {
  open();
  wait(30);
  expect(onFail).toHaveBeenCalledTimes(1);
  open().unmount();
  wait(30);
  expect(onFail).not.toHaveBeenCalled();
});

test('other platforms present it at once', () => {
  // Must come before `open`, since the modal reads the platform when it mounts.
  jest.replaceProperty(Platform, 'OS', 'android');
  open();
  wait(30);
  expect(onMount).toHaveBeenCalledTimes(1);
  expect(onFail).not.toHaveBeenCalled();
});
