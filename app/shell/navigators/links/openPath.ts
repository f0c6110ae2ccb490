import { TabActions } from '@react-navigation/native';
import { leaveSplashScreen } from '@/app/navigation/deepLink';
import { navigationService } from '@/app/navigation/navigationService';
import { makeParamsAtOnce } from '@/app/navigation/openContent';
import type { NavigationRoute } from '@/app/navigation/tabs';

/** Shows a tab with the given screens on its stack, replacing what was open there. */
export function openPath(tab: string, routes: NavigationRoute[]): void {
  navigationService.closeModals();
  if (navigationService.getSelectedTab() === tab) navigationService.popToTop();
  // In another tab the user may have been typing something, so what is open there stays.
  else leaveSplashScreen();
  const opened = routes.map(({ container }) => ({ name: tab, params: makeParamsAtOnce(container) }));
  // In one go: a tab that hasn't been selected before has no stack yet to push them on.
  const state = { routes: [navigationService.getTabScreen(tab) ?? { name: tab }, ...opened] };
  navigationService.dispatch(TabActions.jumpTo(tab, { state }));
}
