import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import { dhsReducer } from './cards';
import { FilterContainer } from './containers/FilterContainer';
import { filterReducer } from './containers/filter';
import { ListContainer } from './containers/ListContainer';
import { MoreContainer } from './containers/MoreContainer';
import { PlacesContainer } from './containers/PlacesContainer';
import { HomeScreen } from './home/HomeScreen';
import { ItemScreen } from './item/ItemScreen';

export const contentFeature: Feature = {
  slices: { dhs: dhsReducer, filter: filterReducer },
  containers: {
    dynamic: HomeScreen,
    item: ItemScreen,
    default: ListContainer,
    filter: FilterContainer,
    more: MoreContainer,
    places: PlacesContainer,
    map: lazyScreen(async () => (await import('./containers/map/MapContainer')).MapContainer),
  },
};
