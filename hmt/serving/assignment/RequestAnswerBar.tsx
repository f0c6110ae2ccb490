// The two answers to a request. Either one closes the screen once the server has taken it.
import type { ApiResult } from '@/hmt/core/api/types';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useLeaveWhenDone } from '@/hmt/kit/navigation/hooks';
import { ButtonBar, useButtons } from '@/hmt/serving/components/ButtonBar';

type Answer = (requestId: number) => ModuleThunk<Promise<ApiResult>>;

interface Props {
  requestId: number;
  accept: Answer;
  decline: Answer;
}

export function RequestAnswerBar({ requestId, accept, decline }: Props) {
  const options = { onSuccess: useLeaveWhenDone() };
  const [sendAccept, isAccepting] = useSubmit(useBoundAction(accept), options);
  const [sendDecline, isDeclining] = useSubmit(useBoundAction(decline), options);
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
