// Refetches the active church's record, then checks for newer content, bundle and app versions.

import { attempt } from '@/app/core/errors/attempt';
import type { Thunk } from '@/app/core/store/state';
import { isShown, setTenants } from '@/app/lifecycle/church/church';
import { getTenantFromApi } from '@/app/lifecycle/church/getTenantFromApi';
import { getEntitledProfileTabs, updateProfileTabs } from '@/app/profile/profile';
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
