// Start-up of a single-church app: the church comes from the bundled content, and its server may update it.

import { attempt } from '@/app/core/errors/attempt';
import type { RootState, Thunk } from '@/app/core/store/state';
import { setTenants } from '@/app/lifecycle/church/church';
import { initTenant } from '@/app/lifecycle/church/loadChurch';
import { updateTenantAndRunChecks } from '@/app/lifecycle/updates/fetchChurch';
import { applyNewDb, downloadContentDb } from '@/app/lifecycle/updates/newContent';
import {
  finalizePushCategoryOnboarding,
  getPushCategoriesOnboarded,
  initPushCategoriesFromActiveTenant,
} from '@/app/messages/categories/pushCategories';
import { type ChurchInContent, mapToTenant } from '@/app/services/mobile/churchRecord';
import { CampusDao } from '@/app/storage/content/CampusDao';
import { delivery } from '@/app/storage/content/delivery';
import { PushCategoryDao } from '@/app/storage/content/PushCategoryDao';
import { SettingsDao } from '@/app/storage/content/SettingsDao';
import { TENANT_API_TIMEOUT_MS, TenantLoadStatus } from '@/app/tenant/names';
import type { Tenant } from '@/app/tenant/record';
import {
  getActiveTenant,
  getTenantLoadedFromDB,
  setTenantLoadedFromDB,
  setTenantLoadStatus,
  tenantOnboardedFromDb,
} from '@/app/tenant/tenant';
import { withTimeout } from '@/lib/async/withTimeout';

export const getTenantSettingsFromDb = async () => (await new SettingsDao().getAll()) ?? [];
export const getTenantCampusesFromDb = async () => (await new CampusDao().getAll()) ?? [];

export async function getTenantFromDb(): Promise<Tenant> {
  const settings = await getTenantSettingsFromDb();
  const campuses = await getTenantCampusesFromDb();
  const record = Object.fromEntries(settings.map(({ id, val }) => [id, val]));
  return mapToTenant({ ...record, campuses } as ChurchInContent, true);
}

/** The categories are offered later, when the church could not be asked for them. */
export async function isOnlinePromptDue(state: RootState): Promise<boolean> {
  if (!getTenantLoadedFromDB(state)) return false;
  return Boolean((await new PushCategoryDao().getPushCategories())?.length);
}

export const setTenantOnboardedFromDB = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(tenantOnboardedFromDb(await isOnlinePromptDue(getState())));
};

/** For a church whose tabs are there: the steps go on with what could be had. */
export const fetchStandaloneTenantWithTimeout = (): Thunk<Promise<Tenant>> => async dispatch => {
  const church = await dispatch(fetchOwnChurch());
  dispatch(setTenantLoadStatus(TenantLoadStatus.LOADED));
  return church;
};

/**
 * Gives the church as its server describes it or, when that takes too long or fails, as the content does. The
 * offline step stays until the church is loaded: without tabs, nothing else could be rendered.
 */
export const fetchOwnChurch = (): Thunk<Promise<Tenant>> => async (dispatch, getState) => {
  dispatch(setTenantLoadStatus(TenantLoadStatus.FETCHING));
  const shipped = await getTenantFromDb();
  try {
    await withTimeout(
      dispatch(updateTenantAndRunChecks(shipped.tenantId)),
      TENANT_API_TIMEOUT_MS,
      'The church takes too long to answer',
    );
    await dispatch(updateShippedContent(shipped));
    dispatch(setTenantLoadedFromDB(false));
  } catch (error) {
    console.warn('The church comes from the content', error);
    dispatch(setTenantLoadStatus(TenantLoadStatus.TIMEOUT));
    dispatch(setTenantLoadedFromDB());
    await dispatch(setTenants(shipped));
    if (shipped.campuses.length === 0) {
      dispatch(finalizePushCategoryOnboarding());
      await dispatch(setTenantOnboardedFromDB());
    }
  }
  return getActiveTenant(getState()) ?? shipped;
};

const updateShippedContent =
  (shipped: Tenant): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const published = getActiveTenant(getState())?.currentDbInfo.dbVersion;
    if (!published || published === shipped.currentDbInfo.dbVersion) return;
    if (!(await dispatch(downloadContentDb(false)))) throw new Error('Its content could not be fetched');
    await dispatch(applyNewDb());
  };

/** A church that was just fetched needs no update. */
export const loadStandaloneTenant =
  (church: Tenant, skipUpdate: boolean): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    await attempt('Taking over the shipped content', delivery.adoptShipped);
    void dispatch(initTenant(church));
    if (!skipUpdate) {
      await attempt('Fetching the church', () => dispatch(updateTenantAndRunChecks(church.tenantId)));
    }
    dispatch(initPushCategoriesFromActiveTenant(!getPushCategoriesOnboarded(getState())));
  };
