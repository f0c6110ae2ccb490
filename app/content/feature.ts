import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { filterReducer } from './containers/filter';
import { getCardByUuid } from './home/cardSelectors';
import { dhsReducer } from './home/cardsSlice';
import { getItem, itemsReducer } from './item/itemsSlice';
import type { mainContainers } from './mainContainers';

const lazyMain = (type: keyof typeof mainContainers) =>
  lazyScreen<ContainerProps>(async () => (await import('./mainContainers')).mainContainers[type]);

const main = {
  dynamic: lazyMain('dynamic'),
  default: lazyMain('default'),
  filter: lazyMain('filter'),
  more: lazyMain('more'),
  places: lazyMain('places'),
};

const ItemContainer = lazyScreen(async () => (await import('./item/ItemContainer')).ItemContainer);
const EventsContainer = lazyScreen(async () => (await import('./events/EventsContainer')).EventsContainer);

export const contentFeature = {
  slices: { dhs: dhsReducer, filter: filterReducer, items: itemsReducer },
  containers: {
    ...main,
    item: ItemContainer,
    events: EventsContainer,
    map: lazyScreen(async () => (await import('./containers/map/MapContainer')).MapContainer),
  },
  mediaContent: {
    fetchItemIfNeeded: uuid => async dispatch =>
      dispatch((await import('./item/itemActions')).fetchItemIfNeeded(uuid)),
    getItem,
    getCardByUuid,
    UnderVideo: lazyScreen(async () => (await import('./item/underVideo/UnderVideo')).UnderVideo),
  },
  preload: { withTabs: Object.values(main), afterTabs: [ItemContainer, EventsContainer] },
} satisfies Feature;
