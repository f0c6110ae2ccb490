// Updates the unread message count: on the app icon, and in the app for churches with profiles.

import type { Thunk } from '@/app/core/store/state';
import { getIsProfileEnabled } from '@/app/design/church/settingsSlice';
import { setBadgeCount } from '@/app/messages/inbox/messages';
import { Badge } from '@/platform/badge';

export const updateInAppBadgeCount = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  if (!getIsProfileEnabled(getState())) return;
  dispatch(setBadgeCount((await Badge.getBadgeCount()) ?? 0));
};

/** Without profiles nothing in the app counts the number down again. */
export const initAppBadges = (): Thunk<void> => (dispatch, getState) => {
  if (!getIsProfileEnabled(getState())) void Badge.clearBadge();
  void dispatch(updateInAppBadgeCount());
};
