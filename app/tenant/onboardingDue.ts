// Which steps a new member of a church still has to take before the church opens.
import { getIsProfileEnabled } from '../design/church/settingsSlice';
import {
  getCreateProfileInProgress,
  getUserCompletedProfileOnboarding,
  isAnonymous,
} from '../profile/profile';
import { getIsMultiTenant, getNetworkStatus } from '../shell/global';
import type { RootState } from '../shell/state';
import { getCampusNotSelected, getShowCampusSelector } from './campus';
import { getActiveTenant, getActiveTenantPushCategories, getActiveTenantUuid } from './tenant';

type State = RootState & { push_category?: { onboardedTenants: Record<string, boolean> } };

export const getShowStandaloneCampusSelector = (state: State) =>
  getShowCampusSelector(state) &&
  (!getIsMultiTenant(state) || (Boolean(getActiveTenant(state)) && getCampusNotSelected(state)));

export const getShowCampusSelectorOnStartup = (state: State) =>
  getShowStandaloneCampusSelector(state) && getCampusNotSelected(state);

export const getPushCategoriesOnboarded = (state: State) =>
  state.push_category?.onboardedTenants[getActiveTenantUuid(state)] ?? false;

export const getShowPushCategoriesSelectorOnStartup = (state: State) =>
  Boolean(getActiveTenantPushCategories(state)?.length) && !getPushCategoriesOnboarded(state);

export const isUserEligibleForCreateProfilePrompt = (state: State) =>
  getNetworkStatus(state) === true &&
  getIsProfileEnabled(state) &&
  isAnonymous(state) &&
  !getUserCompletedProfileOnboarding(state);

export const displayCreateProfileCtaInOnboarding = (state: State) =>
  getCreateProfileInProgress(state) ||
  ((getShowCampusSelectorOnStartup(state) || getShowPushCategoriesSelectorOnStartup(state)) &&
    isUserEligibleForCreateProfilePrompt(state));

export const getTenantRequiresOnboarding = (state: State) =>
  getShowCampusSelectorOnStartup(state) ||
  getShowPushCategoriesSelectorOnStartup(state) ||
  displayCreateProfileCtaInOnboarding(state);
