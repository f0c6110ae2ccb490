// Neutral colors for the catalogue's own UI, so that the stories stand out.
import { useColorScheme } from 'react-native';

const light = {
  ground: '#e9ebe8',
  card: '#fcfcfb',
  line: '#d5d9d4',
  field: '#ffffff',
  /** Edges that show what can be used. */
  edge: '#7d8781',
  text: '#1b211e',
  quiet: '#59635d',
  accent: '#1f6650',
  onAccent: '#ffffff',
};

const dark: typeof light = {
  ground: '#121513',
  card: '#1d211f',
  line: '#343a36',
  field: '#151917',
  edge: '#7f8a84',
  text: '#e7ebe8',
  quiet: '#9ea9a2',
  accent: '#86cfb3',
  onAccent: '#06271c',
};

export const useLook = () => (useColorScheme() === 'dark' ? dark : light);
