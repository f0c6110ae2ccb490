// Loads the active church: its settings and tabs first, then the work that can be deferred. The church can
// change at any time, so each step first checks that it is still the active one.

import { initFilters } from '@/app/content/containers/filter';
import { clearItems } from '@/app/content/item/itemsSlice';
import { featureFlags } from '@/app/core/config/flags';
import { attempt } from '@/app/core/errors/attempt';
import type { Thunk } from '@/app/core/store/state';
import { getSetting } from '@/app/design/church/settings';
import { getSettings } from '@/app/design/church/settingsSlice';
import { initPushRegistration } from '@/app/messages/push/registration';
import { identify } from '@/app/profile/identity/identify';
import { getIdentityKey } from '@/app/services/identity/auth';
import { TenantLoadStatus } from '@/app/tenant/names';
import type { Tenant } from '@/app/tenant/record';
import { getActiveTenant, setTenantLoadStatus } from '@/app/tenant/tenant';
import { forgiving } from '@/platform/keyValue/forgiving';
import { Storage } from '@/platform/keyValue/keys';
import { retrieveOldCampus } from './campusActions';
import { isShown } from './church';
import { initKeepAwake, initStatusBar } from './deviceSettings';
import { initSettings } from './initSettings';
import { initRoots } from './loadTabs';
import { onboardingAnalytics } from './onboardingAnalytics';

/** By what they do, in their order. */
type Steps = Record<string, () => Thunk<unknown>>;

/** True when the church is still shown after the last step. */
const takeSteps =
  ({ tenantId }: Tenant, steps: Steps): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    for (const [what, step] of Object.entries(steps)) {
      if (!isShown(getState(), tenantId)) return false;
      await attempt(what, () => dispatch(step()));
    }
    return isShown(getState(), tenantId);
  };

/** On an iPhone the church brings its icon. */
const initIcon =
  ({ tenantId, defaultAppIconId }: Tenant): Thunk<Promise<void>> =>
  async (_, getState, { platform, storage, IconSwitch }) => {
    const { getItemFromStorage, setItemInStorage } = forgiving(storage);
    if (platform.os !== 'ios' || (await getItemFromStorage(Storage.IS_ICON_SET)) === 'on') return;
    await IconSwitch.setAppIcon(defaultAppIconId || null);
    if (isShown(getState(), tenantId)) await setItemInStorage(Storage.IS_ICON_SET, 'on');
  };

export const initTenantAnalytics = (): Thunk<void> => (_, getState) => {
  const church = getActiveTenant(getState());
  if (!church) return;
  const applicationUuid = getSetting(getSettings(getState()), 'app.application.uuid', '');
  onboardingAnalytics.init(church.awsMaAppId, applicationUuid, getIdentityKey(getState()));
};

export const initTenantBeforeLoad = (church: Tenant): Thunk<Promise<boolean>> =>
  takeSteps(church, {
    "Forgetting the previous church's items": () => dispatch => dispatch(clearItems()),
    "Moving an old version's campus": () => retrieveOldCampus(church),
    'Reading the settings': initSettings,
    'Making the tabs': initRoots,
    ...(!featureFlags.DARK_MODE() && { 'Setting the status bar': initStatusBar }),
    "Changing the app's icon": () => initIcon(church),
  });

/** Its tabs can be used from here on. */
export const openTenant =
  (church: Tenant): Thunk<Promise<boolean>> =>
  async dispatch => {
    const isWanted = await dispatch(initTenantBeforeLoad(church));
    if (isWanted) dispatch(setTenantLoadStatus(TenantLoadStatus.LOADED));
    return isWanted;
  };

export const initTenantAfterLoad = (church: Tenant): Thunk<Promise<boolean>> =>
  takeSteps(church, {
    'Starting the analytics': initTenantAnalytics,
    'Reading the filters': initFilters,
    'Keeping the screen on': initKeepAwake,
    'Registering for pushes': initPushRegistration,
    'Signing in': () => dispatch => dispatch(identify({ tenantId: church.tenantId })),
  });

/** True when the church is still shown at the end. */
export const initTenant =
  (church: Tenant): Thunk<Promise<boolean>> =>
  async dispatch =>
    (await dispatch(openTenant(church))) && (await dispatch(initTenantAfterLoad(church)));
