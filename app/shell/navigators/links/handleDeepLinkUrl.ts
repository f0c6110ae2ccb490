// Follows a link that was opened outside the app, in a notification or in a message.
import type { Thunk } from '@/app/core/store/state';
import { openDeepLink, openProfileLink } from '@/app/navigation/deepLink';
import { splitLink, targetOf } from '@/app/navigation/linkForms';
import { navigationAnalytics } from '@/app/services/analytics/navigationAnalytics';

/** A link that names something else, such as a church, is none of its business. */
export const handleDeepLinkUrl =
  (url: string): Thunk<void> =>
  dispatch => {
    const { path, query } = splitLink(url);
    const target = targetOf(path);
    if (!target) return;
    if ('staticScreen' in target) {
      if (target.staticScreen === 'ProfileScreen') void openProfileLink();
      return;
    }
    navigationAnalytics.sendDeepLinkCampaignEvent(query, target, path);
    void dispatch(openDeepLink({ ...target, rawPath: path }));
  };
