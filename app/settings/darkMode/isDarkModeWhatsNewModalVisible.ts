import { createSelector } from 'reselect';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { getIsDarkModeEnabled } from '@/app/design/church/settingsSlice';
import { getIsOnTabs, getIsRootTab } from '@/app/navigation/navigation';
import { getHasSeenDarkModeModal } from '@/app/profile/user';

/** Once on this installation, on the first tab's own screen. */
export const isDarkModeWhatsNewModalVisible = createSelector(
  getHasSeenDarkModeModal,
  getIsDarkModeEnabled,
  getIsRootTab,
  getIsOnTabs,
  (hasSeen, isEnabled, isRootTab, isOnTabs) =>
    !hasSeen && isEnabled && supportedFeatures.DARK_MODE() && isRootTab && isOnTabs,
);
