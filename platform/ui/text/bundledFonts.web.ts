// The simulated phone's fonts. They are requested immediately, so that the first text doesn't swap fonts.
import { DeviceUtil } from '@/platform/device';
import type { PageFontCss } from './types';

const fonts = {
  android: {
    name: 'Roboto',
    file: require('@fontsource-variable/roboto/files/roboto-latin-wght-normal.woff2'),
  },
  ios: { name: 'Inter', file: require('@fontsource-variable/inter/files/inter-latin-wght-normal.woff2') },
};

const { name, file } = fonts[DeviceUtil.os];
const font = new FontFace(name, `url(${file})`, { weight: '100 900', display: 'swap' });
document.fonts.add(font);
font.load().catch(error => console.warn("Falling back to the browser's default font", error));

export const bundledFonts = `${name}, system-ui, sans-serif`;

/** A page in a frame has no fonts of the app's, nor its address. Until the font is there, it shows no other. */
export const pageFontCss: PageFontCss = `
@font-face { font-family: ${name}; font-weight: 100 900; font-display: block; src: url(${new URL(file, location.href)}); }
body { font-family: ${bundledFonts}; }`;
