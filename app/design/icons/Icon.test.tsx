import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { type LazyValue, lazyValue } from '@/app/core/lazy/lazyValue';
import { fakeNetwork } from '@/platform/network/index.fake';
import type { DrawingProps } from '@/platform/ui/drawing/types';
import { fakeFonts } from '@/platform/ui/fonts/index.fake';
import { AssetFontIcon, AssetIcon } from './AssetIcon';
import { FontIcon } from './FontIcon';
import { findCharacter, findKey } from './glyphs';
import { OutlineIcon } from './Icon';
import { LazySvgIcon } from './LazySvgIcon';
import { outlineIn } from './outlines';
import { SvgIcon } from './SvgIcon';
import { svgIcons } from './svgIcons';
import checkPiece from './tables/pieces/outlines-E2F.json';
import youtubePiece from './tables/pieces/outlines-E67.json';
import uiOutlines from './tables/ui-icons.json';

const rendered = () => screen.UNSAFE_getByType('Drawing' as never).props as DrawingProps;
const shape = () => rendered().shapes[0] as { d: string; fill: string };
const empty = 'M0 0v0v0v0z';
const outline = (name: string) =>
  outlineIn({ ...checkPiece['streamline-outline'], ...youtubePiece['streamline-outline'] }, findKey(name));
const filled = (name: string) => outlineIn(checkPiece['streamline-filled'], findKey(name));

/** Renders, and waits until what icons need has loaded. */
const show = async (icon: React.ReactElement) => {
  render(icon);
  await act(async () => {});
};

test.each([
  ['check-2.svg', {}, outline('check-2'), 512],
  ['check-2', { filled: true }, filled('check-2'), 512],
  ['ui-add', { iconType: 'ui', filled: true }, uiOutlines['0061'], 1024],
  ['custom-youtube.png', {}, outline('custom-youtube'), 512],
  ['custom-youtube', {}, empty, 512],
  ['ui-add', {}, empty, 512],
  ['custom-tovik', {}, empty, 512],
  ['.png', {}, empty, 512],
  ['constructor', {}, empty, 512],
  ['__proto__', { iconType: 'ui' }, empty, 1024],
])('the outline of %s with %j', async (name, props, path, square) => {
  await show(<OutlineIcon name={name} {...props} />);
  expect(rendered()).toMatchObject({ width: 24, height: 24, viewBox: `0 0 ${square} ${square}` });
  expect(shape().d).toBe(path);
});

test('the colour goes to the path, everything else to the box around it', () => {
  render(<OutlineIcon name="ui-tick" iconType="ui" size={0} style={[{ color: 'red' }, { marginLeft: 4 }]} />);
  expect(shape().fill).toBe('red');
  expect(rendered()).toMatchObject({ width: 0, style: { marginLeft: 4 } });
  screen.rerender(<OutlineIcon name="ui-tick" iconType="ui" />);
  expect(shape().fill).toBe('#000000');
});

describe('as a letter of its font', () => {
  const letter = () => screen.UNSAFE_getByProps({ allowFontScaling: false }).props;

  test('it is written only once the font is there, and no screen reader finds it', async () => {
    fakeFonts.failure = new Error('gone');
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    await show(<FontIcon name="ui-add" iconType="ui" size={20} />);
    expect(letter().children).toBeUndefined();
    expect(StyleSheet.flatten(letter().style)).toMatchObject({ width: 20, height: 20 });
    warn.mockRestore();

    fakeFonts.reset();
    await act(async () => {
      fakeNetwork.connect(false);
      fakeNetwork.connect(true);
    });
    expect(letter().children).toBe('a');
    expect(screen.queryByText('a')).toBeNull();
    expect(screen.queryByText('a', { includeHiddenElements: true })).not.toBeNull();
  });

  test.each([
    [<FontIcon key="" name="check-2.svg" size={0} />, findCharacter('check-2'), 'streamline-outline', 24],
    [<FontIcon key="" name="custom-youtube" />, undefined, 'streamline-outline', 24],
    [<AssetFontIcon key="" name="settings" />, '\uE007', 'asset-android', 44],
    [<AssetFontIcon key="" name="search.svg" size={48} />, undefined, 'asset-android', 48],
  ])('%#', async (icon, character, fontFamily, fontSize) => {
    await show(icon);
    expect(letter().children).toBe(character);
    expect(StyleSheet.flatten(letter().style)).toMatchObject({ fontFamily, fontSize });
  });
});

test.each([
  ['settings', true],
  ['row-indicator', false],
  ['search.svg', false],
])('on Android the asset icon %s has an outline: %s', (name, hasOutline) => {
  render(<AssetIcon name={name} />);
  expect(rendered()).toMatchObject({ width: 44, viewBox: '0 0 512 512' });
  expect(shape().d !== empty).toBe(hasOutline);
});

test.each([
  [{ name: 'Play' }, { width: '24', height: '24', viewBox: '0 0 24 24' }],
  [{ name: 'Play', viewBox: '0 0 23 23' }, { viewBox: '0 0 23 23' }],
  [{ name: 'AlertCircle', defaultViewBox: '0 0 26 26' }, { viewBox: '0 0 26 26' }],
  [{ name: 'Camera', defaultViewBox: '0 0 26 26' }, { viewBox: '0 0 22 16' }],
  [
    { name: 'Speed1.5x', width: 44, height: 32 },
    { width: 44, height: 32 },
  ],
])('%j is rendered with %j', (props, canvas) => {
  render(<SvgIcon {...props} />);
  expect(rendered()).toMatchObject(canvas);
});

test('the fill takes the place of the one that an icon names at its top', () => {
  expect(svgIcons.NoSignal.svg.fill).toBe('none');
  render(<SvgIcon name="NoSignal" fill="grey" />);
  expect(shape().fill).toBe('grey');
});

test.each(['cross', 'constructor', '__proto__'])('no vector icon is named %s', name => {
  render(<SvgIcon name={name} />);
  expect(screen.toJSON()).toBeNull();
});

test('a start-up icon renders at once, and any other once the table is loaded', async () => {
  render(<LazySvgIcon name="AlertTriangle" />);
  expect(rendered().shapes).toMatchObject([{ ...svgIcons.AlertTriangle.svg, fill: '#000000' }]);
  await show(<LazySvgIcon name="Camera" />);
  expect(rendered().viewBox).toBe('0 0 22 16');
});

const Reader = ({ late }: { late: LazyValue<string> }) => late.useValue() ?? null;

test('what could not be loaded is tried again when the next icon asks', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const fetch = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue('here');
  const late = lazyValue<string>(fetch);
  await show(<Reader late={late} />);
  expect(screen.toJSON()).toBeNull();
  await show(<Reader late={late} />);
  expect(screen.toJSON()).toBe('here');
  expect(fetch).toHaveBeenCalledTimes(2);
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});
