// The container screens that a church's tabs usually start with. One module, so that they form one chunk.
import type { ContainerScreens } from '@/app/navigation/containerProps';
import { FilterContainer } from './containers/FilterContainer';
import { ListContainer } from './containers/ListContainer';
import { MoreContainer } from './containers/MoreContainer';
import { PlacesContainer } from './containers/PlacesContainer';
import { DynamicHomeContainer } from './home/DynamicHomeContainer';

export const mainContainers = {
  dynamic: DynamicHomeContainer,
  default: ListContainer,
  filter: FilterContainer,
  more: MoreContainer,
  places: PlacesContainer,
} satisfies ContainerScreens;
