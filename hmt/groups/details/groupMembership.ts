// Joining and leaving a group.

import { groupMembersAnalytics } from '@/hmt/core/analytics';
import type { ApiResult } from '@/hmt/core/api/types';
import type { IndividualGroup } from '@/hmt/core/apiTypes/groupRecords';
import { IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';
import { groupModule } from '@/hmt/core/records/groupModule';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { individualGroupModule } from '@/hmt/groups/model/individualGroupModule';
import { showConfirmationAlert } from '@/platform/alert/dialogs';

/** In some groups the leaders have to agree first: the new status tells. */
export const joinGroup =
  (groupId: number, individualId: number): ModuleThunk<Promise<ApiResult<IndividualGroup>>> =>
  async dispatch => {
    const membership = { individualId, groupId };
    const result = await dispatch(individualGroupModule.joinGroup.execute, membership);
    const { data, error } = result;
    if (data?.status || (error && !error.isOutcomeUnknown)) return result;
    // The answer may be too short to tell the status. If only the answer was lost, a second try would be refused.
    const current = await dispatch(individualGroupModule.getIndividualGroup.execute, membership);
    const status = current.data?.status;
    return status && status !== IndividualGroupStatus.Invited ? current : result;
  };

interface LeaveOutcome {
  /** False also if the user has changed their mind. */
  hasLeft: boolean;
  error?: unknown;
}

type Leave<Args extends unknown[] = []> = (
  groupId: number,
  individualId: number,
  ...args: Args
) => ModuleThunk<Promise<LeaveOutcome>>;

/** Also declines an invitation. */
export const leaveGroup: Leave<[confirm?: boolean]> =
  (groupId, individualId, confirm = true) =>
  async (dispatch, getState) => {
    const name = groupModule.entitySelector(groupId)(getState())?.name ?? '';
    const isSure =
      !confirm ||
      (await showConfirmationAlert({
        title: 'Leave Group?',
        message: `Are you sure you want to leave ${name}?`,
        confirmationText: 'Leave',
      }));
    if (!isSure) return { hasLeft: false };
    groupMembersAnalytics.sendEvent('Left', groupId);
    const membership = { individualId, groupId };
    const { error } = await dispatch(individualGroupModule.leaveGroup.execute, membership);
    if (error) return { hasLeft: false, error };
    // For what the user may do in the group from now on.
    await dispatch(individualGroupModule.getIndividualGroup.execute, membership);
    return { hasLeft: true };
  };

/** If the leaders have accepted the user meanwhile, that means to leave the group, and so the user is asked. */
export const withdrawRequest: Leave = (groupId, individualId) => async dispatch => {
  const membership = { individualId, groupId };
  const { data, error } = await dispatch(individualGroupModule.getIndividualGroup.execute, membership);
  if (error || !data?.status) return { hasLeft: !error, error };
  return dispatch(leaveGroup, groupId, individualId, data.status !== IndividualGroupStatus.Requesting);
};
