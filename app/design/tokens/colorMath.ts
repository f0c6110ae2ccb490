// Color math: tints for illustrations, shades for bars, and readable colors for dark mode. Uses the color
// library's small build, so contrast and distance are implemented here.
import chroma from 'chroma-js/light';
import { processColor } from 'react-native';
import { Colors } from './colors';

/**
 * A typed color as hex, or undefined if it is none. React Native ignores "1173BC", and the functions below can't
 * handle "#F00" or "navy".
 */
export function readColor(typed: string): string | undefined {
  const text = typed.trim();
  if (/^#[0-9a-f]{6}$/i.test(text)) return text;
  if (chroma.valid(text)) return chroma(text).hex();
  const named = processColor(text.toLowerCase());
  if (typeof named !== 'number') return undefined;
  const [alpha, red, green, blue] = [24, 16, 8, 0].map(bits => (named >>> bits) & 255);
  return chroma(red!, green!, blue!)
    .alpha(alpha! / 255)
    .hex();
}

export function getRGBFromHex(color: string) {
  const [r, g, b] = chroma(color).rgb();
  return { r: r / 255, g: g / 255, b: b / 255 };
}

const hexLength = '#RRGGBB'.length;

const channelsOf = (color: string) =>
  [1, 3, 5].map(start => Number.parseInt(color.slice(start, start + 2), 16));

/** Anything but a six-digit hex color comes back unchanged, as from `shadeColor`. */
export function colorWithAlpha<Color extends string | undefined>(
  color: Color,
  alpha: number,
): Color | string {
  if (color?.length !== hexLength) return color;
  return `rgba(${[...channelsOf(color), alpha].join(', ')})`;
}

/** Lighter with a positive percentage, darker with a negative one. */
export function shadeColor<Color extends string | undefined>(color: Color, percent: number): Color | string {
  if (color?.length !== hexLength) return color;
  const shaded = channelsOf(color).map(channel =>
    Math.min(255, Math.trunc((channel * (100 + percent)) / 100)),
  );
  return `#${shaded.map(channel => channel.toString(16).padStart(2, '0')).join('')}`;
}

const widestDistance = Math.sqrt(3 * 255 ** 2);

/** The distance of two colors in percent: 0 for the same color. */
export function calculateColorSimiliarity(a: string, b: string) {
  const other = chroma(b).rgb();
  const distance = Math.hypot(
    ...chroma(a)
      .rgb()
      .map((channel, index) => channel - other[index]!),
  );
  return (100 * distance) / widestDistance;
}

export const areColorsSimilar = (a: string, b: string) => calculateColorSimiliarity(a, b) < 15;

const darkestLuma = 65;

function lumaOf(color: string) {
  const [r, g, b] = chroma(color).rgb();
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

/** Hue is not a number for grays. */
function hslOf(color: string) {
  const [hue, saturation, lightness] = chroma(color).hsl();
  return { hue: hue || 0, saturation, lightness };
}

const hexOf = (hue: number, saturation: number, lightness: number) =>
  chroma.hsl(hue, saturation, lightness).hex('rgb');

/** The two ends of a gradient that has the color in it. */
export function getColorForGradient(color: string) {
  const { hue, saturation, lightness } = hslOf(color);
  return lumaOf(color) < darkestLuma
    ? { lighten: hexOf(hue, saturation, (1 + lightness) / 2), darken: color }
    : { lighten: color, darken: hexOf(hue, saturation, lightness / 2) };
}

/** The light and the dark tint of an illustration in the color. */
export function getColorForIllustration(color: string) {
  const { hue, saturation } = hslOf(color);
  return { lighten: hexOf(hue, saturation / 2, 0.75), darken: hexOf(hue, saturation / 2, 0.15) };
}

/** What `top`, with its transparency, gives over `bottom`, as eight hex digits. */
export function blendColor(bottom: string, top: string) {
  const [bottomRed, bottomGreen, bottomBlue, bottomAlpha] = chroma(bottom).rgba();
  const [topRed, topGreen, topBlue, topAlpha] = chroma(top).rgba();
  const alpha = 1 - (1 - topAlpha) * (1 - bottomAlpha);
  const blend = (over: number, under: number) =>
    alpha ? Math.round((over * topAlpha) / alpha + (under * bottomAlpha * (1 - topAlpha)) / alpha) : 0;
  const channels = [
    blend(topRed, bottomRed),
    blend(topGreen, bottomGreen),
    blend(topBlue, bottomBlue),
    Math.round(alpha * 255),
  ];
  return `#${channels.map(channel => channel.toString(16).padStart(2, '0')).join('')}`;
}

export function getChroma(color: string) {
  const [, a, b] = chroma(color).lab();
  return Math.hypot(a, b);
}

export const isColorGreyScale = (color: string) => getChroma(color) < 5;

/** As WCAG weighs it: 0 for black, 1 for white. */
function luminanceOf(color: string) {
  const [r, g, b] = chroma(color)
    .rgb(false)
    .map(channel => channel / 255)
    .map(channel => (channel <= 0.03928 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4));
  return 0.2126 * r! + 0.7152 * g! + 0.0722 * b!;
}

/** WCAG's contrast ratio, from 1 to 21. */
export function contrastOf(color: string, background: string) {
  const [darker, lighter] = [luminanceOf(color), luminanceOf(background)].sort((a, b) => a - b);
  return (lighter! + 0.05) / (darker! + 0.05);
}

/** White or black, whichever is easier to read on the background. */
export const getTextColorOn = (background: string) =>
  contrastOf(Colors.WHITE, background) > contrastOf(Colors.BLACK, background) ? Colors.WHITE : Colors.BLACK;

/** WCAG's level AA. */
const isReadable = (color: string, background: string, isLarge: boolean) =>
  contrastOf(color, background) >= (isLarge ? 3 : 4.5);

/** The color as it is where it can be read on the dark background, else the next lighter one that can. */
export function getReadableForegroundColor({
  lightForegroundColor,
  darkBackgroundColor,
  greyscaleFallbackColor,
  isLarge = false,
}: {
  lightForegroundColor: string;
  darkBackgroundColor: string;
  greyscaleFallbackColor: string;
  isLarge?: boolean;
}) {
  if (isColorGreyScale(lightForegroundColor)) return greyscaleFallbackColor;
  if (isReadable(lightForegroundColor, darkBackgroundColor, isLarge)) return lightForegroundColor;
  const { hue, saturation, lightness } = hslOf(lightForegroundColor);
  for (let step = lightness + 0.01; step < 1; step += 0.01) {
    const lighter = hexOf(hue, saturation, step);
    if (isReadable(lighter, darkBackgroundColor, isLarge)) return lighter;
  }
  return hexOf(hue, saturation, 1);
}
