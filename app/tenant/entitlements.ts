// Selectors for the church's entitlements, which decide the features that the app offers.
import { createSelector } from 'reselect';
import type { RootState } from '@/app/core/store/state';
import { getIsMyGivingEnabled } from '@/app/design/church/settingsSlice';
import { getActiveTenant } from './tenant';

/** Each one switches a tab of the profile. */
export const Entitlements = {
  PushNotification: 'APP_PN_BASIC',
  MyList: 'APP_MY_LIST',
  MyGiving: 'APP_MY_GIVING',
} as const;

export const HMTModuleEntitlement = 'APP_CHMS';

export const getOrganization = (state: RootState) => getActiveTenant(state)?.organization;

export const getEntitlements = createSelector(
  getOrganization,
  organization => organization?.entitlements ?? [],
);

const includes = (...keys: string[]) =>
  createSelector(getEntitlements, entitlements => entitlements.some(({ key }) => keys.includes(key)));

const hasMyGiving = includes(Entitlements.MyGiving);

export const shouldShowPushNotification = includes(Entitlements.PushNotification);
export const shouldShowMyList = includes(Entitlements.MyList);
export const shouldShowMyGiving = (state: RootState) => getIsMyGivingEnabled(state) && hasMyGiving(state);
export const shouldShowTabs = includes(...Object.values(Entitlements));
export const shouldShowHMTModules = includes(HMTModuleEntitlement);
