/*
 * Pins the results of the color functions to exact values, so that a change in rounding,
 * thresholds or the handling of odd input shows up. The tables cover shading, transparency and
 * blending, the single tests gradients, illustrations, similarity and readable colors. The
 * functions are pure, so the tests share no state and can run in any order.
 */
import {
  areColorsSimilar,
  blendColor,
  colorWithAlpha,
  getColorForGradient,
  getColorForIllustration,
  getReadableForegroundColor,
  getRGBFromHex,
  isColorGreyScale,
  shadeColor,
} from './colorMath';
import { Colors } from './colors';

test('the palette has 64 colours', () => {
  expect(Object.keys(Colors)).toHaveLength(64);
});

// Channels are cut off, not rounded: 17 * 88 / 100 is 14.96 and becomes 14, or `0e`. At the top
// they stop at 255.
test.each([
  ['#1173BC', -12, '#0e65a5'],
  ['#E6E6E6', -12, '#cacaca'],
  ['#80808A', 10, '#8c8c97'],
  ['#FFFFFF', 20, '#ffffff'],
  ['#FFF', 20, '#FFF'],
  [undefined, 20, undefined],
])('%s shaded by %s is %s', (color, percent, shaded) => {
  expect(shadeColor(color, percent)).toBe(shaded);
});

test.each([
  ['#1173BC', 'rgba(17, 115, 188, 0.5)'],
  ['#FFF', '#FFF'],
  [undefined, undefined],
])('%s at half strength is %s', (color, result) => {
  expect(colorWithAlpha(color, 0.5)).toBe(result);
});

// The luma of `#3F3F3F` is 63, under the limit of 65, so it is the dark end. `#4D4D4D` has 77 and
// is the light end.
test('a gradient keeps the colour at its own end', () => {
  expect(getColorForGradient('#3F3F3F').darken).toBe('#3F3F3F');
  expect(getColorForGradient('#4D4D4D')).toEqual({ lighten: '#4D4D4D', darken: '#272727' });
  expect(getColorForGradient('#1173BC').lighten).toBe('#1173BC');
});

test('an illustration in grey stays grey', () => {
  expect(getColorForIllustration('#808080')).toEqual({ lighten: '#bfbfbf', darken: '#262626' });
});

// The distances are about 10 and 17 percent, on either side of the limit of 15.
test('two reds are similar or not by their distance', () => {
  expect(areColorsSimilar('#E51B00', '#BA1309')).toBe(true);
  expect(areColorsSimilar('#E51B00', '#F6473C')).toBe(false);
});

test('channels are fractions', () => {
  expect(getRGBFromHex('#1173BC')).toEqual({ r: 17 / 255, g: 115 / 255, b: 188 / 255 });
});

// Half of 255 is 127.5, which rounds up to `80`. Two fully transparent colors have a total alpha
// of 0, by which `blendColor` must not divide.
test.each([
  ['#ffffff', 'rgba(0,0,0,0.5)', '#808080ff'],
  ['rgba(0,0,0,0)', 'rgba(0,0,0,0)', '#00000000'],
])('over %s, %s gives %s', (bottom, top, result) => {
  expect(blendColor(bottom, top)).toBe(result);
});

const onDark = (lightForegroundColor: string) =>
  getReadableForegroundColor({
    lightForegroundColor,
    darkBackgroundColor: '#1C1C1E',
    greyscaleFallbackColor: '#D1D1D6',
  });

// Gray gives way to the fallback even where it could be read.
test('a colour turns lighter only as far as it must to be read on dark', () => {
  expect(onDark('#999999')).toBe('#D1D1D6');
  expect(onDark('#FFAA00')).toBe('#FFAA00');
  expect(onDark('#2A0A6B')).toMatch(/^#[0-9a-f]{6}$/);
  expect(isColorGreyScale(onDark('#2A0A6B'))).toBe(false);
});
