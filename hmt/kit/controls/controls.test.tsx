/*
 * Checks the controls through what a user sees and presses: roles, names, texts and reported
 * values. The switch and the segments get fixed props and a mock, so a press changes nothing on
 * the screen, while the stepper sits in a small holder that feeds its value back. The steps within
 * a test build on each other, above all in the stepper's, where each typed text or press starts
 * from the value left before it.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { renderInModule } from '@/hmt/kit/renderInModule.fake';
import { IconTile } from './IconTile';
import { QuantityStepper } from './QuantityStepper';
import { SegmentedControl } from './SegmentedControl';
import { SwitchCell } from './SwitchCell';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a switch reports the opposite of what it shows, and is replaced by a spinner while it is pending', () => {
  const onChange = jest.fn();
  // `on` stays true unless a call overrides it, because the mock doesn't change it. Each call
  // builds the props anew, so nothing of an earlier `rerender` carries over.
  const cell = (props = {}) => <SwitchCell on onChange={onChange} text="Public" {...props} />;
  const { rerender } = renderInModule(cell());
  const control = () => screen.queryByRole('switch', { name: 'Public' });
  expect(control()).toBeChecked();
  fireEvent.press(control()!);
  expect(onChange.mock.calls).toEqual([[false]]);
  rerender(cell({ disabled: true, on: false }));
  expect(control()).not.toBeChecked();
  expect(control()).toBeDisabled();
  rerender(cell({ pending: true }));
  expect(control()).toBeNull();
  expect(screen.getByLabelText('Loading')).toBeTruthy();
});

test('a segmented control reports presses, but none on the selected segment', () => {
  const onPress = jest.fn();
  const segments = [
    { text: 'Going', value: 1, color: 'green' },
    { text: 'Maybe', value: 2, color: 'yellow' },
  ] as const;
  renderInModule(<SegmentedControl onPress={onPress} segments={segments} selectedValue={2} />);
  // The segments show their texts in capitals. Both are pressed, but 2 is the selected value, so
  // only the 1 of "Going" is reported.
  for (const { text } of segments) fireEvent.press(screen.getByText(text.toUpperCase()));
  expect(onPress.mock.calls).toEqual([[1]]);
});

/**
 * Keeps the value as a screen would. Without it the stepper would go on showing 1 after each
 * press.
 */
function Guests(props: Partial<ComponentProps<typeof QuantityStepper>>) {
  const [value, setValue] = useState(1);
  return <QuantityStepper onValueChange={setValue} text="Guest" value={value} {...props} />;
}

test('a quantity stays within its limits, and shows its unit while it is not being typed', () => {
  renderInModule(<Guests max={9} min={1} />);
  const input = screen.getByTestId('quantityInput');
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  const more = 'Increase Guest';
  const less = 'Decrease Guest';
  expect(input.props.value).toBe('1 Guest');
  expect(screen.getByRole('button', { name: less })).toBeDisabled();
  press(more);
  expect(input.props.value).toBe('2 Guests');

  fireEvent(input, 'focus');
  expect(input.props.value).toBe('2');
  // Pairs of typed text and what the input then shows. 12 is cut to the maximum of 9, "4x" keeps
  // its digit, and a text without digits falls back to the minimum of 1. The pair with 10 has to
  // come last: it leaves the value at 9, which the disabled button and the three presses below
  // rely on.
  for (const [text, value] of [
    ['12', '9'],
    ['4x', '4'],
    ['x', '1'],
    ['', '1'],
    ['10', '9'],
  ]) {
    fireEvent.changeText(input, text);
    expect(input.props.value).toBe(value);
  }
  expect(screen.getByRole('button', { name: more })).toBeDisabled();
  // However quick the presses are.
  for (let count = 0; count < 3; count++) press(less);
  // Three presses without a pause lead from 9 to 6, so none of them may start from an outdated
  // value. The blur brings the unit back.
  fireEvent(input, 'blur');
  expect(input.props.value).toBe('6 Guests');
});

test.each([
  [0, undefined, null],
  [9, undefined, '9'],
  [10, undefined, '9+'],
  [10, 99, '10'],
])(
  'a tile with a count of %d and a ceiling of %p has the badge %p',
  (badgeCount, badgeCountCeiling, text) => {
    const counts = { badgeCount, badgeCountCeiling };
    renderInModule(<IconTile {...counts} iconName="Edit" label="Notes" onPress={() => {}} testID="tile" />);
    // A tile without a badge gives undefined here, which `toBe` would tell apart from the null in
    // the table.
    expect(screen.queryByTestId('tileBadgeCount')?.props.children ?? null).toBe(text);
  },
);
