// Selectors for the onboarding steps that are still due before the tabs open.

import { getIsMultiTenant, getNetworkStatus } from '@/app/core/store/global';
import type { RootState } from '@/app/core/store/state';
import { getIsProfileEnabled } from '@/app/design/church/settingsSlice';
import { getPushCategoriesOnboarded } from '@/app/messages/categories/pushCategories';
import {
  getCreateProfileInProgress,
  getUserCompletedProfileOnboarding,
  isAnonymous,
} from '@/app/profile/profile';
import { getCampusNotSelected, getShowCampusSelector } from '@/app/tenant/campus';
import { getActiveTenant, getActiveTenantPushCategories } from '@/app/tenant/tenant';

export const getShowStandaloneCampusSelector = (state: RootState) =>
  getShowCampusSelector(state) &&
  (!getIsMultiTenant(state) || (Boolean(getActiveTenant(state)) && getCampusNotSelected(state)));

export const getShowCampusSelectorOnStartup = (state: RootState) =>
  getShowStandaloneCampusSelector(state) && getCampusNotSelected(state);

export const getShowPushCategoriesSelectorOnStartup = (state: RootState) =>
  Boolean(getActiveTenantPushCategories(state)?.length) && !getPushCategoriesOnboarded(state);

export const isUserEligibleForCreateProfilePrompt = (state: RootState) =>
  getNetworkStatus(state) === true &&
  getIsProfileEnabled(state) &&
  isAnonymous(state) &&
  !getUserCompletedProfileOnboarding(state);

export const displayCreateProfileCtaInOnboarding = (state: RootState) =>
  getCreateProfileInProgress(state) ||
  ((getShowCampusSelectorOnStartup(state) || getShowPushCategoriesSelectorOnStartup(state)) &&
    isUserEligibleForCreateProfilePrompt(state));

export const getTenantRequiresOnboarding = (state: RootState) =>
  getShowCampusSelectorOnStartup(state) ||
  getShowPushCategoriesSelectorOnStartup(state) ||
  displayCreateProfileCtaInOnboarding(state);
