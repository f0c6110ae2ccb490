// Connects to a church: downloads its content first, and only then replaces the stored church.

import { attempt } from '@/app/core/errors/attempt';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import type { Thunk } from '@/app/core/store/state';
import { onboardingAnalytics } from '@/app/lifecycle/onboarding/onboardingAnalytics';
import { initTenantAfterLoad, openTenant } from '@/app/lifecycle/start/loadChurch';
import { downloadContentDb } from '@/app/lifecycle/updates/newContent';
import { initPushCategoriesFromActiveTenant } from '@/app/messages/categories/pushCategories';
import { forgetHistory } from '@/app/messages/inbox/messageService';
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
  setTenantLoadStatus,
} from '@/app/tenant/tenant';
import { setItemInStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { leaveChurch, setTenants, showChurch, storedChurch } from './church';
import { disconnectAlert } from './disconnectAlert';

/** True when its tabs can be used. Else the user has been told why, and is back where he was. */
export const connect =
  (church: Tenant, isAdding: boolean): Thunk<Promise<boolean>> =>
  async dispatch => {
    dispatch(resetProfileTabIndex());
    dispatch(setTenantLoadStatus(TenantLoadStatus.LOADING));
    await setItemInStorage(Storage.IS_ICON_SET, 'off');
    if (isAdding && !(await dispatch(leaveChurch(false)))) {
      await dispatch(backToStored());
      return false;
    }
    const isThere = await attempt('Connecting to a church', () => dispatch(fetchAndKeep(church)));
    if (isThere) return dispatch(openTenant(church));
    disconnectAlert.dbDownloadError();
    dispatch(removeCampus(church.tenantId));
    await dispatch(backToStored());
    return false;
  };

const fetchAndKeep =
  (church: Tenant): Thunk<Promise<boolean>> =>
  async (dispatch, getState, { storage }) => {
    onboardingAnalytics.init(church.awsMaAppId, church.tenantId, getIdentityKey(getState()));
    const known = getActivatedTenants(getState());
    const isNew = !known.some(({ tenantId }) => tenantId === church.tenantId);
    const activated = isNew ? [...known, church] : known;
    if (isNew) await storage.setItem(Storage.ACTIVATED_TENANTS, JSON.stringify(activated));

    dispatch(setActivatedTenants(activated));
    const shown = dispatch(showChurch(church, false));
    dispatch(initPushCategoriesFromActiveTenant(isNew));
    await shown;
    if (!(await dispatch(downloadContentDb()))) return false;

    // Only now, so that a change that fails signs nobody out.
    if (isSignedIn(getState())) dispatch(signOut({ showToast: false }));
    await forgetHistory();
    await dispatch(setTenants(church));
    return true;
  };

/** Shows the church that the next start would show. */
const backToStored = (): Thunk<Promise<void>> => async dispatch => {
  const church = await dispatch(storedChurch());
  if (!church) {
    dispatch(clearTenant());
    await attempt('Forgetting the content', delivery.forget);
    return;
  }
  await dispatch(showChurch(church, false));
  if (await dispatch(openTenant(church))) void dispatch(initTenantAfterLoad(church));
};
