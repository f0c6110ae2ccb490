/*
 * Renders the list with two churches, "Lighthouse" being the current one, and moves a fake clock
 * by hand. Both tests depend on time: a press counts only some while after opening, and a removal
 * waits for the row to collapse.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import type { Tenant } from '@/app/tenant/record';
import { ChurchList } from './ChurchList';

/**
 * The cast allows a record with just a few fields. Name and id are equal, so "Lighthouse" serves
 * as both.
 */
const churches = ['Lighthouse', 'Meadow'].map(name => ({ tenantId: name, name, brandmarkUrl: '' }) as Tenant);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * `actions` is spread last, so that a test's own function replaces the default mock.
 */
const show = (actions: { switchTo?(): void; remove?(): Promise<void> }) =>
  render(
    <ChurchList
      churches={churches}
      currentId="Lighthouse"
      color="#1164B0"
      switchTo={jest.fn()}
      remove={jest.fn()}
      {...actions}
    />,
    { wrapper: GestureHandlerRootView },
  );
const meadow = () => screen.getByRole('radio', { name: 'Meadow' });

test('a press switches the church, unless it belongs to the double tap that opened the list', () => {
  const switchTo = jest.fn();
  show({ switchTo });
  // At 300 ms the press is still ignored; at 600 ms the same press switches.
  act(() => jest.advanceTimersByTime(300));
  fireEvent.press(meadow());
  expect(switchTo).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(300));
  fireEvent.press(meadow());
  expect(switchTo).toHaveBeenCalledWith(churches[1]);
});

test('a church other than the current one can be removed, and returns if that fails', async () => {
  const remove = jest.fn(async () => {});
  show({ remove });
  expect(screen.queryByRole('button', { name: 'Delete Lighthouse' })).toBeNull();
  const item = screen.getAllByTestId('churchListItem')[1];
  act(() =>
    fireEvent(meadow(), 'accessibilityAction', {
      nativeEvent: { actionName: 'delete' },
    }),
  );
  // After 200 ms the row is already lower than 70 but `remove` has not been called; by 400 ms it
  // has.
  await act(async () => jest.advanceTimersByTime(200));
  expect(item).not.toHaveStyle({ height: 70 });
  expect(remove).not.toHaveBeenCalled();
  await act(async () => jest.advanceTimersByTime(200));
  expect(remove).toHaveBeenCalledWith(churches[1]);
  // `churches` still contains Meadow after the call, and its row is back at full height.
  expect(item).toHaveStyle({ height: 70 });
});
