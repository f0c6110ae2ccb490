// Builds the platform-specific text style for a font weight and the church's custom font.
import type { TextStyle } from 'react-native';
import { getSetting, type Settings } from '@/app/design/church/settings';
import { DeviceUtil } from '@/platform/device';
import type { FontWeight } from './fonts';

/** Android has a file for each weight of a custom font, named by its suffix. */
const androidFontStyles: Record<string, string> = {
  normal: '-Regular',
  bold: '-Bold',
  100: '-Thin',
  200: '-ExtraLight',
  300: '-Light',
  400: '-Regular',
  500: '-Medium',
  700: '-SemiBold',
};

/**
 * For Android's own font, most numeric weights are families of their own. 100 and 200 share the
 * thinnest one.
 */
const androidSystemStyles: Record<string, TextStyle> = {
  normal: { fontWeight: 'normal' },
  bold: { fontWeight: 'bold' },
  700: { fontFamily: 'sans-serif', fontWeight: 'bold' },
  500: { fontFamily: 'sans-serif-medium' },
  400: { fontFamily: 'sans-serif' },
  300: { fontFamily: 'sans-serif-light' },
  200: { fontFamily: 'sans-serif-thin' },
  100: { fontFamily: 'sans-serif-thin' },
};

/**
 * Throws for a weight without an entry, such as 600, so that a wrong weight is noticed at once and
 * not drawn in some other font.
 */
function styleOf<Style>(styles: Record<string, Style>, weight: string): Style {
  const style = styles[weight];
  if (style === undefined) throw new Error(`FontWeight: ${weight} is not supported`);
  return style;
}

/**
 * On Android a custom font takes its weight from the family name alone: `F` with 700 gives
 * `F-SemiBold`, without a `fontWeight`. Elsewhere family and weight stay separate.
 */
export function getFontStyleForWeight(
  weight?: FontWeight,
  family?: string,
  os: 'android' | 'ios' = DeviceUtil.os,
): TextStyle {
  if (os !== 'android') {
    // Missing values add no key at all, so spreading the result over another style doesn't erase
    // that style's font.
    return { ...(family && { fontFamily: family }), ...(weight && { fontWeight: weight }) };
  }
  // A custom family always needs a suffix here, so no weight means `-Regular`.
  if (family) return { fontFamily: family + styleOf(androidFontStyles, weight ?? 'normal') };
  return weight ? styleOf(androidSystemStyles, weight) : {};
}

/**
 * An empty setting counts as no custom font, hence `||` and not `??`.
 */
const customFamily = (settings: Settings) => getSetting<string>(settings, 'ui.font') || undefined;

export function getCustomFontStyle(settings: Settings): TextStyle {
  const fontFamily = customFamily(settings);
  return fontFamily ? { fontFamily } : {};
}

export const getCustomFontStyleForWeight = (settings: Settings, weight?: FontWeight): TextStyle =>
  getFontStyleForWeight(weight, customFamily(settings));
