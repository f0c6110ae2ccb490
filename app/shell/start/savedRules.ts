// Configuration of how the app's state is persisted.

import type { Feature } from '@/app/core/store/feature';
import type { SavedStateOptions } from '@/platform/savedState/types';
import { migrations } from './migrations';

export const savedRules = (features: Feature[]): SavedStateOptions => ({
  key: 'root',
  version: 5,
  slices: Object.assign({}, ...features.map(feature => feature.saved)),
  migrations,
});
