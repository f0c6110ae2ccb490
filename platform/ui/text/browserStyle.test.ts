import type { TextStyle } from 'react-native';
import { browserStyle, type Growth } from './browserStyle';

const shipped = 'Roboto, sans-serif';

const translate = (style: TextStyle, growth: Growth = {}, isInText = false) =>
  browserStyle(style, growth, shipped, isInText);

test.each<[what: string, style: TextStyle, translated: TextStyle]>([
  ['no family', {}, { fontFamily: shipped }],
  ['the phone’s own', { fontFamily: 'System' }, { fontFamily: shipped }],
  [
    'a weight of Android’s own',
    { fontFamily: 'sans-serif-medium' },
    { fontFamily: shipped, fontWeight: '500' },
  ],
  [
    'the same, made bold',
    { fontFamily: 'sans-serif-light', fontWeight: 'bold' },
    { fontFamily: shipped, fontWeight: 'bold' },
  ],
  ['a church’s font', { fontFamily: 'Source Sans 3' }, { fontFamily: `"Source Sans 3", ${shipped}` }],
  ['a kind of font', { fontFamily: 'monospace' }, { fontFamily: `monospace, ${shipped}` }],
])('%s becomes a family that ends with the shipped face', (_, style, translated) => {
  expect(translate(style)).toMatchObject(translated);
});

test.each<[what: string, growth: Growth, size: unknown, lineHeight: unknown]>([
  ['grow', {}, 'calc(16px * var(--text-size, 1))', 'calc(20px * var(--text-size, 1))'],
  [
    'grow up to a limit',
    { maxFontSizeMultiplier: 1.3 },
    'calc(16px * min(var(--text-size, 1), 1.3))',
    'calc(20px * min(var(--text-size, 1), 1.3))',
  ],
  ['stay as they are', { allowFontScaling: false }, 16, 20],
])('letters and lines %s', (_, growth, fontSize, lineHeight) => {
  expect(translate({ fontSize: 16, lineHeight: 20 }, growth)).toMatchObject({ fontSize, lineHeight });
});

test('a text inside another one takes from it what it does not name', () => {
  expect(translate({}, {}, true)).toEqual({});
  expect(translate({ fontWeight: 'bold' }, {}, true)).toEqual({});
});
