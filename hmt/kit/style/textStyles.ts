// The kit's typography.
import type { TextStyle } from 'react-native';

/**
 * Each entry is a piece of style rather than a bare value, so it can be spread straight into a
 * text style.
 */
export const fontWeights = {
  light: { fontWeight: '300' },
  regular: { fontWeight: '400' },
  medium: { fontWeight: '500' },
  bold: { fontWeight: '700' },
} as const satisfies Record<string, TextStyle>;

export type FontWeight = keyof typeof fontWeights;

/**
 * `textType(16, 24)` gives size 16, line height 24 and weight '400'.
 */
const textType = (fontSize: number, lineHeight: number, weight: FontWeight = 'regular'): TextStyle => ({
  fontSize,
  lineHeight,
  ...fontWeights[weight],
});

/**
 * `satisfies` checks the entries but keeps their names, so `TextType` is a union of exactly these
 * keys.
 */
export const textStyles = {
  body: textType(16, 24),
  text1: textType(32, 40, 'bold'),
  text2: textType(26, 32, 'bold'),
  text3: textType(22, 28, 'bold'),
  text5: textType(20, 26, 'medium'),
  text6: textType(18, 24, 'medium'),
  text7: textType(16, 22),
  text8: textType(15, 22),
  text85: textType(15, 20),
  text9: textType(14, 20),
  text10: textType(13, 18),
  text12: textType(11, 14),
  alt1: textType(14, 20, 'bold'),
  alt2: textType(12, 16, 'bold'),
} satisfies Record<string, TextStyle>;

export type TextType = keyof typeof textStyles;
