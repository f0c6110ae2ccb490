import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { PickerItems } from './PickerItems';

const items = Array.from({ length: 40 }, (_, index) => ({ id: index + 1, label: `Item ${index + 1}` }));

function Multiple({ onChange }: { onChange(ids: number[]): void }) {
  const [value, setValue] = useState([2]);
  const change = (ids: number[]) => {
    onChange(ids);
    setValue(ids);
  };
  return <PickerItems allowMultiple items={items} onChange={change} requireSelection value={value} />;
}

test('a choice of several keeps their order, and the last one if a selection is required', () => {
  const onChange = jest.fn();
  render(<Multiple onChange={onChange} />);
  for (const name of ['Item 2', 'Item 1', 'Item 2', 'Item 1']) {
    fireEvent.press(screen.getByRole('checkbox', { name }));
  }
  expect(onChange.mock.calls).toEqual([[[2, 1]], [[1]]]);
  expect(screen.getByRole('checkbox', { name: 'Item 1' })).toBeDisabled();
});

test.each([
  [3, 90],
  ['3', 0],
])('with the value %p a long list starts at %p points', (value, y) => {
  jest.useFakeTimers();
  const scrollTo = jest.spyOn(ScrollView.prototype as never, 'scrollTo' as never);
  const onChange = jest.fn();
  render(<PickerItems items={items} onChange={onChange} value={value as number} />);
  act(() => jest.advanceTimersByTime(10));
  expect(scrollTo).toHaveBeenCalledWith({ y, animated: false });
  fireEvent.press(screen.getByRole('radio', { name: 'Item 5' }));
  expect(onChange).toHaveBeenCalledWith(5);
  jest.useRealTimers();
});
