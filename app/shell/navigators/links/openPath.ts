import { TabActions } from '@react-navigation/native';
import { navigationService } from '@/app/navigation/navigationService';
import { makeParamsAtOnce } from '@/app/navigation/openContent';
import type { NavigationRoute } from '@/app/navigation/tabs';

/** Shows a tab with the given screens on its stack, replacing what was open there. */
export function openPath(tab: string, routes: NavigationRoute[]): void {
  navigationService.closeModals();
  // Where the user was: the link's own screen is open there.
  navigationService.popToTop();
  const opened = routes.map(({ container }) => ({ name: tab, params: makeParamsAtOnce(container) }));
  // In one go: a tab that hasn't been selected before has no stack yet to push them on.
  const state = { routes: [navigationService.getTabScreen(tab) ?? { name: tab }, ...opened] };
  navigationService.dispatch(TabActions.jumpTo(tab, { state }));
}
