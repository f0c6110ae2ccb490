import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { Tenant } from '@/app/tenant/record';
import { ChurchList } from './ChurchList';

const churches = ['Lighthouse', 'Meadow'].map(name => ({ tenantId: name, name, brandmarkUrl: '' }) as Tenant);

afterEach(() => jest.useRealTimers());

test('a church other than the current one can be removed, and returns if that fails', async () => {
  jest.useFakeTimers();
  const remove = jest.fn(async () => {});
  render(
    <ChurchList
      churches={churches}
      currentId="Lighthouse"
      color="#1164B0"
      switchTo={jest.fn()}
      remove={remove}
    />,
  );
  expect(screen.queryByRole('button', { name: 'Delete Lighthouse' })).toBeNull();
  const item = screen.getAllByTestId('churchListItem')[1];
  act(() =>
    fireEvent(screen.getByRole('radio', { name: 'Meadow' }), 'accessibilityAction', {
      nativeEvent: { actionName: 'delete' },
    }),
  );
  await act(async () => jest.advanceTimersByTime(200));
  expect(item).not.toHaveStyle({ height: 70 });
  expect(remove).not.toHaveBeenCalled();
  await act(async () => jest.advanceTimersByTime(200));
  expect(remove).toHaveBeenCalledWith(churches[1]);
  expect(item).toHaveStyle({ height: 70 });
});
