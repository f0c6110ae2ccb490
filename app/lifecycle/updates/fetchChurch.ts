// Refetches the active church's record, then checks for newer content, bundle and app versions.

import { attempt } from '@/app/core/errors/attempt';
import type { Thunk } from '@/app/core/store/state';
import { isShown, loadActivatedTenants, setTenants, storedChurch } from '@/app/lifecycle/church/church';
import { getTenantFromApi } from '@/app/lifecycle/church/getTenantFromApi';
import { getEntitledProfileTabs, setCroppingInProgress, updateProfileTabs } from '@/app/profile/profile';
import { CampusService } from '@/app/services/mobile/campuses';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { TenantLoadStatus } from '@/app/tenant/names';
import type { Tenant } from '@/app/tenant/record';
import { getTenantLoadStatus } from '@/app/tenant/tenant';
import { checkVersions } from './checkVersions';

export const runChecks =
  (church: Tenant, isCheckingVersions = true): Thunk<Promise<void>> =>
  async dispatch => {
    await dispatch(setTenants(church));
    if (isCheckingVersions) void attempt('Checking the versions', () => dispatch(checkVersions()));
  };

/** False when another church is on its way by now; whoever asked ends as well. Rejects without an answer. */
export const updateTenantAndRunChecks =
  (tenantId: string): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const church = await getTenantFromApi(tenantId);
    const isConnecting = getTenantLoadStatus(getState()) === TenantLoadStatus.LOADING;
    if (isConnecting || !isShown(getState(), tenantId)) return false;
    dispatch(updateProfileTabs(getEntitledProfileTabs(getState())));
    await dispatch(runChecks(church));
    return true;
  };

/** Brings the church up to date when the user returns. Rejects when its server gives no answer. */
export const reloadApp = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(setCroppingInProgress(false));
  const church = await dispatch(storedChurch());
  if (!church || !(await dispatch(updateTenantAndRunChecks(church.tenantId)))) return;
  await dispatch(loadActivatedTenants());
  if (!isShown(getState(), church.tenantId)) return;
  await new CampusService().attemptCampusRegistration(getSelectedCampusUuid(getState()));
};
