import type { Card } from '@/app/content/home/cardsSlice';
import { Settings } from '@/app/design/church/settings';
import type { ContainerChild } from '@/app/storage/content/rows';
import {
  getInitialTabRoute,
  makeDisconnectedNavigationRoutes,
  makeNavigationRoutes,
  type NavigationRoute,
  routesToPush,
} from './tabs';

const container = (uuid: string, position = 0) =>
  ({ uuid, position, type: 'default', name: uuid.toUpperCase() }) as ContainerChild;

const make = (roots: string, cards: Card[] = [], settings = new Settings()) =>
  makeNavigationRoutes([...roots].map(container), cards, settings);

const cards = [{ uuid: 'card' } as Card];
const pathOf = (uuids: string) => [...uuids].map(uuid => container(uuid));
const namesOf = (routes: NavigationRoute[]) =>
  routes.map(({ routeName, container: { roots } }) =>
    roots ? `${routeName}: ${roots.map(({ uuid }) => uuid).join('')}` : routeName,
  );

test.each([
  ['abcde', false, ['a', 'b', 'c', 'd', 'e']],
  ['abcdef', false, ['a', 'b', 'c', 'd', 'more_tab: ef']],
  ['abcd', true, ['dynamic_tab', 'a', 'b', 'c', 'd']],
  ['abcde', true, ['dynamic_tab', 'a', 'b', 'c', 'more_tab: de']],
  ['', true, ['dynamic_tab']],
  ['', false, []],
])('roots %j with cards: %s', (roots, hasCards, tabs) => {
  expect(namesOf(make(roots, hasCards ? cards : []))).toEqual(tabs);
});

test('Home comes first, with the name and icon that the church gave it', () => {
  const setting = (id: string, val: string) => [id, { id, val, val_type: 'string', enabled: true }] as const;
  const settings = new Settings(
    new Map([setting('ui.dhs.tab.icon', 'sun'), setting('ui.dhs.tab.label', 'Today')]),
  );
  const [home, first] = make('ab', cards, settings);
  expect(home?.container).toMatchObject({ name: 'Today', icon: 'sun', type: 'dynamic', position: 0, cards });
  expect(first?.container.position).toBe(1);
  expect(make('', cards)[0]?.container).toMatchObject({ name: 'Home', icon: 'house-2' });
});

test('tabs outside the store have Home without cards', () => {
  const onDhsTabPress = jest.fn();
  const options = { roots: pathOf('abcde'), dynamicTabIcon: 'sun', dynamicTabLabel: 'Today', onDhsTabPress };
  const tabs = makeDisconnectedNavigationRoutes({ ...options, isDhsEnabled: true });
  expect(namesOf(tabs)).toEqual(['dynamic_tab', 'a', 'b', 'c', 'more_tab: de']);
  expect(tabs[0]?.container).toMatchObject({ name: 'Today', onTabPress: onDhsTabPress });
  expect(makeDisconnectedNavigationRoutes({ ...options, isDhsEnabled: false })).toHaveLength(5);
});

// Tabs a, b, c, d and More with e and f; with cards Home, a, b, c and More with d, e and f.
test.each([
  // tab, container open in it, way to that: selected tab, what is open in it
  ['a tab that stayed', 'b', 'y', 'bxy', false, 'b', ['x', 'y']],
  ['a tab with nothing open', 'b', 'b', 'b', false, 'b', null],
  ['a tab that moved under More', 'e', 'x', 'ex', false, 'more_tab', ['e', 'x']],
  ['More, with the list that is a tab now', 'more_tab', 'x', 'ax', false, 'a', ['x']],
  ['More itself', 'more_tab', 'more_tab', '', false, 'more_tab', null],
  ['an entry that was opened on Home', 'dynamic_tab', 'y', 'bxy', true, 'dynamic_tab', ['y']],
  ['an entry that was opened on Home, which is gone', 'dynamic_tab', 'y', 'bxy', false, 'b', ['x', 'y']],
  ['a tab whose open list is gone', 'b', 'y', '', false, 'b', null],
  ['a tab that is gone', 'z', 'z', '', false, 'a', null],
  ['a tab whose open list is in no tab any more', 'b', 'y', 'zy', false, 'b', null],
  ['no tab, after a change of campus', '', '', '', false, 'a', null],
])('who was in %s', (_, initialTabRoute, initialTabDeepRoute, way, hasCards, tab, open) => {
  const routes = make('abcdef', hasCards ? cards : []);
  const navigationStack = pathOf(way);
  const selected = getInitialTabRoute(routes, { initialTabRoute, initialTabDeepRoute, navigationStack });
  expect(selected).toBe(tab);
  const route = routes.find(({ routeName }) => routeName === selected);
  expect(routesToPush(navigationStack, route)?.map(({ routeName }) => routeName) ?? null).toEqual(open);
});

test('without tabs none is selected', () => {
  const place = { initialTabRoute: 'a', initialTabDeepRoute: 'a', navigationStack: [] };
  expect(getInitialTabRoute([], place)).toBe('');
});
