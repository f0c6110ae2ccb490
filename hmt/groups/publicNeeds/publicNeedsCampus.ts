// Loads the public needs of the campus that they are shown for.
import { publicNeedsAnalytics } from '@/hmt/core/analytics';
import type { ApiResult } from '@/hmt/core/api/types';
import type { PublicNeed } from '@/hmt/core/apiTypes/needRecords';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { publicNeedModule } from './publicNeedModules';
import { publicNeedsCampusActions, publicNeedsCampusSelectors } from './publicNeedsState';

const { execute, actions } = publicNeedModule.getPublicNeeds;

export const getPublicNeedsByCampus =
  (): ModuleThunk<Promise<ApiResult<PublicNeed[]>>> => (dispatch, getState) =>
    dispatch(execute, { campusId: publicNeedsCampusSelectors.getCampusId(getState()) });

export const changePublicNeedsCampus =
  (campusId: number): ModuleThunk<Promise<void>> =>
  async (dispatch, getState) => {
    publicNeedsAnalytics.sendEvent('CampusChanged');
    if (publicNeedsCampusSelectors.getCampusId(getState()) === campusId) return;
    // All campuses share one list, which would show the other campus's needs if the request failed.
    dispatch(actions.replaceItems([]));
    dispatch(publicNeedsCampusActions.set(campusId));
    await dispatch(getPublicNeedsByCampus);
  };
