// Builds the bottom tabs from a church's root containers, and picks the active one when they change.
import type { Card } from '@/app/content/home/cardsSlice';
import { makeNavigationSettings, type NavigationSettings } from '@/app/design/church/bars';
import type { Settings } from '@/app/design/church/settings';
import type { ContainerChild } from '@/app/storage/content/rows';
import { DYNAMIC_TAB_ROUTE, MAXIMUM_TABS, MORE_TAB_ROUTE } from './names';

/** What a content screen shows: a row of the church's content, or a record that the app makes itself. */
export interface ShownContainer extends Partial<Omit<ContainerChild, 'uuid' | 'type'>> {
  uuid: string;
  type: string;
  source?: string;
  /** The test ID of the row that it was opened from. */
  rowTestID?: string;
  /** Only for Home. */
  cards?: Card[];
  onTabPress?: () => void;
  /** Only for More: the root containers that found no room. */
  roots?: ContainerChild[];
  /** The address of a web page, PDF or video. */
  url?: string | null;
  /** For a PDF, the same as `url`. */
  uri?: string;
  /** Whether a PDF is kept on the phone. */
  cache?: boolean;
}

/** What a screen can open: a container, an item, or a web page, PDF or video. A PDF has no uuid. */
export interface ContentTarget extends Omit<ShownContainer, 'uuid'> {
  uuid?: string;
}

export interface NavigationRoute {
  /** The same as the route's name. */
  key: string;
  routeName: string;
  container: ShownContainer;
}

export const makeRoute = (container: ShownContainer): NavigationRoute => ({
  key: container.uuid,
  routeName: container.uuid,
  container,
});

interface Home extends Partial<Pick<NavigationSettings, 'dynamicTabIcon' | 'dynamicTabLabel'>> {
  cards?: Card[];
  onTabPress?: () => void;
}

const makeHomeRoute = ({ dynamicTabIcon, dynamicTabLabel, ...content }: Home) =>
  makeRoute({
    ...content,
    icon: dynamicTabIcon || 'house-2',
    name: dynamicTabLabel || 'Home',
    parent: '',
    source: '',
    position: 0,
    type: 'dynamic',
    uuid: DYNAMIC_TAB_ROUTE,
  });

const makeMoreRoute = (roots: ContainerChild[]) =>
  makeRoute({
    icon: 'custom-more',
    name: 'More',
    parent: '',
    source: '',
    position: 4,
    roots,
    type: 'more',
    uuid: MORE_TAB_ROUTE,
  });

function makeRootRoutes(roots: ContainerChild[], room: number) {
  if (roots.length <= room) return roots.map(makeRoute);
  return [...roots.slice(0, room - 1).map(makeRoute), makeMoreRoute(roots.slice(room - 1))];
}

const makeRoutes = (roots: ContainerChild[], home: Home | null) =>
  home
    ? [
        makeHomeRoute(home),
        ...makeRootRoutes(
          roots.map(root => ({ ...root, position: root.position + 1 })),
          MAXIMUM_TABS - 1,
        ),
      ]
    : makeRootRoutes(roots, MAXIMUM_TABS);

/** Home is there when it has cards. */
export function makeNavigationRoutes(roots: ContainerChild[], cards: Card[], settings: Settings) {
  const { dynamicTabIcon, dynamicTabLabel } = makeNavigationSettings(settings);
  return makeRoutes(roots, cards.length > 0 ? { cards, dynamicTabIcon, dynamicTabLabel } : null);
}

interface DisconnectedTabs extends Omit<Home, 'cards' | 'onTabPress'> {
  roots: ContainerChild[];
  isDhsEnabled: boolean;
  onDhsTabPress?: () => void;
}

/** The tabs of a screen that is rendered without the store, such as in the catalogue. */
export const makeDisconnectedNavigationRoutes = ({
  roots,
  isDhsEnabled,
  onDhsTabPress,
  ...home
}: DisconnectedTabs) => makeRoutes(roots, isDhsEnabled ? { ...home, onTabPress: onDhsTabPress } : null);

/** Where the user was before the tabs were remounted. */
export interface FormerPlace {
  initialTabRoute: string;
  /** The container that was open in that tab. */
  initialTabDeepRoute: string;
  /** From its root container down to it; empty when it can't be found any more. */
  navigationStack: ContainerChild[];
}

const isUnderMore = (container: ContainerChild | undefined, more: NavigationRoute | undefined) =>
  Boolean(container && more?.container.roots?.some(({ uuid }) => uuid === container.uuid));

/** The tab that a root container is, or More when it found no room of its own. */
export const findTabOf = (root: ContainerChild | undefined, routes: NavigationRoute[]) =>
  routes.find(tab => tab.routeName === root?.uuid || isUnderMore(root, tab));

export function getInitialTabRoute(
  routes: NavigationRoute[],
  { initialTabRoute, initialTabDeepRoute, navigationStack: [root] }: FormerPlace,
): string {
  const find = (name: string) => routes.find(({ routeName }) => routeName === name);
  if (root) {
    if (initialTabRoute === DYNAMIC_TAB_ROUTE && find(DYNAMIC_TAB_ROUTE)) return DYNAMIC_TAB_ROUTE;
    const tab = findTabOf(root, routes);
    if (tab) return tab.routeName;
  }
  if (initialTabDeepRoute === MORE_TAB_ROUTE && find(MORE_TAB_ROUTE)) return MORE_TAB_ROUTE;
  return (find(initialTabRoute) ?? routes[0])?.routeName ?? '';
}

/** The screens that were open in the selected tab above its own, or null when none of them is left. */
export function routesToPush(
  path: ContainerChild[],
  tab: NavigationRoute | undefined,
): NavigationRoute[] | null {
  const containers = containersToPush(path, tab);
  return containers.length > 0 ? containers.map(makeRoute) : null;
}

function containersToPush(path: ContainerChild[], tab: NavigationRoute | undefined) {
  if (tab?.routeName === DYNAMIC_TAB_ROUTE) return path.slice(-1);
  if (isUnderMore(path[0], tab)) return path;
  return path[0] && path[0].uuid === tab?.routeName ? path.slice(1) : [];
}
