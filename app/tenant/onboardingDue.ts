// Which steps a new member of a church still has to take before the church opens.
import { getIsProfileEnabled } from '../design/church/settingsSlice';
import { getIsMultiTenant, getNetworkStatus } from '../shell/global';
import type { RootState } from '../shell/state';
import { getCampusNotSelected, getShowCampusSelector } from './campus';
import { getActiveTenant, getActiveTenantPushCategories, getActiveTenantUuid } from './tenant';

/** What this file reads of other features. */
interface Others {
  push_category?: { onboardedTenants: Record<string, boolean> };
  profile?: {
    profile: { isAnonymous: boolean };
    onboarding: { createProfileInProgress: boolean; userCompletedProfileOnboarding: boolean };
  };
}

type State = RootState & Others;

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
  (state.profile?.profile.isAnonymous ?? true) &&
  !state.profile?.onboarding.userCompletedProfileOnboarding;

export const displayCreateProfileCtaInOnboarding = (state: State) =>
  Boolean(state.profile?.onboarding.createProfileInProgress) ||
  ((getShowCampusSelectorOnStartup(state) || getShowPushCategoriesSelectorOnStartup(state)) &&
    isUserEligibleForCreateProfilePrompt(state));

export const getTenantRequiresOnboarding = (state: State) =>
  getShowCampusSelectorOnStartup(state) ||
  getShowPushCategoriesSelectorOnStartup(state) ||
  displayCreateProfileCtaInOnboarding(state);
