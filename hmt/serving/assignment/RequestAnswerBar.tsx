// The two answers to a request. Either one closes the screen once the server has taken it.
import type { ApiResult } from '@/hmt/core/api/types';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useLeaveWhenDone } from '@/hmt/kit/navigation/hooks';
import { MAY_BE_ANSWERED } from '@/hmt/serving/actions';
import { ButtonBar, useButtons } from '@/hmt/serving/components/ButtonBar';

type Answer = (requestId: number) => ModuleThunk<Promise<ApiResult>>;

interface Props {
  requestId: number;
  accept: Answer;
  decline: Answer;
}

export function RequestAnswerBar({ requestId, accept, decline }: Props) {
  const leave = useLeaveWhenDone();
  const options = { unansweredText: MAY_BE_ANSWERED, onSuccess: leave };
  /** After a lost reply, the list below tells whether the answer has arrived. */
  const leaveIfUnknown = (send: (requestId: number) => Promise<ApiResult>) => async (id: number) => {
    const result = await send(id);
    if (result.error?.isOutcomeUnknown) leave();
    return result;
  };
  const [sendAccept, isAccepting] = useSubmit(leaveIfUnknown(useBoundAction(accept)), options);
  const [sendDecline, isDeclining] = useSubmit(leaveIfUnknown(useBoundAction(decline)), options);
  const disabled = isAccepting || isDeclining;
  const buttons = useButtons(
    () => [
      {
        text: 'decline',
        color: 'red',
        disabled,
        isPending: isDeclining,
        onPress: () => void sendDecline(requestId),
        testID: 'decline',
      },
      {
        text: 'accept',
        color: 'green',
        disabled,
        isPending: isAccepting,
        onPress: () => void sendAccept(requestId),
        testID: 'accept',
      },
    ],
    [disabled, isAccepting, isDeclining, sendAccept, sendDecline, requestId],
  );
  return <ButtonBar buttons={buttons} />;
}
