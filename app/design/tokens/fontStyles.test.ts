/*
 * Checks the style for each mix of platform, weight and family. The platform is passed in, so the
 * results don't depend on the device that the tests run as.
 */
import { getFontStyleForWeight } from './fontStyles';

test.each([
  ['android', '700', 'F', { fontFamily: 'F-SemiBold' }],
  ['android', 'bold', 'F', { fontFamily: 'F-Bold' }],
  ['android', undefined, 'F', { fontFamily: 'F-Regular' }],
  ['android', '700', undefined, { fontFamily: 'sans-serif', fontWeight: 'bold' }],
  ['android', '500', undefined, { fontFamily: 'sans-serif-medium' }],
  ['android', undefined, undefined, {}],
  ['ios', '700', 'F', { fontFamily: 'F', fontWeight: '700' }],
  ['ios', undefined, 'F', { fontFamily: 'F' }],
  ['ios', '600', undefined, { fontWeight: '600' }],
] as const)('%s, weight %s, family %s', (os, weight, family, style) => {
  expect(getFontStyleForWeight(weight, family, os)).toEqual(style);
});

// Neither Android table has an entry for 600, and a missing entry throws instead of falling back
// to another weight.
test('Android has no font for iOS weights', () => {
  expect(() => getFontStyleForWeight('600', undefined, 'android')).toThrow(
    'FontWeight: 600 is not supported',
  );
});
