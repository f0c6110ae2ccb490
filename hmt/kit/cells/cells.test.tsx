import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { InputLabelRow } from '@/hmt/kit/inputs/InputLabelRow';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { renderInModule } from '@/hmt/kit/renderInModule';
import { Cell } from './Cell';
import { Checkbox } from './Checkbox';

const parts = ['LeftIcon', 'Supertext', 'Text', 'Subtext', 'RightContent', 'RightIcon'];
const left = <KitText testID="cellLeft">left</KitText>;

test.each<[string, ComponentProps<typeof Cell>, string[], object]>([
  ['only a text', { text: 'Ivy' }, ['Text'], { paddingVertical: 16 }],
  ['a fixed height', { text: 'Ivy', size: 'md' }, ['Text'], { height: 56, paddingVertical: 0 }],
  ['an icon beside other content', { leftIcon: 'Add', leftContent: left }, ['LeftIcon'], {}],
  [
    'a chevron beside an icon',
    { rightIcon: 'Add', showRightChevron: true },
    ['RightContent', 'RightIcon'],
    {},
  ],
  ['no lines', { text: 'Ivy', subtext: ['', null] }, ['Text'], {}],
  ['several lines', { subtext: ['Monday', '', '7 PM'], elevation: 0 }, ['Subtext'], { opacity: 1 }],
])('a cell with %s', (_, props, shown, style) => {
  renderInModule(<Cell testID="cell" {...props} />);
  expect(parts.filter(part => screen.queryByTestId(`cell${part}`))).toEqual(shown);
  expect(StyleSheet.flatten(screen.getByTestId('cell').props.style)).toMatchObject(style);
  expect(screen.queryByTestId('cellLeft')).toBeNull();
});

test.each<[string, ComponentProps<typeof Cell>, (number | undefined)[]]>([
  ['a fixed size', { size: 'md' }, [1, 1]],
  ['a height', { height: 80, subtext: ['Monday', null, '7 PM'] }, [1, 2]],
  ['the height of its content', {}, [undefined, undefined]],
])('long texts stay inside a cell with %s', (_, props, lines) => {
  renderInModule(<Cell subtext="Choir" testID="cell" text={'Ivy '.repeat(200)} {...props} />);
  expect(['Text', 'Subtext'].map(part => screen.getByTestId(`cell${part}`).props.numberOfLines)).toEqual(
    lines,
  );
});

test('a row with a label grows with its value', () => {
  const value = 'At the long table in the harbour hall '.repeat(5);
  renderInModule(<InputLabelRow leftText="Place" rightText={value} testID="row" />);
  expect(screen.getByText(value).props.numberOfLines).toBeUndefined();
  const { height, minHeight } = StyleSheet.flatten(screen.getByTestId('row').props.style);
  expect([height, minHeight]).toEqual([undefined, 48]);
});

test('a checkbox gives its new value, and nothing while it is pending', () => {
  const onPress = jest.fn();
  const { rerender } = renderInModule(<Checkbox label="Reminder" onPress={onPress} selected />);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Reminder', checked: true }));
  rerender(<Checkbox label="Reminder" onPress={onPress} pending selected={false} />);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Reminder' }));
  expect(onPress.mock.calls).toEqual([[false]]);
  expect(screen.getByLabelText('Loading')).toBeTruthy();
});
