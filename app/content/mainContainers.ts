// The container screens that a church's tabs usually start with. One module, so that they form one chunk.
export { FilterContainer } from './containers/FilterContainer';
export { ListContainer } from './containers/ListContainer';
export { MoreContainer } from './containers/MoreContainer';
export { PlacesContainer } from './containers/PlacesContainer';
export { DynamicHomeContainer } from './home/DynamicHomeContainer';
