import type { Feature } from '../shell/feature';
import { settings } from './church/settingsSlice';
import { theme } from './theme/themeSlice';

export const designFeature: Feature = { slices: { settings, theme } };
