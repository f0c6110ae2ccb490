// Thunks that load a poll and send the user's answer.
import { Analytics } from '@/app/core/analytics/analytics';
import type { Thunk } from '@/app/core/store/state';
import { getMessageSource } from '@/app/messages/messageAnalytics';
import { QuestionDao } from '@/app/storage/userData/QuestionDao';
import { PollService } from './pollService';
import {
  getPolls,
  type Poll,
  readPoll,
  receivePoll,
  submitPollFailure,
  submitPollStart,
  submitPollSuccess,
  withSentAnswer,
} from './polls';

const loadingPoll: Poll = {
  question: null,
  selectedAnswer: null,
  answers: [],
  isSubmitted: false,
  isSubmitting: false,
  isLoaded: false,
  count: null,
};

const refusedText = 'There was an error submitting a response.';
const offlineText =
  'Submitting a response to this poll requires network connectivity. Please check that you are connected to the Internet and try again.';

/** Reads the question from the database, or else from its message on the server. */
export const fetchPoll =
  (questionUuid: string, messageUuid?: string): Thunk<Promise<void>> =>
  async dispatch => {
    dispatch(receivePoll(questionUuid, loadingPoll));
    const stored = await readPoll(questionUuid);
    if (!stored && messageUuid) await new PollService().requestUpdatedQuestion(messageUuid, dispatch);
    else dispatch(receivePoll(questionUuid, stored));
  };

export const submitPoll =
  (
    question: { uuid: string },
    answer: { uuid: string },
    messageUuid: string,
    fromPush: boolean,
    typeName = 'Poll',
    response: string | null = null,
  ): Thunk<Promise<void>> =>
  async (dispatch, getState, { alert }) => {
    const { uuid } = question;
    const before = getPolls(getState())[uuid];
    if (!before || before.isSubmitting || before.isSubmitted) return;
    dispatch(submitPollStart(uuid));

    const service = new PollService();
    const reply = await service.submitPollAnswer(question, answer, response).catch(error => {
      console.warn("The poll's answer couldn't be sent", error);
    });
    if (reply?.status !== 200) {
      alert('', reply ? refusedText : offlineText, [{ text: 'OK' }]);
      dispatch(submitPollFailure(uuid));
      return;
    }

    const isStored = await new QuestionDao().setAnswered(question, answer, response);
    if (!isStored) console.warn('Could not save answers locally');
    await service.requestUpdatedQuestion(messageUuid);
    Analytics.saveEvent({
      event: 'AnswerPoll',
      attributes: { UUID: uuid, Type: typeName, Source: getMessageSource(fromPush) },
    });
    // The choice is shown even if the write, the refresh or this read failed.
    const latest = (await readPoll(uuid)) ?? before;
    dispatch(submitPollSuccess(uuid));
    dispatch(receivePoll(uuid, withSentAnswer(latest, { uuid: answer.uuid, response })));
  };
