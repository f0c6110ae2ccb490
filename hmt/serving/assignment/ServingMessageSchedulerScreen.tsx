import { useState } from 'react';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { FormScrollView } from '@/hmt/kit/forms/FormScrollView';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { TextField } from '@/hmt/kit/inputs/TextField';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { useLeaveWhenDone, useNavigationParams } from '@/hmt/kit/navigation/hooks';
import { fixedButtonScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import { messageScheduler } from './messageScheduler';

export function ServingMessageSchedulerScreen() {
  const {
    scheduleId = 0,
    assignmentId,
    eventPositionId,
  } = useNavigationParams<'ServingMessageScheduler'>() ?? {};
  const [message, setMessage] = useState('');
  const [send, isSending] = useSubmit(useBoundAction(messageScheduler), { onSuccess: useLeaveWhenDone() });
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
