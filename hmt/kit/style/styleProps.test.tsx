/*
 * Checks what style props become on a rendered `Box` and `KitText`. Each case renders the
 * component inside a theme context, flattens the style it ended up with and compares that with the
 * expected entries. The match is partial, so a style may hold more than a case names.
 */
import { render, screen } from '@testing-library/react-native';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { defaultDarkTheme, defaultTheme, type ModuleTheme, ThemeContext } from '@/hmt/core/host/theme';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { textStyles } from './textStyles';

/**
 * The flag and the colors change together, because a border first picks its color key by
 * `isDarkMode` and then looks it up in `colors`.
 */
const darkTheme: ModuleTheme = { ...defaultTheme, isDarkMode: true, colors: defaultDarkTheme };

const renderIn = (theme: ModuleTheme, view: ReactNode) =>
  render(<ThemeContext value={theme}>{view}</ThemeContext>);

/**
 * The view's style can be a list, with the computed sheet first and the caller's own `style` after
 * it. Flattening merges them so that the later one wins, which the 'plum' case relies on.
 */
function styleOf(props: ComponentProps<typeof Box>, theme = defaultTheme) {
  renderIn(theme, <Box {...props} testID="box" />);
  return StyleSheet.flatten(screen.getByTestId('box').props.style);
}

const line = (top: number, right: number, bottom: number, left: number) => ({
  borderTopWidth: top,
  borderRightWidth: right,
  borderBottomWidth: bottom,
  borderLeftWidth: left,
});
const { separator } = defaultTheme.colors;

// The theme's gutters show in the numbers: 'collapseScreen' is -8, so the screen gutter is 8, and
// 'collapseFull' is -(8 + 24) = -32. The unknown 'roomy' falls back to 16, the same as `true`,
// while a 0 stays 0.
test.each<[ComponentProps<typeof Box>, object]>([
  [
    { paddingHorizontal: true, margin: 'sm' },
    { paddingHorizontal: 16, margin: 8 },
  ],
  [
    { marginTop: 'roomy' as 'sm', paddingTop: 0 },
    { marginTop: 16, paddingTop: 0 },
  ],
  [
    { margin: 'collapseFull', padding: 'collapseScreen' },
    { margin: -32, padding: -8 },
  ],
  [{ flex: true }, { flex: 1 }],
  [{ flex: false, width: 20 }, { width: 20 }],
  [{ flex: 2 }, { flex: 2 }],
  [{ circularDiameter: 40 }, { width: 40, height: 40, borderRadius: 20 }],
  [
    { circularDiameter: 40, fullWidth: true },
    { width: '100%', height: 40, borderRadius: 20 },
  ],
  [{ border: true }, { ...line(1, 1, 1, 1), borderRadius: 4, borderColor: separator }],
  [
    { border: true, borderRadius: false },
    { ...line(1, 1, 1, 1), borderRadius: 0 },
  ],
  [{ borderBottom: true }, { ...line(0, 0, 1, 0), borderRadius: 0 }],
  [
    { borderVertical: true, borderColor: '#123456' },
    { ...line(1, 0, 1, 0), borderColor: '#123456' },
  ],
  [{ borderWidth: 3 }, line(3, 3, 3, 3)],
  [{ backgroundColor: Color.cardBackground }, { backgroundColor: defaultTheme.colors.cardBackground }],
  [{ backgroundColor: 'tomato', style: { backgroundColor: 'plum' } }, { backgroundColor: 'plum' }],
])('%j becomes %j', (props, style) => expect(styleOf(props)).toMatchObject(style));

test('style props follow the theme, and never reach the view', () => {
  const style = styleOf({ border: true, center: true, elevation: 1 }, darkTheme);
  expect(style).toMatchObject({ borderColor: darkTheme.colors.blueGreyDark255 });
  expect(Object.keys(screen.getByTestId('box').props)).not.toContain('center');
});

// An undefined `color` has to count as absent, or it would hide the default text color. An unknown
// weight leaves the one that belongs to the text type.
test.each<[ComponentProps<typeof KitText>, object]>([
  [{}, { ...textStyles.body, color: defaultTheme.colors.primaryText }],
  [
    { color: undefined, type: 'text7' },
    { ...textStyles.text7, color: defaultTheme.colors.primaryText },
  ],
  [
    { type: 'text9', fontWeight: 'bold', fontSize: 30 },
    { fontWeight: '700', fontSize: 30 },
  ],
  [{ type: 'text6', fontWeight: 'huge' as 'bold' }, { fontWeight: textStyles.text6.fontWeight }],
])('a text with %j has %j', (props, style) => {
  renderIn(defaultTheme, <KitText {...props}>Text</KitText>);
  const text = screen.getByText('Text');
  expect(StyleSheet.flatten(text.props.style)).toMatchObject(style);
  expect(text.props.allowFontScaling).toBe(false);
});
