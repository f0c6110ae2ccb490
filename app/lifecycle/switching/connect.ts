// Connects to a church: downloads its content first, and only then replaces the stored church.

import { attempt } from '@/app/core/errors/attempt';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import type { Thunk } from '@/app/core/store/state';
import { restoreCampusBeforeAdding } from '@/app/lifecycle/church/campusActions';
import { leaveChurch, setTenants, showChurch, storedChurch } from '@/app/lifecycle/church/church';
import { disconnectAlert } from '@/app/lifecycle/church/disconnectAlert';
import { initTenantAfterLoad, openTenant } from '@/app/lifecycle/church/loadChurch';
import { onboardingAnalytics } from '@/app/lifecycle/church/onboardingAnalytics';
import { downloadContentDb } from '@/app/lifecycle/updates/newContent';
import { initPushCategoriesFromActiveTenant } from '@/app/messages/categories/pushCategories';
import { forgetHistory } from '@/app/messages/inbox/messageService';
import { clearRoots } from '@/app/navigation/roots';
import { resetProfileTabIndex } from '@/app/profile/profile';
import { getIdentityKey } from '@/app/services/identity/auth';
import { signOut } from '@/app/services/identity/authActions';
import { delivery } from '@/app/storage/content/delivery';
import { removeCampus } from '@/app/tenant/campus';
import { TenantLoadStatus } from '@/app/tenant/names';
import type { Tenant } from '@/app/tenant/record';
import {
  clearTenant,
  getActivatedTenants,
  setActivatedTenants,
  setCampusBeforeAdding,
  setTenantLoadStatus,
} from '@/app/tenant/tenant';
import { removeItemFromStorage, setItemInStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';

/** True when its tabs can be used. Otherwise the user has been told why, and is back at the former church. */
export const connect =
  (church: Tenant, isAdding: boolean): Thunk<Promise<boolean>> =>
  async dispatch => {
    dispatch(resetProfileTabIndex());
    dispatch(setTenantLoadStatus(TenantLoadStatus.LOADING));
    await setItemInStorage(Storage.IS_ICON_SET, 'off');
    const former = await dispatch(storedChurch());
    if (isAdding && !(await dispatch(leaveChurch(false)))) {
      await dispatch(returnTo(former));
      return false;
    }
    if (await attempt('Connecting to a church', () => dispatch(installContent(church)))) {
      dispatch(endFormerSession(former?.tenantId === church.tenantId));
      return dispatch(openTenant(church));
    }
    disconnectAlert.dbDownloadError();
    dispatch(removeCampus(church.tenantId));
    await dispatch(returnTo(former));
    return false;
  };

/** True when the church is stored and its content is in place. False or a rejection otherwise. */
const installContent =
  (church: Tenant): Thunk<Promise<boolean>> =>
  async (dispatch, getState, { storage }) => {
    onboardingAnalytics.init(church.awsMaAppId, church.tenantId, getIdentityKey(getState()));
    const known = getActivatedTenants(getState());
    const isNew = !known.some(({ tenantId }) => tenantId === church.tenantId);
    const activated = isNew ? [...known, church] : known;
    if (isNew) await setItemInStorage(Storage.ACTIVATED_TENANTS, JSON.stringify(activated));

    dispatch(setActivatedTenants(activated));
    const shown = dispatch(showChurch(church, false));
    dispatch(initPushCategoriesFromActiveTenant(isNew));
    await shown;
    if (!(await dispatch(downloadContentDb()))) return false;

    await forgetHistory();
    // Stored before the swap: an app that is killed in between finishes the swap at its next start.
    await storage.setItem(Storage.ACTIVE_TENANT, JSON.stringify(church));
    await delivery.swapNow(church.currentDbInfo.dbVersion, church.tenantId);
    return true;
  };

/** Comes last, so that a change that fails signs nobody out. */
const endFormerSession =
  (isSameChurch: boolean): Thunk<void> =>
  (dispatch, getState) => {
    if (isSignedIn(getState())) dispatch(signOut({ showToast: false }));
    if (isSameChurch) {
      dispatch(setCampusBeforeAdding(null));
    } else {
      dispatch(restoreCampusBeforeAdding());
      dispatch(clearRoots());
    }
  };

/** Undoes a change that has failed. Without a former church, the finder is shown. */
const returnTo =
  (former: Tenant | null): Thunk<Promise<void>> =>
  async dispatch => {
    if (!former) {
      dispatch(clearTenant());
      await removeItemFromStorage(Storage.ACTIVE_TENANT);
      await attempt('Forgetting the content', delivery.forget);
      return;
    }
    await dispatch(setTenants(former));
    dispatch(restoreCampusBeforeAdding());
    if (await dispatch(openTenant(former))) void dispatch(initTenantAfterLoad(former));
  };
