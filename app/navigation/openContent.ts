// Opens content inside a tab. All of its screens use the tab's route name and differ in their container
// param.
import { CommonActions, StackActions } from '@react-navigation/native';
import { throttleNavigate } from '@/app/design/buttons/throttleNavigate';
import { navigationAnalytics } from '@/app/services/analytics/navigationAnalytics';
import { keyboard } from '@/platform/keyboard';
import { ProfileTab } from './names';
import type { RouteArgs, ScreenNavigation } from './routes';
import type { ContentTarget, NavigationRoute } from './tabs';

export interface ContentParams {
  container: ContentTarget;
  /** Only the tab's own screen has one, and a new screen would take it over. */
  testID?: undefined;
}

export const makeParams = (container: ContentTarget): ContentParams => ({ container, testID: undefined });

export const openContainer = (routeName: string, container: ContentTarget) =>
  StackActions.push(routeName, makeParams(container));

/** A screen with such an `openKey` is there without a transition, and is opened once. */
export const SKIP_TRANSITION = 'skip_transition_animation';

const paramsAtOnce = (key: string, params?: object) => ({
  ...params,
  openKey: `${SKIP_TRANSITION}_${key}`,
});

/** Shows the screen without a transition. If it is open already, that one is returned to. */
export const openAtOnce = (key: string, ...[routeName, params]: RouteArgs) =>
  CommonActions.navigate(routeName, paramsAtOnce(key, params), { pop: true });

export const makeParamsAtOnce = (container: ContentTarget) =>
  paramsAtOnce(container.uuid ?? container.url ?? container.type, makeParams(container));

export const openContainerAtOnce = (routeName: string, container: ContentTarget) =>
  CommonActions.navigate(routeName, makeParamsAtOnce(container), { pop: true });

const testedTypes = ['dynamic', 'default', 'messages', 'places', 'events', 'more'];

export const getTestIDForTab = ({ container }: NavigationRoute, index: number) =>
  testedTypes.includes(container.type) ? `tab-${index}` : '';

interface Profile {
  isProfileEnabled: boolean;
  shouldShowMyList: boolean;
}

const push = (...[name, params]: RouteArgs) => StackActions.push(name, params);

/** What is part of the profile, when there is one, opens there. */
function redirectOf(type: string, { isProfileEnabled, shouldShowMyList }: Profile) {
  if (!isProfileEnabled) return undefined;
  if (type === 'messages') return push('ProfileScreen');
  return type === 'favorites' && shouldShowMyList
    ? push('ProfileScreen', { tabKey: ProfileTab.MY_LIST })
    : undefined;
}

type Analytics = Pick<typeof navigationAnalytics, 'sendStackNavigatorEvent'>;

interface Options {
  throttle?: typeof throttleNavigate;
  analytics?: Analytics;
}

type Open = (routeName: string, container: ContentTarget, skipTransition?: boolean) => void;

/** Opens content from one screen. Two fast presses there open one. */
export class ContentNavigator {
  readonly open: Open;
  readonly openUnthrottled: Open;

  constructor(
    navigation: Pick<ScreenNavigation, 'dispatch'>,
    profile: Profile,
    { throttle = throttleNavigate, analytics = navigationAnalytics }: Options = {},
  ) {
    this.openUnthrottled = (routeName, container, skipTransition = false) => {
      if (!skipTransition) analytics.sendStackNavigatorEvent(container);
      const open = skipTransition ? openContainerAtOnce : openContainer;
      navigation.dispatch(redirectOf(container.type, profile) ?? open(routeName, container));
    };
    this.open = throttle(this.openUnthrottled);
  }
}

export function navigateToScreen(navigation: Pick<ScreenNavigation, 'push'>, ...route: RouteArgs) {
  keyboard.dismiss();
  navigation.push(...route);
}
