// Thunks that submit the onboarding steps' choices and open the tabs after the last step.

import type { Thunk } from '@/app/core/store/state';
import { manageCampus } from '@/app/lifecycle/church/campusActions';
import { initRoots } from '@/app/lifecycle/church/loadTabs';
import { isOnlinePromptDue } from '@/app/lifecycle/start/singleChurch';
import * as pushCategories from '@/app/messages/categories/pushCategories';
import { setUserCompletedProfileOnboarding } from '@/app/profile/profile';
import type { Campus } from '@/app/storage/content/rows';
import { getUnfinalizedCampus, setUnfinalizedCampus } from '@/app/tenant/campus';
import { getActiveTenantUuid, tenantOnboardedFromDb } from '@/app/tenant/tenant';

/**
 * Everything that ends the steps happens in the tick in which the tabs appear: each state in between would be
 * rendered.
 */
const openTabs =
  (endProfileStep?: () => void): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const tenantId = getActiveTenantUuid(getState());
    const campus = getUnfinalizedCampus(getState())?.uuid;
    const isPromptDue = await isOnlinePromptDue(getState());
    let isMade = false;
    const make = () => {
      isMade = true;
      if (campus) dispatch(manageCampus(campus));
      dispatch(tenantOnboardedFromDb(isPromptDue));
      dispatch(pushCategories.finalizePushCategoryOnboarding());
      endProfileStep?.();
    };
    await dispatch(initRoots({ campus, make }));
    if (isMade || getActiveTenantUuid(getState()) !== tenantId) return;
    // New content has come in between, and was read without the choice.
    make();
    await dispatch(initRoots());
  };

let opening: Promise<void> | undefined;

/** A second press on the last step changes nothing. */
const openTabsOnce =
  (endProfileStep?: () => void): Thunk<Promise<void>> =>
  dispatch => {
    opening ??= dispatch(openTabs(endProfileStep)).finally(() => {
      opening = undefined;
    });
    return opening;
  };

/** The steps are done: what was chosen counts, and the tabs open. */
export const submitOnboarding = () => openTabsOnce();

/** The campus counts when the last step is done. */
export const submitCampus =
  (campus: Campus, done: boolean): Thunk<Promise<void>> =>
  async dispatch => {
    dispatch(setUnfinalizedCampus(campus));
    if (done) await dispatch(submitOnboarding());
  };

/** For a user who has chosen categories in the midst of the app. */
export const selectPushCategories = (): Thunk<Promise<void>> => async dispatch => {
  dispatch(pushCategories.selectPushCategories());
  await dispatch(initRoots());
};

export const submitPushCategoryExclusions =
  (categories: { uuid: string }[], done: boolean): Thunk<Promise<void>> =>
  async dispatch => {
    dispatch(pushCategories.setPushCategories(categories));
    if (done) await dispatch(submitOnboarding());
  };

/** The user has a profile, or wants none. */
export const completeOnboarding =
  (submit: boolean): Thunk<Promise<void>> =>
  async dispatch => {
    const endProfileStep = () => dispatch(setUserCompletedProfileOnboarding());
    if (submit) await dispatch(openTabsOnce(endProfileStep));
    else endProfileStep();
  };
