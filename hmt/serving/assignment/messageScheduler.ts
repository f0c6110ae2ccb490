import { servingAnalytics } from '@/hmt/core/analytics';
import type { SchedulerMessageContent } from '@/hmt/core/apiTypes/servingRecords';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { convertToInt } from '@/lib/convertToInt';

/** Writes about an assignment or about an open position. Resolves to whether it succeeded. */
export const messageScheduler =
  (
    scheduleId: number,
    message: string,
    assignmentId?: string,
    eventPositionId?: number,
  ): ModuleThunk<Promise<boolean>> =>
  async (_dispatch, _getState, api) => {
    servingAnalytics.sendEvent('MessageScheduler', assignmentId || eventPositionId, {
      Source: assignmentId ? 'assignment' : 'open position',
    });
    const data: SchedulerMessageContent = {
      assignmentId: convertToInt(assignmentId, undefined),
      eventPositionId,
      message,
    };
    const { error } = await api.post(`scheduling/schedules/${scheduleId}/message_schedulers`, { data });
    return !error;
  };
