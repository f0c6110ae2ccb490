import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { fakeAppState } from './index.fake';
import { useAtPresent } from './useAtPresent';

beforeEach(() => jest.useFakeTimers({ now: new Date('2027-03-10T12:00:30Z') }));
afterEach(() => jest.useRealTimers());

const renders: string[] = [];

function Clock({ unit }: { unit: 'getMinutes' | 'getHours' }) {
  const value = useAtPresent(() => new Date()[unit]());
  renders.push(unit);
  return <Text testID={unit}>{value}</Text>;
}

test('one timer looks each minute, as does a return to the app, and only what has changed re-renders', () => {
  render(
    <>
      <Clock unit="getHours" />
      <Clock unit="getMinutes" />
    </>,
  );
  expect(jest.getTimerCount()).toBe(1);
  renders.length = 0;
  act(() => jest.advanceTimersByTime(60_000));
  expect(renders).toEqual(['getMinutes']);

  act(() => fakeAppState.change('background'));
  jest.setSystemTime(new Date('2027-03-10T15:01:30Z'));
  act(() => fakeAppState.change('active'));
  expect(screen.getByTestId('getHours')).toHaveTextContent(String(new Date().getHours()));
  expect(renders).toEqual(['getMinutes', 'getHours']);

  screen.unmount();
  expect(jest.getTimerCount()).toBe(0);
});
