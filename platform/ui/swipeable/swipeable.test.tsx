// The phones' row. Journeys test the browser's.
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, createRef } from 'react';
import { Text } from 'react-native';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { Swipeable } from '.';
import type { SwipeableHandle } from './types';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const [onPress, onWillOpen, onWillClose] = [jest.fn(), jest.fn(), jest.fn()];
beforeEach(() => jest.clearAllMocks());

const Row = (props: Partial<ComponentProps<typeof Swipeable>>) => (
  <GestureHandlerRootView>
    <Swipeable
      onWillClose={onWillClose}
      onWillOpen={onWillOpen}
      renderRightActions={() => <Text>Delete</Text>}
      {...props}
    >
      <Text onPress={onPress}>Ivy</Text>
    </Swipeable>
  </GestureHandlerRootView>
);

const parentsOf = (text: string) => {
  const parents = [];
  for (let view = screen.getByText(text).parent; view; view = view.parent) parents.push(view);
  return parents;
};
const waitForMove = () => act(() => jest.advanceTimersByTime(500));

/** Sends what the gesture library and the layout send. */
function drag(translationX: number, velocityX = 0) {
  const { handlerTags, onGestureHandlerStateChange } = parentsOf('Ivy').find(
    ({ props }) => props.handlerTags,
  )!.props;
  let oldState: State = State.UNDETERMINED;
  for (const state of [State.BEGAN, State.ACTIVE, State.END]) {
    const nativeEvent = {
      handlerTag: handlerTags[0],
      state,
      oldState,
      handlerData: { translationX, velocityX },
    };
    act(() => onGestureHandlerStateChange({ nativeEvent }));
    act(() =>
      parentsOf('Delete')
        .find(({ props }) => props.onLayout)!
        .props.onLayout({ nativeEvent: { layout: { width: 100 } } }),
    );
    oldState = state;
  }
}

/** React Native first asks the views around the pressed one whether they want the touch. */
function press(text: string) {
  const taker = parentsOf(text).findLast(({ props }) => props.onStartShouldSetResponderCapture?.());
  if (taker) fireEvent(taker, 'responderRelease');
  else fireEvent.press(screen.getByText(text));
}

test('a drag opens the row, and the next press only closes it', () => {
  render(<Row />);
  expect(screen.queryByText('Delete')).toBeNull();
  drag(-40);
  expect(onWillOpen).not.toHaveBeenCalled();
  drag(-60);
  waitForMove();
  expect(onWillOpen).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Delete')).toBeTruthy();

  press('Ivy');
  waitForMove();
  expect(onPress).not.toHaveBeenCalled();
  expect(onWillClose).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Delete')).toBeNull();
  press('Ivy');
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a flick counts as a longer drag, and its way back closes the row', () => {
  render(<Row />);
  drag(-30, -1000);
  expect(onWillOpen).toHaveBeenCalledTimes(1);
  drag(30, 1000);
  expect(onWillClose).toHaveBeenCalledTimes(1);
});

test('an open row closes when it is disabled, and stays closed', () => {
  const row = createRef<SwipeableHandle>();
  const { rerender } = render(<Row ref={row} />);
  act(() => row.current?.openRight());
  rerender(<Row ref={row} isDisabled />);
  expect(onWillClose).toHaveBeenCalledTimes(1);
  rerender(<Row ref={row} />);
  waitForMove();
  expect(screen.queryByText('Delete')).toBeNull();
});
