import { servingAnalytics } from '@/hmt/core/analytics';
import type { ApiResult } from '@/hmt/core/api/types';
import { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import type { OpenEventPosition, TakePositionContent } from '@/hmt/core/apiTypes/servingRecords';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { formatDate, OWN_OFFSET } from '@/hmt/kit/format/dates';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { servingOpenPositionModule } from './servingOpenPositionModule';

/** Assigns the position to the person that it is offered to. Then it leaves the store. */
export const acceptOpenPosition =
  ({ id, individualId, eventPosition }: OpenEventPosition): ModuleThunk<Promise<ApiResult>> =>
  async (dispatch, _, api) => {
    const data: TakePositionContent = {
      individualIds: [individualId],
      notifyScheduleOrganizer: true,
      status: AssignmentStatus.Accepted,
      updateExistingStatus: true,
      updateNotified: true,
    };
    const url = `scheduling/event_positions/${eventPosition.id}/assignments`;
    const result = await api.post(url, { data });
    if (result.error) return result;
    servingAnalytics.sendEvent('OpenPositionTaken', id);
    dispatch(servingOpenPositionModule.removeEntity, id);
    return result;
  };

/** Tells the user if it failed. `leave` closes the position's own screen. */
export function useTakeOpenPosition(leave?: () => void) {
  const accept = useBoundAction(acceptOpenPosition);
  const acceptAndLeave = async (position: OpenEventPosition) => {
    const result = await accept(position);
    // Whoever has taken it can't load it any more. The list below tells whether it is still open.
    if (result.error?.isOutcomeUnknown) leave?.();
    return result;
  };
  return useSubmit(acceptAndLeave, {
    errorText: 'Error accepting position, please try again',
    unansweredText: ({ eventPosition: { position, start } }) =>
      `You may have taken “${position.name}” on ${formatDate(start, 'MMMM d', OWN_OFFSET)}.`,
    onSuccess: leave,
  });
}
