import type { Feature } from '@/app/shell/feature';
import { lazyScreen } from '@/app/shell/lazyScreen';
import { filterReducer } from './filter';
import { DeepLinkErrorBanner } from './links/DeepLinkErrorBanner';
import { deepLinkSaga } from './links/deepLinkSaga';
import { websiteSaga } from './links/externalLink';
import { SplashScreen } from './links/SplashScreen';
import { FilterContainer } from './lists/FilterContainer';
import { ListContainer } from './lists/ListContainer';
import { MoreContainer } from './lists/MoreContainer';
import { PlacesContainer } from './lists/PlacesContainer';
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
    map: lazyScreen(() => import('./map/MapContainer')),
  },
  screens: { SplashScreen },
  layers: { overApp: DeepLinkErrorBanner },
  workflows: [deepLinkSaga, websiteSaga],
  onStart: retryRoots,
};
