// Slice of the user's selected push categories and the notification permission.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { createSelector } from 'reselect';
import { Analytics } from '@/app/core/analytics/analytics';
import { featureFlags } from '@/app/core/config/flags';
import { createRoutine } from '@/app/core/routines/routine';
import { pushCategoryActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState, Thunk } from '@/app/core/store/state';
import { DeviceService } from '@/app/services/mobile/devices';
import type { PushCategory } from '@/app/storage/content/rows';
import { getActiveTenantPushCategories, getActiveTenantUuid } from '@/app/tenant/tenant';
import { DeviceUtil } from '@/platform/device';
import { forgiving } from '@/platform/keyValue/forgiving';
import { Storage } from '@/platform/keyValue/keys';

export const PushNotificationStatus = {
  /** The owner of the phone has not been asked yet. */
  INIT: 'INIT',
  ON: 'ON',
  OFF: 'OFF',
} as const;
export type PushNotificationStatus = (typeof PushNotificationStatus)[keyof typeof PushNotificationStatus];

export interface PushCategoryState {
  /** As the church's content has them. */
  categories: PushCategory[];
  /**
   * Not tied to the permission or to a save: only the open and close actions change it.
   */
  categoryModalOpen: boolean;
  /** Uuids of those that the user doesn't want: one list for the churches of this phone. */
  excluded: string[];
  /** By the church's id: whether its categories have been chosen. */
  onboardedTenants: Record<string, boolean>;
  pnStatus: PushNotificationStatus;
}

/**
 * Types only. The key has to be the one under which the feature registers the reducer.
 */
declare module '@/app/core/store/state' {
  interface RootState {
    push_category: PushCategoryState;
  }
}

/** Older ones show notifications without a question. */
export const doesAndroidAsk = ({ os, osVersion }: Pick<typeof DeviceUtil, 'os' | 'osVersion'>) =>
  os === 'android' && osVersion >= 33 && featureFlags.ANDROID_13_UPGRADE();

/**
 * Worked out once, when the module loads, so a flag that changes later doesn't alter the initial
 * status. Android with version 31 starts as ON, with version 33 and the flag set as INIT.
 */
const isAsked = DeviceUtil.os === 'ios' || doesAndroidAsk(DeviceUtil);

const initialState: PushCategoryState = {
  categories: [],
  categoryModalOpen: false,
  excluded: [],
  onboardedTenants: {},
  pnStatus: isAsked ? PushNotificationStatus.INIT : PushNotificationStatus.ON,
};

export const setPushNotificationsPermissions = createAction<PushNotificationStatus>(types.SET_PN_PERMISSIONS);
export const pushCategoryInit = createAction(
  types.PUSH_CATEGORY_INIT,
  (excluded?: string[], tenantId?: string) => ({ payload: { excluded, tenantId } }),
);
const withUuid = (uuid: string) => ({ payload: { uuid } });
const include = createAction(types.PUSH_CATEGORY_INCLUDE, withUuid);
const exclude = createAction(types.PUSH_CATEGORY_EXCLUDE, withUuid);
const withTenantId = (tenantId: string) => ({ payload: { tenantId } });
export const pushCategoriesOnboarded = createAction(types.PUSH_CATEGORIES_ONBOARDED, withTenantId);
export const removeOnboardedTenant = createAction(types.REMOVE_ONBOARDED_TENANT, withTenantId);
export const putPushCategories = createAction(types.PUT_PUSH_CATEGORIES, (categories: PushCategory[]) => ({
  payload: { categories },
}));
export const openPushCategoryModal = createAction(types.OPEN_PUSH_CATEGORY_MODAL);
export const closePushCategoryModal = createAction(types.CLOSE_PUSH_CATEGORY_MODAL);
/** The user has chosen: the tabs begin anew. */
export const selectPushCategories = createAction(types.SELECT_PUSH_CATEGORIES);
/**
 * Neither outcome of a save changes this slice. After an error the user's choice stays, and
 * saveIfChanged can send it again.
 */
export const saveSuccess = createAction(types.PUSH_CATEGORY_SAVE_SUCCESS);
export const saveError = (response: unknown) => ({ type: types.PUSH_CATEGORY_SAVE_ERROR, response });

/**
 * The triggers below only start sagas. The saga for saving ends in the save thunk of this file.
 */
export const applyPushCategoryChangeRoutine = createRoutine(types.APPLY_PUSH_CATEGORY_CHANGE);
export const fetchPushCategoryRoutine = createRoutine(types.FETCH_PUSH_CATEGORIES);
export const savePushCategoriesRoutine = createRoutine(types.SAVE_PUSH_CATEGORIES);
export const applyPushCategoryChange = () => applyPushCategoryChangeRoutine.trigger();
export const fetchPushCategories = () => fetchPushCategoryRoutine.trigger();
export const savePushCategories = () => savePushCategoriesRoutine.trigger();

const isStatus = (value: unknown) => Object.values<unknown>(PushNotificationStatus).includes(value);

export const pushCategoryReducer = createReducer(initialState, on =>
  on
    .addCase(setPushNotificationsPermissions, (state, { payload }) => {
      // Checked at run time too: an unknown value leaves the former status.
      if (isStatus(payload)) state.pnStatus = payload;
    })
    .addCase(pushCategoryInit, (state, { payload: { excluded, tenantId } }) => {
      // Without a list the whole action is ignored, and the church isn't registered either.
      if (!Array.isArray(excluded)) return;
      state.excluded = excluded;
      // False means known here, but not chosen yet. A church that has already been onboarded keeps
      // its true.
      if (tenantId) state.onboardedTenants[tenantId] ??= false;
    })
    .addCase(exclude, (state, { payload: { uuid } }) => {
      // Keeps each uuid at most once in the list.
      if (typeof uuid === 'string' && !state.excluded.includes(uuid)) state.excluded.push(uuid);
    })
    .addCase(include, (state, { payload }) => {
      // A uuid that isn't excluded leaves the same contents in a new array. The selector hides
      // that from its users.
      state.excluded = state.excluded.filter(uuid => uuid !== payload.uuid);
    })
    .addCase(pushCategoriesOnboarded, (state, { payload: { tenantId } }) => {
      if (tenantId) state.onboardedTenants[tenantId] = true;
    })
    .addCase(removeOnboardedTenant, (state, { payload }) => {
      delete state.onboardedTenants[payload.tenantId];
    })
    .addCase(putPushCategories, (state, { payload }) => {
      state.categories = payload.categories;
    })
    .addCase(openPushCategoryModal, state => {
      state.categoryModalOpen = true;
    })
    .addCase(closePushCategoryModal, state => {
      state.categoryModalOpen = false;
    }),
);

/** What is read again from the content is mostly the same again, and re-renders nothing. */
const likeBefore = {
  memoizeOptions: {
    // When the JSON is equal, the selector returns its former result, so the reference stays the
    // same. The order of elements and of keys counts as a difference.
    resultEqualityCheck: (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other),
  },
};

export const getPushCategories = (state: RootState) => state.push_category;
export const getPushCategoriesExcluded = createSelector(
  getPushCategories,
  slice => slice.excluded ?? [],
  likeBefore,
);
export const getCategories = createSelector(getPushCategories, slice => slice.categories ?? [], likeBefore);
export const getOnbordedTenants = (state: RootState) => getPushCategories(state).onboardedTenants;
/**
 * A church that was never registered and one that is still false both read as not onboarded.
 */
export const getPushCategoriesOnboarded = (state: RootState) =>
  getOnbordedTenants(state)[getActiveTenantUuid(state)] ?? false;
export const getCategoryModalOpen = (state: RootState) => getPushCategories(state).categoryModalOpen;
export const getPushNotificationStatus = (state: RootState) => getPushCategories(state).pnStatus;
/**
 * Selected is derived and not stored. With categories a and b and b excluded, a is selected and b
 * isn't. A category that the content adds later is therefore selected until its uuid is excluded.
 */
export const getCategoriesUpdated = createSelector(
  getCategories,
  getPushCategoriesExcluded,
  (categories, excluded) =>
    categories.map(category => ({ ...category, selected: !excluded.includes(category.uuid) })),
);

const reportChoice = (uuid: string, isWanted: boolean) =>
  Analytics.saveEvent({ event: 'SelectPushCategory', attributes: { UUID: uuid, State: String(isWanted) } });

/**
 * Calling this already reports the choice, even before the action is dispatched, so call it only
 * for a real choice by the user. The same holds for its counterpart below.
 */
export function includePushCategory(uuid: string) {
  reportChoice(uuid, true);
  return include(uuid);
}

export function excludePushCategory(uuid: string) {
  reportChoice(uuid, false);
  return exclude(uuid);
}

/** The server hears of it when the choice is saved. */
export const togglePushCategory =
  (uuid: string): Thunk<void> =>
  (dispatch, getState) => {
    // Read at the time of the dispatch and not of the render, so two quick presses switch the
    // category off and on again.
    const isExcluded = getPushCategoriesExcluded(getState()).includes(uuid);
    dispatch(isExcluded ? includePushCategory(uuid) : excludePushCategory(uuid));
  };

/**
 * The end of the queue of saves, shared by all callers in the app.
 */
let saving = Promise.resolve();

/** Never rejects. One at a time, so that the server ends with the newest choice. */
export const save = (): Thunk<Promise<void>> => dispatch => {
  // A rejection would make then() skip every later save, so send has to catch its own failures.
  // The returned promise settles once this save and those before it are done.
  saving = saving.then(() => dispatch(send()));
  return saving;
};

/** For a choice that was left unconfirmed or couldn't be saved: the server would send what the user has switched off. */
export const saveIfChanged =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, { storage }) => {
    // A save that is still running hasn't stored its list yet. Comparing before it ends would send
    // the same choice twice.
    await saving;
    const saved = (await forgiving(storage).getItemFromStorage(Storage.PUSH_CATEGORIES_EXCLUDED)) ?? '';
    // The stored text is the list as last saved, joined by commas. Order counts: "a,b" and "b,a"
    // differ, which costs one more request.
    const isCurrent = saved === getPushCategoriesExcluded(getState()).join(',');
    // Where the user hasn't finished choosing there is no choice to send yet.
    if (!isCurrent && getPushCategoriesOnboarded(getState())) await dispatch(save());
  };

const send =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, { storage }) => {
    // Read when this save's turn comes, not when it was asked for. If a and then b are switched
    // off while another save runs, both waiting saves send a and b.
    const excluded = getPushCategoriesExcluded(getState());
    const tenantId = getActiveTenantUuid(getState());
    try {
      // Replaces nothing locally: the complete list of unwanted uuids goes out, not just the last
      // change.
      await new DeviceService().savePushCategories({ push_categories: excluded });
      // What one church's server knows says nothing of the next one's.
      if (getActiveTenantUuid(getState()) === tenantId) {
        // Stored only after the server has accepted the list. After a failure the old text
        // remains, and so saveIfChanged can notice the difference.
        await storage.setItem(Storage.PUSH_CATEGORIES_EXCLUDED, excluded.join(','));
      }
      dispatch(saveSuccess());
    } catch (error) {
      // Caught and not thrown again, for the sake of the queue. Callers learn of the failure from
      // the action.
      console.warn('The push categories are not saved', error);
      dispatch(saveError(error));
    }
  };

/**
 * Drops empty entries and repeats, and keeps the first place of each: a, b, a becomes a, b.
 */
const unique = (uuids: string[]) => [...new Set(uuids.filter(Boolean))];

/** For a church that is new here, only the categories that it sends by default are wanted. */
export const initPushCategoriesFromActiveTenant =
  (addOptional: boolean): Thunk<void> =>
  (dispatch, getState) => {
    // Only an explicit true counts as sent by default. False, null and a missing value all make
    // the category optional.
    const optional = (getActiveTenantPushCategories(getState()) ?? [])
      .filter(category => category.default_subscription !== true)
      .map(({ uuid }) => uuid);
    const excluded = getPushCategoriesExcluded(getState());
    // Without addOptional the list stays as it is, but the church is still registered. With it,
    // optional categories that the user has switched on are excluded again, so it doesn't suit a
    // church whose categories are already chosen. Nothing is sent to the server here.
    dispatch(
      pushCategoryInit(
        addOptional ? unique([...excluded, ...optional]) : excluded,
        getActiveTenantUuid(getState()),
      ),
    );
  };

/** Adds them to those that the user doesn't want. The server is told, and not waited for. */
export const setPushCategories =
  (categories: { uuid: string }[]): Thunk<void> =>
  (dispatch, getState) => {
    const excluded = [...getPushCategoriesExcluded(getState()), ...categories.map(({ uuid }) => uuid)];
    // Has to come before the save, which reads the list from the state.
    dispatch(pushCategoryInit(unique(excluded), getActiveTenantUuid(getState())));
    void dispatch(save());
  };

/**
 * From here on saveIfChanged may send the choice for this church.
 */
export const finalizePushCategoryOnboarding = (): Thunk<void> => (dispatch, getState) => {
  dispatch(pushCategoriesOnboarded(getActiveTenantUuid(getState())));
};
