// Follows a link that was opened outside the app, in a notification or in a message.

import { createDeepLinkAction, dispatchInTabs } from '@/app/navigation/deepLink';
import { splitLink, targetOf } from '@/app/navigation/linkForms';
import { openAtOnce } from '@/app/navigation/openContent';
import { navigationAnalytics } from '@/app/services/analytics/navigationAnalytics';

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
