// Follows a link that was opened outside the app, in a notification or in a message.
import { navigationAnalytics } from '../../services/analytics/navigationAnalytics';
import { createDeepLinkAction, dispatchInTabs } from '../deepLink';
import { splitLink, targetOf } from '../linkForms';
import { openAtOnce } from '../openContent';

/** A link that names something else, such as a church, is none of its business. */
export function handleDeepLinkUrl(url: string): void {
  const { path, query } = splitLink(url);
  const target = targetOf(path);
  if (!target) return;
  if ('staticScreen' in target) {
    if (target.staticScreen === 'ProfileScreen') dispatchInTabs(openAtOnce('ProfileScreen', 'ProfileScreen'));
    return;
  }
  navigationAnalytics.sendDeepLinkCampaignEvent(query, target, path);
  dispatchInTabs(createDeepLinkAction({ ...target, rawPath: path }));
}
