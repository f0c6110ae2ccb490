// A color's channels, as the picker's sliders show and set them.
import chroma from 'chroma-js/light';

export interface Channels {
  red: number;
  green: number;
  blue: number;
  hue: number;
  /** In percent, like lightness. */
  saturation: number;
  lightness: number;
}

export function readChannels(color: string): Channels {
  const [red, green, blue] = chroma(color).rgb();
  const [hue, saturation, lightness] = chroma(color).hsl();
  // Grays have no hue.
  return { red, green, blue, hue: hue || 0, saturation: 100 * saturation, lightness: 100 * lightness };
}

/** Gives six hex digits: any transparency is dropped. */
export function withChannel(color: string, name: keyof Channels, value: number): string {
  const channels: Channels = { ...readChannels(color), [name]: value };
  const { red, green, blue, hue, saturation, lightness } = channels;
  const isRgb = name === 'red' || name === 'green' || name === 'blue';
  const changed = isRgb ? chroma(red, green, blue) : chroma.hsl(hue, saturation / 100, lightness / 100);
  return changed.hex('rgb');
}
