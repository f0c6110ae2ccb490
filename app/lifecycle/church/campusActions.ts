// Thunks that select a campus and report it to the church's server.

import { Analytics } from '@/app/core/analytics/analytics';
import type { RootState, Thunk } from '@/app/core/store/state';
import { CampusService } from '@/app/services/mobile/campuses';
import { getCampus, getSelectedCampusUuid, removeCampus, selectCampusWithTenant } from '@/app/tenant/campus';
import type { Tenant } from '@/app/tenant/record';
import {
  getActiveTenant,
  getCampusBeforeAdding,
  getMatchedTenant,
  setCampusBeforeAdding,
} from '@/app/tenant/tenant';
import { Storage } from '@/platform/keyValue/keys';
import { initRoots } from './loadTabs';

/** A church that is being set up goes before the one that is shown. */
const getCurrentTenant = (state: RootState) => getMatchedTenant(state) ?? getActiveTenant(state);

/** While a church is being added, the server still knows the phone by the old one. */
async function registerCampus(uuid: string, tenantId: string): Promise<void> {
  const service = new CampusService();
  if ((await service.getTenantId()) === tenantId) await service.setDeviceCampus(uuid);
}

/** Nobody waits for the server: a registration that fails is attempted again when the user returns to the app. */
export const createSelectCampusAction =
  (uuid: string): Thunk<void> =>
  (dispatch, getState) => {
    const tenant = getCurrentTenant(getState());
    if (!tenant) return;
    dispatch(selectCampusWithTenant(uuid, tenant.tenantId));
    void registerCampus(uuid, tenant.tenantId);
  };

export const clearCampus = (): Thunk<void> => (dispatch, getState) => {
  const tenant = getCurrentTenant(getState());
  if (tenant) dispatch(removeCampus(tenant.tenantId));
};

/** Without a campus, the choice is forgotten. */
export const manageCampus =
  (uuid: string | null = null): Thunk<void> =>
  dispatch =>
    dispatch(uuid ? createSelectCampusAction(uuid) : clearCampus());

export const selectCampus =
  (uuid: string): Thunk<void> =>
  dispatch => {
    dispatch(createSelectCampusAction(uuid));
    if (uuid) Analytics.saveEvent({ event: 'SelectCampus', attributes: { UUID: uuid } });
  };

/** Undoes what the finder did to the former church's campus under "Add a church". */
export const restoreCampusBeforeAdding = (): Thunk<void> => (dispatch, getState) => {
  const before = getCampusBeforeAdding(getState());
  if (!before) return;
  const { tenantId, uuid } = before;
  dispatch(setCampusBeforeAdding(null));
  if (uuid === (getCampus(getState()).selectedCampuses[tenantId] ?? '')) return;
  dispatch(uuid ? selectCampusWithTenant(uuid, tenantId) : removeCampus(tenantId));
  if (uuid) void registerCampus(uuid, tenantId);
};

/** The tabs and the home cards follow. */
export const switchCampus =
  (uuid: string): Thunk<Promise<void>> =>
  async dispatch => {
    dispatch(selectCampus(uuid));
    await dispatch(initRoots());
  };

export const createSelectOldCampusAction =
  (uuid: string, tenant?: Tenant | null): Thunk<void> =>
  dispatch => {
    if (tenant) dispatch(selectCampusWithTenant(uuid, tenant.tenantId));
  };

/** An older version of the app kept one campus for the whole phone. */
export const retrieveOldCampus =
  (tenant?: Tenant | null): Thunk<Promise<void>> =>
  async (dispatch, getState, { storage }) => {
    if (getSelectedCampusUuid(getState())) return;
    const uuid = await storage.getItem(Storage.CAMPUS_SELECTED);
    if (!uuid) return;
    void storage.removeItem(Storage.CAMPUS_SELECTED);
    dispatch(createSelectOldCampusAction(uuid, tenant));
  };
