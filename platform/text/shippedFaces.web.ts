// The letters of the played phone. A browser fetches them for the first text, and shows that text meanwhile.
import { DeviceUtil } from '../device';

const letters = {
  android: {
    name: 'Roboto',
    file: require('@fontsource-variable/roboto/files/roboto-latin-wght-normal.woff2'),
  },
  ios: { name: 'Inter', file: require('@fontsource-variable/inter/files/inter-latin-wght-normal.woff2') },
};

const { name, file } = letters[DeviceUtil.os];
document.fonts.add(new FontFace(name, `url(${file})`, { weight: '100 900', display: 'swap' }));

export const shippedFaces = `${name}, system-ui, sans-serif`;
