import type { Feature } from '../shell/feature';
import { filterReducer } from './filter';
import { modalReducer } from './modal';
import { navigationReducer } from './navigation';
import { retryRoots } from './retryRoots';
import { rootsReducer } from './roots';
import { searchReducer } from './search';

export const navigationFeature: Feature = {
  slices: {
    navigation: navigationReducer,
    roots: rootsReducer,
    modal: modalReducer,
    search: searchReducer,
    filter: filterReducer,
  },
  onStart: retryRoots,
};
