// Finds, activates, stores and removes churches. Every change of church goes through here.
import type { Action } from '@reduxjs/toolkit';
import { attempt } from '@/app/core/errors/attempt';
import type { RootState, Thunk } from '@/app/core/store/state';
import { clearBadgeCount } from '@/app/messages/inbox/openMessage';
import { deregisterDevice } from '@/app/messages/push/registration';
import { delivery } from '@/app/storage/content/delivery';
import { clearCampuses, removeCampus, setCampuses } from '@/app/tenant/campus';
import { TenantLoadStatus } from '@/app/tenant/names';
import type { Tenant } from '@/app/tenant/record';
import {
  clearTenant,
  getActiveTenant,
  getTenantLoadStatus,
  setActivatedTenants,
  setActivationSource,
  setActiveTenant,
  setMatchedTenant,
} from '@/app/tenant/tenant';
import { getItemFromStorage, removeItemFromStorage, setItemInStorage } from '@/platform/keyValue';
import { forgiving } from '@/platform/keyValue/forgiving';
import { Storage } from '@/platform/keyValue/keys';
import { disconnectAlert } from './disconnectAlert';
import { onboardingAnalytics } from './onboardingAnalytics';
import { readChurch, readChurches } from './storedRecords';

/** The church that the next start shows. */
export const storedChurch =
  (): Thunk<Promise<Tenant | null>> =>
  async (_, __, { storage }) =>
    readChurch(await forgiving(storage).getItemFromStorage(Storage.ACTIVE_TENANT));

/** The list of churches shows the active one as it is now. */
export const loadActivatedTenants = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const churches = readChurches(await getItemFromStorage(Storage.ACTIVATED_TENANTS));
  const active: Tenant | null = getActiveTenant(getState());
  dispatch(
    setActivatedTenants(
      churches.map(church => (church.tenantId === active?.tenantId ? { ...church, ...active } : church)),
    ),
  );
};

/** Whether it is still the church on the screen. Asked after every wait, right before what it guards. */
export const isShown = (state: RootState, tenantId: string) => getActiveTenant(state)?.tenantId === tenantId;

/** While a church is shown or connecting, none is looked for. */
export const isLookingForChurch = (state: RootState) =>
  !getActiveTenant(state) && getTenantLoadStatus(state) !== TenantLoadStatus.LOADING;

/** `action` makes it the matched church. False, and nothing changes, when none is looked for. */
export const foundChurch =
  (church: Tenant, action: Action, source?: string): Thunk<boolean> =>
  (dispatch, getState) => {
    if (!isLookingForChurch(getState())) return false;
    dispatch(action);
    dispatch(setCampuses(church.campuses));
    if (source) dispatch(setActivationSource(source));
    return true;
  };

/** With `keep`, the next start shows it too. A failed write is only logged. */
export const showChurch =
  (church: Tenant, keep: boolean): Thunk<Promise<void>> =>
  async (dispatch, _, { storage }) => {
    dispatch(setActiveTenant(church));
    dispatch(setMatchedTenant(church));
    dispatch(setCampuses(church.campuses));
    if (keep) await forgiving(storage).setItemInStorage(Storage.ACTIVE_TENANT, JSON.stringify(church));
  };

export const setTenants = (church: Tenant) => showChurch(church, true);

/**
 * Ends the pushes of the stored church. When `full`, the church itself goes too; else another one is about to take
 * its place. False, and nothing has changed, when its server can't be told.
 *
 * `onGone` is called in the tick in which the church goes, before the finder renders.
 */
export const leaveChurch =
  (full = true, onGone?: () => void): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const church = (await dispatch(storedChurch())) ?? getActiveTenant(getState());
    try {
      await deregisterDevice();
    } catch (error) {
      console.warn('The church could not be left', error);
      disconnectAlert.disconnectNetworkError();
      return false;
    }
    if (full) await dispatch(forgetChurch(church, onGone));
    dispatch(clearBadgeCount());
    onboardingAnalytics.reset();
    await setItemInStorage(Storage.HAS_DEACTIVATED_TENANT, 'true');
    return true;
  };

const forgetChurch =
  (church: Tenant | null, onGone?: () => void): Thunk<Promise<void>> =>
  async (dispatch, _, { platform, IconSwitch }) => {
    if (church) dispatch(removeCampus(church.tenantId));
    dispatch(clearCampuses());
    dispatch(clearTenant());
    onGone?.();
    if (platform.os === 'ios') {
      await attempt("Bringing back the app's own icon", () => IconSwitch.setAppIcon(null));
    }
    await onboardingAnalytics.tenantDeactivated();
    await removeItemFromStorage(Storage.ACTIVE_TENANT);
    await attempt('Forgetting the content', delivery.forget);
  };
