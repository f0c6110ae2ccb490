import type { Feature } from '@/app/core/store/feature';
import { settings } from './church/settingsSlice';
import { themeReducer } from './theme/themeSlice';

export const designFeature: Feature = { slices: { settings, theme: themeReducer } };
