import { isLoaded, loadAsync } from 'expo-font';
import type { Fonts } from './types';

export const fonts: Fonts = { isLoaded, load: loadAsync };
