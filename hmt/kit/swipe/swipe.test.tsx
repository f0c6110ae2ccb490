/*
 * Checks swipeable rows on a rendered screen with a real handle, mostly through the id of the open
 * row in the store. A test opens a row by its ref, lets the timers and promises settle, and then
 * reads that id: null means that no row is registered as open. The other tests look at what a
 * screen reader is offered and at the panel's size.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ComponentProps, createRef } from 'react';
import { StyleSheet } from 'react-native';
import { openSwipeableSelectors } from '@/hmt/core/store/smallSlices';
import { Cell } from '@/hmt/kit/cells/Cell';
import { openNextScreen, renderScreen, settle } from '@/hmt/kit/renderScreen.fake';
import { SwipeableRow, type SwipeableRowHandle } from './SwipeableRow';

// Moving a row waits 300 ms, which fake timers let a test skip.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const onPress = jest.fn();
/**
 * `as const` keeps 'red' a literal, as the action's type demands.
 */
const remove = { text: 'Remove', type: 'red', onPress, testID: 'remove' } as const;

/**
 * The props come after the default action, so a test can replace `rightActions`.
 */
const Row = (props: Partial<ComponentProps<typeof SwipeableRow>>) => (
  <SwipeableRow rightActions={[remove]} {...props}>
    <Cell onPress={jest.fn()} text="Ivy" />
  </SwipeableRow>
);

test('at most one row is open, and none after the screen was left', async () => {
  const [first, second] = [createRef<SwipeableRowHandle>(), createRef<SwipeableRowHandle>()];
  const { store } = await renderScreen(
    <>
      <Row ref={first} />
      <Row ref={second} />
    </>,
  );
  const openId = () => openSwipeableSelectors.get(store.getState());
  act(() => void first.current?.openRight());
  await settle();
  const firstId = openId();
  expect(firstId).toBeTruthy();
  act(() => void second.current?.openRight());
  await settle();
  // Neither null nor the first id, so it has to be the second row's.
  expect([null, firstId]).not.toContain(openId());
  // The first one has closed already, so this changes nothing.
  act(() => void first.current?.close());
  await settle();
  expect(openId()).toBeTruthy();
  await openNextScreen();
  expect(openId()).toBeNull();
});

// Only exactly true keeps the row open; undefined and false both let `runAction` close it, which
// sets the id back to null.
test.each([
  [undefined, false],
  [false, false],
  [true, true],
])('after an action that gives %s the row stays open: %s', async (result, staysOpen) => {
  onPress.mockResolvedValue(result);
  const row = createRef<SwipeableRowHandle>();
  const { store } = await renderScreen(<Row ref={row} />);
  act(() => void row.current?.openRight());
  await settle();
  fireEvent.press(screen.getByTestId('remove'));
  await settle();
  expect(openSwipeableSelectors.get(store.getState()) !== null).toBe(staysOpen);
});

test('a screen reader offers the actions on the row itself', async () => {
  // All tests share this mock, so calls from earlier ones would spoil the count.
  onPress.mockClear();
  await renderScreen(<Row leftActions={[{ text: 'Edit', isDisabled: true, onPress }]} />);
  const cell = screen.getByRole('button', { name: 'Ivy' });
  // 'Edit' is missing because it is disabled.
  expect(cell.props.accessibilityActions).toEqual([{ name: 'Remove', label: 'Remove' }]);
  fireEvent(cell, 'accessibilityAction', { nativeEvent: { actionName: 'Remove' } });
  await settle();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the actions cover the margin beside the row, and a pending one can’t be pressed', async () => {
  onPress.mockClear();
  const rightActions = [remove, { ...remove, testID: 'pending', isPending: true }];
  const row = createRef<SwipeableRowHandle>();
  await renderScreen(<Row ref={row} rightActions={rightActions} widthOffset={16} />);
  // A closed row has no actions.
  expect(screen.queryByTestId('pending')).toBeNull();
  act(() => void row.current?.openRight());
  const button = screen.getByTestId('pending');
  expect(button).toBeDisabled();
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  const styles: unknown[] = [];
  // The panel has no test ID, so the styles of all views above the button are gathered.
  for (let view = button.parent; view; view = view.parent) styles.push(StyleSheet.flatten(view.props.style));
  // Two actions of the default width and the margin: 72 + 72 + 16 = 160. The negative margin pulls
  // the panel over the space beside the row.
  expect(styles).toContainEqual(expect.objectContaining({ width: 160, marginLeft: -16 }));
});
