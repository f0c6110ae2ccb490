// The simulated phone's fonts. They are requested immediately, so that the first text doesn't swap fonts.
import { DeviceUtil } from '@/platform/device';

const letters = {
  android: {
    name: 'Roboto',
    file: require('@fontsource-variable/roboto/files/roboto-latin-wght-normal.woff2'),
  },
  ios: { name: 'Inter', file: require('@fontsource-variable/inter/files/inter-latin-wght-normal.woff2') },
};

const { name, file } = letters[DeviceUtil.os];
const face = new FontFace(name, `url(${file})`, { weight: '100 900', display: 'swap' });
document.fonts.add(face);
face.load().catch(error => console.warn("Texts are shown in the browser's own letters", error));

export const shippedFaces = `${name}, system-ui, sans-serif`;
