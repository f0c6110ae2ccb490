import { fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { defaultTheme, ThemeContext } from '@/hmt/core/host/theme';
import { renderInModule } from '@/hmt/kit/renderInModule.fake';
import { type InputVariant, useInputWrapperStyle } from './inputVariants';
import { TextField } from './TextField';
import { createTextInputRef, type TextInputHandle } from './textInputRef';

/** The phone has no bar above its keyboard. */
jest.mock('@/platform/ui/keyboardAccessory', () =>
  jest.requireActual('@/platform/ui/keyboardAccessory/index.web'),
);

const input = () => screen.getByTestId('field');
const inputStyle = () => StyleSheet.flatten(input().props.style);

test.each([
  ['number-pad', '12 people', 12],
  ['number-pad', '۱۲', 12],
  ['decimal-pad', '3.7', 3],
  ['numeric', 'none', ''],
  ['default', '12 people', '12 people'],
] as const)('with the keyboard "%s" the text "%s" is %p', (keyboardType, text, expected) => {
  const onChangeText = jest.fn();
  const props = { keyboardType, onChangeText } as { keyboardType?: 'default' };
  const { rerender } = renderInModule(<TextField {...props} testID="field" />);
  fireEvent.changeText(input(), text);
  expect(onChangeText).toHaveBeenCalledWith(expected);
  rerender(<TextField {...props} editable={false} testID="field" />);
  expect(input().props.onChangeText).toBeUndefined();
});

test('a submit is reported and then moves the focus to the next field, if it is still there', () => {
  const calls: unknown[] = [];
  const next = createTextInputRef();
  const field = (
    <TextField
      nextField={next}
      onSubmitEditing={text => calls.push(text)}
      returnKeyType="go"
      testID="field"
    />
  );
  const { rerender } = renderInModule(
    <>
      {field}
      <TextField inputRef={next} testID="next" />
    </>,
  );
  expect(input().props.returnKeyType).toBe('next');
  const handle = next.current!;
  next.current = { ...handle, focus: () => calls.push('focus') } as TextInputHandle;
  fireEvent(input(), 'submitEditing', { nativeEvent: { text: 'Ruth' } });
  expect(calls).toEqual(['Ruth', 'focus']);

  rerender(field);
  fireEvent(input(), 'submitEditing', { nativeEvent: { text: 'Ivy' } });
  expect(() => handle.focus()).not.toThrow();
  expect(calls).toEqual(['Ruth', 'focus', 'Ivy']);
});

test('the count below a field stays without the keyboard bar, but not between joined fields', () => {
  const limited = { hideCloseButton: true, maxLength: 40, value: 'Ruth' };
  const { rerender } = renderInModule(<TextField {...limited} />);
  expect(screen.getByText('4/40')).toBeTruthy();
  rerender(<TextField {...limited} subtext={null} />);
  expect(screen.queryByText('4/40')).toBeNull();
});

test('a multi-line field grows with its content up to its limit', () => {
  const onHeightChange = jest.fn();
  renderInModule(<TextField multiline onHeightChange={onHeightChange} testID="field" />);
  const grow = (height: number) =>
    fireEvent(input(), 'contentSizeChange', { nativeEvent: { contentSize: { height, width: 300 } } });
  grow(18);
  expect(inputStyle()).toMatchObject({ paddingVertical: 16, minHeight: 18, maxHeight: 160 });
  grow(400);
  expect(inputStyle()).toMatchObject({ paddingVertical: 0, marginVertical: 12 });
  grow(18);
  expect(inputStyle()).toMatchObject({ paddingVertical: 16 });
  expect(onHeightChange.mock.calls).toEqual([[18], [160], [18]]);
});

test.each<[InputVariant, object, Color]>([
  ['box', {}, Color.inputBorderColor],
  ['box', { isFocused: true, hasError: true }, Color.primary],
  ['default', { hasError: true }, Color.errorText],
  ['flat', { hasError: true, editable: false }, Color.inputBorderColor],
  ['borderBottom', { isFocused: true, hasError: true }, Color.inputBorderColor],
])('the border of "%s" with %j has the color %s', (variant, state, color) => {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ThemeContext value={defaultTheme}>{children}</ThemeContext>
  );
  const { result } = renderHook(() => useInputWrapperStyle({ variant, ...state }), { wrapper });
  expect(result.current.borderColor).toBe(defaultTheme.colors[color]);
});
