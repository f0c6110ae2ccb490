// Writes to the scheduler about an assignment or about an open position.
import { useState } from 'react';
import { servingAnalytics } from '@/hmt/core/analytics';
import type { ApiResult } from '@/hmt/core/api/types';
import type { SchedulerMessageContent } from '@/hmt/core/apiTypes/servingRecords';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { FormScrollView } from '@/hmt/kit/forms/FormScrollView';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { TextField } from '@/hmt/kit/inputs/TextField';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { useLeaveWhenDone, useNavigationParams } from '@/hmt/kit/navigation/hooks';
import { MAY_BE_SENT, useKeepChanges } from '@/hmt/kit/navigation/useDiscardQuestion';
import { fixedButtonScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import { convertToInt } from '@/lib/convertToInt';

const messageScheduler =
  (
    scheduleId: number,
    message: string,
    assignmentId?: string,
    eventPositionId?: number,
  ): ModuleThunk<Promise<ApiResult>> =>
  (_dispatch, _getState, api) => {
    servingAnalytics.sendEvent('MessageScheduler', assignmentId || eventPositionId, {
      Source: assignmentId ? 'assignment' : 'open position',
    });
    const data: SchedulerMessageContent = {
      assignmentId: convertToInt(assignmentId, undefined),
      eventPositionId,
      message,
    };
    return api.post(`scheduling/schedules/${scheduleId}/message_schedulers`, { data });
  };

export function ServingMessageSchedulerScreen() {
  const {
    scheduleId = 0,
    assignmentId,
    eventPositionId,
  } = useNavigationParams<'ServingMessageScheduler'>() ?? {};
  const [message, setMessage] = useState('');
  useKeepChanges(() => message !== '');
  const [send, isSending] = useSubmit(useBoundAction(messageScheduler), {
    unansweredText: MAY_BE_SENT,
    onSuccess: useLeaveWhenDone(),
  });
  return (
    <>
      <ScreenHeader title="Message Scheduler" />
      <FormScrollView contentContainerStyle={contentStyle} style={fixedButtonScrollStyle}>
        <TextField
          label="Message"
          minHeight={150}
          multiline
          onChangeText={setMessage}
          placeholder="Start typing..."
          testID="messageSchedulerInput"
          value={message}
        />
      </FormScrollView>
      <FixedActionButton
        disabled={message === ''}
        isPending={isSending}
        onPress={() => void send(scheduleId, message, assignmentId, eventPositionId)}
        text="send"
      />
    </>
  );
}

const contentStyle = { paddingVertical: 24 };
