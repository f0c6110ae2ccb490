import { lazy } from 'react';
import type { Feature } from '../shell/feature';
import { filterReducer } from './filter';
import { FilterContainer } from './lists/FilterContainer';
import { ListContainer } from './lists/ListContainer';
import { MoreContainer } from './lists/MoreContainer';
import { PlacesContainer } from './lists/PlacesContainer';
import { websiteSaga } from './links/externalLink';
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
  containers: {
    default: ListContainer,
    filter: FilterContainer,
    more: MoreContainer,
    places: PlacesContainer,
    map: lazy(() => import('./map/MapContainer')),
  },
  workflows: [websiteSaga],
  onStart: retryRoots,
};
