import { createElement } from 'react';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { filterReducer } from './containers/filter';
import { getCardByUuid } from './home/cardSelectors';
import { dhsReducer } from './home/cardsSlice';
import { getItem, itemsReducer } from './item/itemsSlice';

type MainContainers = typeof import('./mainContainers');

/** All of them are loaded with the tabs, but on phones the code of each runs only when it is first shown. */
const lazyMain = (name: keyof MainContainers) =>
  lazyScreen<ContainerProps>(async () => {
    const containers = await import('./mainContainers');
    return props => createElement(containers[name], props);
  });

const main = {
  dynamic: lazyMain('DynamicHomeContainer'),
  default: lazyMain('ListContainer'),
  filter: lazyMain('FilterContainer'),
  more: lazyMain('MoreContainer'),
  places: lazyMain('PlacesContainer'),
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
