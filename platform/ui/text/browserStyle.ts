// Converts a React Native text style for the web: platform font families, and sizes that follow the font
// scale.
import type { TextStyle } from 'react-native';

export interface Growth {
  allowFontScaling?: boolean;
  maxFontSizeMultiplier?: number | null;
}

/** The custom property that holds the phone's text size, so that a change of it re-renders nothing. */
export const textSizeProperty = '--text-size';

/** What a text gets that names no size. */
const ordinarySize = 14;

/** Android knows weights of its own typeface as families. */
const androidWeights: Record<string, TextStyle['fontWeight']> = {
  'sans-serif': undefined,
  'sans-serif-thin': '100',
  'sans-serif-light': '300',
  'sans-serif-medium': '500',
  'sans-serif-black': '900',
  'sans-serif-condensed': undefined,
};

const genericFamilies = ['serif', 'monospace', 'cursive'];

const grown = (size: number, { allowFontScaling = true, maxFontSizeMultiplier }: Growth) => {
  if (!allowFontScaling) return size;
  const factor = `var(${textSizeProperty}, 1)`;
  // React Native's types allow only numbers; react-native-web takes any length.
  return `calc(${size}px * ${maxFontSizeMultiplier ? `min(${factor}, ${maxFontSizeMultiplier})` : factor})` as unknown as number;
};

function typeface(
  family: string | undefined,
  weight: TextStyle['fontWeight'],
  bundledFonts: string,
): TextStyle {
  if (!family || family === 'System') return { fontFamily: bundledFonts };
  if (family in androidWeights) {
    const fontWeight = weight ?? androidWeights[family];
    return { fontFamily: bundledFonts, ...(fontWeight && { fontWeight }) };
  }
  const name = genericFamilies.includes(family) ? family : JSON.stringify(family);
  return { fontFamily: `${name}, ${bundledFonts}` };
}

/** What to lay over a text's own style. A text inside another one takes from it what it doesn't name. */
export function browserStyle(
  { fontFamily, fontWeight, fontSize, lineHeight }: TextStyle,
  growth: Growth,
  bundledFonts: string,
  isInText = false,
): TextStyle {
  const size = fontSize ?? (isInText ? undefined : ordinarySize);
  return {
    ...((fontFamily || !isInText) && typeface(fontFamily, fontWeight, bundledFonts)),
    ...(size !== undefined && { fontSize: grown(size, growth) }),
    ...(lineHeight !== undefined && { lineHeight: grown(lineHeight, growth) }),
  };
}
