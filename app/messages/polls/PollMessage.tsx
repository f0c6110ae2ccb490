// A message that asks a question: connects its poll to the store, and keeps the results fresh.
import { useState } from 'react';
import { View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getPrimaryColor } from '@/app/design/church/colors';
import type { Settings } from '@/app/design/church/settings';
import { Colors } from '@/app/design/tokens/colors';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { MessageUnavailable } from '@/app/messages/message/MessageUnavailable';
import { type MessageOrigin, sendViewMessageEvent } from '@/app/messages/messageAnalytics';
import type { PollAnswer } from '@/app/storage/userData/AnswerDao';
import { BodyTypes } from '@/app/storage/userData/message';
import { useInterval } from '@/lib/hooks/useInterval';
import { useIsScreenFocused } from '@/lib/hooks/useIsScreenFocused';
import { useMount } from '@/lib/hooks/useMount';
import { useIsAppActive } from '@/platform/appState/useIsAppActive';
import { AttitudePollBody } from './AttitudePollBody';
import { NotificationPoll } from './NotificationPoll';
import { OpenResponseBody } from './OpenResponseBody';
import { fetchPoll, submitPoll } from './pollActions';
import { PollService } from './pollService';
import { getPolls, type Poll, selectPollAnswer, setPollResponse } from './polls';
import { QuestionPollBody } from './QuestionPollBody';

interface Props extends MessageOrigin {
  /** The message's. */
  uuid: string;
  /** The question's uuid. */
  body_type_uuid?: string | null;
  bodyType?: string | null;
  settings: Settings;
}

const refreshInterval = 3000;

function getTypeName(bodyType: Props['bodyType']) {
  if (bodyType === BodyTypes.ATTITUDE_POLL) return 'AttitudePoll';
  return bodyType === BodyTypes.OPEN_RESPONSE ? 'OpenResponse' : 'Poll';
}

/** Every refresh makes a new record, mostly with the same content. */
function isSamePoll(one?: Poll, other?: Poll): boolean {
  if (!one || !other) return one === other;
  const flatten = ({ question, answers, ...fields }: Poll) => ({
    ...fields,
    ...question,
    size: answers.length,
  });
  return (
    shallowEqual(flatten(one), flatten(other)) &&
    one.answers.every((answer, index) => shallowEqual(answer, other.answers[index]))
  );
}

/** Requests the results at once, and then at intervals, while they can be seen. */
function useResultsTimer(messageUuid: string, hasResults: boolean) {
  const dispatch = useAppDispatch();
  // The screen stays mounted behind other tabs and in the background.
  const isFocused = useIsScreenFocused();
  const isAppActive = useIsAppActive();
  useInterval(
    () => new PollService().requestUpdatedQuestion(messageUuid, dispatch),
    refreshInterval,
    hasResults && isFocused && isAppActive,
    { isImmediate: true },
  );
}

export function PollMessage({ uuid, body_type_uuid, bodyType, modal = false, position, settings }: Props) {
  const dispatch = useAppDispatch();
  const questionUuid = body_type_uuid ?? '';
  const poll = useAppSelector(state => getPolls(state)[questionUuid], isSamePoll);
  const [isFetching, setIsFetching] = useState(Boolean(questionUuid) && !poll?.isLoaded);
  const typeName = getTypeName(bodyType);

  useMount(() => {
    if (isFetching) void dispatch(fetchPoll(questionUuid, uuid)).then(() => setIsFetching(false));
    sendViewMessageEvent(uuid, typeName, { modal, position });
  });
  useResultsTimer(uuid, Boolean(poll?.isSubmitted) && bodyType !== BodyTypes.ATTITUDE_POLL);

  if (!poll?.isLoaded) return isFetching ? <View style={flexStyles.flex1} /> : <MessageUnavailable />;

  const { question, selectedAnswer, response } = poll;
  const submit = () => {
    if (!question || !selectedAnswer) return;
    void dispatch(submitPoll(question, selectedAnswer, uuid, modal, typeName, response));
  };
  const onSelectAnswer = (answer: PollAnswer | null) => dispatch(selectPollAnswer(answer, questionUuid));
  const OptionsBody = bodyType === BodyTypes.ATTITUDE_POLL ? AttitudePollBody : QuestionPollBody;

  return (
    <NotificationPoll
      poll={poll}
      settings={settings}
      defaultBgColor={Colors.WHITE}
      displayTotalResponses={bodyType === BodyTypes.QUESTION}
      onSubmitAnswer={submit}
    >
      {bodyType === BodyTypes.OPEN_RESPONSE ? (
        <OpenResponseBody
          poll={poll}
          initialHeight={300}
          // What is typed while the answer is under way would be lost.
          disabled={poll.isSubmitting}
          onSelectAnswer={onSelectAnswer}
          onChangeResponse={text => dispatch(setPollResponse(text, questionUuid))}
        />
      ) : (
        <OptionsBody poll={poll} primaryColor={getPrimaryColor(settings)} onSelectAnswer={onSelectAnswer} />
      )}
    </NotificationPoll>
  );
}
