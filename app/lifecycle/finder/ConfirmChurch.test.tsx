import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { Campus } from '@/app/storage/content/rows';
import { FingerprintStatus } from '@/app/tenant/names';
import type { Tenant } from '@/app/tenant/record';
import { ConfirmChurch } from './ConfirmChurch';

const campuses = ['North', 'South', 'East', 'West'].map(name => ({ uuid: name, name }) as Campus);

const open = (church: Partial<Tenant> = {}, more: Partial<ComponentProps<typeof ConfirmChurch>> = {}) =>
  render(
    <ConfirmChurch
      fingerprintStatus={FingerprintStatus.NOT_MATCHED}
      matchedTenant={{ name: 'Meadow Church', ...church } as Tenant}
      campuses={[]}
      selectCampus={() => {}}
      activateTenant={async () => true}
      connectToAnotherChurch={() => {}}
      navigation={{ goBack: () => {} }}
      {...more}
    />,
  );

test.each([
  [140, 'x'.repeat(140)],
  [141, `${'x'.repeat(140)}...`],
])('of a description of %i letters it shows what a glance takes in', (length, shown) => {
  open({ description: 'x'.repeat(length) });
  expect(screen.getByText(shown)).toBeVisible();
  // Without a logo the name stands in, and without campuses nothing has to be chosen.
  expect(screen.getByText('Meadow Church')).toBeVisible();
  expect(screen.getByText('Confirm your church')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Connect' })).toBeEnabled();
});

test('the campus chosen earlier is there at once, and another one can be chosen', () => {
  const selectCampus = jest.fn();
  open({}, { campuses, selectedCampus: campuses[1], selectCampus });
  expect(screen.getByRole('button', { name: 'Connect' })).toBeEnabled();
  fireEvent.press(screen.getByText('South'));
  fireEvent.press(screen.getByText('West'));
  expect(selectCampus.mock.calls).toEqual([[campuses[3]]]);
});

test('one press connects once; when that comes to nothing, the next one counts again', async () => {
  jest.useFakeTimers();
  const activateTenant = jest.fn(async () => false);
  const connectToAnotherChurch = jest.fn();
  open({}, { activateTenant, connectToAnotherChurch });
  const connect = screen.getByRole('button', { name: 'Connect' });
  for (const button of [connect, connect, screen.getByText('Connect to another church')]) {
    fireEvent.press(button);
  }
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect([activateTenant, connectToAnotherChurch].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  fireEvent.press(connect);
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(activateTenant).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
