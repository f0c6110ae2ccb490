// Deep-link actions: navigate to content by its ids, from anywhere in the app.
import type { NavigationAction } from '@react-navigation/native';
import type { ContentLink } from './linkForms';
import { navigationService } from './navigationService';
import { openAtOnce } from './openContent';

export interface DeepLink extends ContentLink {
  /** The path of the link as it came. */
  rawPath?: string;
}

/** The screen that it opens looks the content up, and gives way to it. */
export const createDeepLinkAction = ({ containerId, itemId, rawPath }: DeepLink) =>
  openAtOnce('splash_screen', 'SplashScreen', { containerId, itemId, rawPath });

/** Screens that lie over the tabs are closed first: from there no action would reach the tabs. */
export function dispatchInTabs(action: NavigationAction): void {
  navigationService.closeModals();
  navigationService.dispatch(action);
}
