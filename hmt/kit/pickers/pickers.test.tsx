import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { renderInModule } from '@/hmt/kit/renderInModule.fake';
import { CampusPickerPill } from './CampusPickerPill';
import { PickerField } from './PickerField';

const items = [
  { id: 1, label: 'Monday' },
  { id: 2, label: 'Tuesday' },
  { id: 3, label: 'Friday' },
];

const onChange = jest.fn();
const onClose = jest.fn();

function Days({ initial, ...props }: { initial: unknown } & Partial<ComponentProps<typeof PickerField>>) {
  const [value, setValue] = useState(initial);
  const change = (next: unknown) => {
    onChange(next);
    setValue(next);
  };
  const choice = { value, onChange: change } as { value: number; onChange(id: number): void };
  return <PickerField items={items} label="Day" onClose={onClose} testID="day" {...props} {...choice} />;
}

const press = (name: string, role = 'radio') => {
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByRole(role as 'radio', { name }));
};
const open = () => press(screen.getByTestId('dayButton').props.accessibilityLabel, 'button');
const isOpen = () => {
  act(() => jest.advanceTimersByTime(1000));
  return screen.queryByTestId('modalContainer') !== null;
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test.each([
  [3, 'Friday'],
  [[3, 1], 'Monday, Friday'],
  [[], 'Select'],
  [null, 'Select'],
  ['3', 'Select'],
])('the value %j is shown as "%s"', (initial, text) => {
  renderInModule(<Days initial={initial} variant="box" />);
  expect(screen.getByRole('button', { name: `Day: ${text}` })).toBeTruthy();
});

test('one choice is saved with a press, and closing the sheet without one changes nothing', () => {
  renderInModule(<Days initial={1} />);
  open();
  press('Friday');
  expect(isOpen()).toBe(false);
  expect(onChange.mock.calls).toEqual([[3]]);
  open();
  fireEvent.press(screen.getByTestId('dayPrimaryAction'));
  expect(isOpen()).toBe(false);
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(onClose).toHaveBeenCalledTimes(2);
});

test('several choices are saved however the sheet closes, and each opening starts from what is saved', () => {
  const props = { allowMultiple: true, initial: [2], requireSelection: true } as const;
  const { rerender } = renderInModule(<Days {...props} />);
  open();
  press('Monday', 'checkbox');
  // The same value in a new list isn't a new value.
  rerender(<Days {...props} items={[...items]} />);
  press('Tuesday', 'checkbox');
  expect(screen.getByRole('checkbox', { name: 'Monday' })).toBeDisabled();
  expect(onChange).not.toHaveBeenCalled();
  fireEvent(screen.getByLabelText('Day', { exact: true }), 'requestClose');
  expect(onChange.mock.calls).toEqual([[[1]]]);
  expect(isOpen()).toBe(false);
  open();
  expect(screen.getByRole('checkbox', { name: 'Monday' })).toBeChecked();
  expect(screen.getByRole('checkbox', { name: 'Tuesday' })).not.toBeChecked();
});

test('a read-only field does not open', () => {
  renderInModule(<Days editable={false} initial={1} variant="box" />);
  open();
  expect(isOpen()).toBe(false);
});

test('the campus can be chosen if there are several', async () => {
  const campus = (id: number, name: string) => ({ id, name });
  const answer = (count: number) => () => ({
    data: [campus(4, 'Halifax'), campus(5, 'Dartmouth')].slice(0, count),
  });
  const { unmount } = renderInModule(<CampusPickerPill campusId={4} onChange={onChange} />, {
    answer: answer(1),
  });
  await act(async () => {});
  expect(screen.queryByText('Halifax')).toBeNull();
  unmount();

  renderInModule(<CampusPickerPill campusId={4} onChange={onChange} />, { answer: answer(2) });
  await act(async () => {});
  fireEvent.press(screen.getByText('Halifax'));
  press('Dartmouth');
  expect(onChange).toHaveBeenCalledWith(5);
});
