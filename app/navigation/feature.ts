import { FilterContainer } from '@/app/content/containers/FilterContainer';
import { filterReducer } from '@/app/content/containers/filter';
import { ListContainer } from '@/app/content/containers/ListContainer';
import { MoreContainer } from '@/app/content/containers/MoreContainer';
import { PlacesContainer } from '@/app/content/containers/PlacesContainer';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import { retryRoots } from '@/app/lifecycle/start/retryRoots';
import { modalReducer } from '@/app/profile/modal';
import { DeepLinkErrorBanner } from '@/app/shell/navigators/links/DeepLinkErrorBanner';
import { deepLinkSaga } from '@/app/shell/navigators/links/deepLinkSaga';
import { websiteSaga } from '@/app/shell/navigators/links/externalLink';
import { SplashScreen } from '@/app/shell/navigators/links/SplashScreen';
import { navigationReducer } from './navigation';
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
    map: lazyScreen(() => import('@/app/content/containers/map/MapContainer')),
  },
  screens: { SplashScreen },
  layers: { overApp: DeepLinkErrorBanner },
  workflows: [deepLinkSaga, websiteSaga],
  onStart: retryRoots,
};
