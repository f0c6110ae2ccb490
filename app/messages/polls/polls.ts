// The `polls` slice: the messages' polls, as stored in the local database.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { pollsActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState, Thunk } from '@/app/core/store/state';
import type { PollAnswer } from '@/app/storage/userData/AnswerDao';
import { QuestionDao } from '@/app/storage/userData/QuestionDao';

export interface Poll {
  question: { uuid: string; text: string | null } | null;
  /** The options in their order. */
  answers: PollAnswer[];
  /** Picked and not yet sent. */
  selectedAnswer: PollAnswer | null;
  /** Typed for an open-response question and not yet sent. */
  response?: string;
  /** How many have answered; null while the question is read. */
  count: number | null;
  isLoaded: boolean;
  isSubmitting?: boolean;
  isSubmitted: boolean;
}

/** By the question's uuid. */
export type PollsState = Record<string, Poll | undefined>;

declare module '@/app/core/store/state' {
  interface RootState {
    polls: PollsState;
  }
}

export const receivePoll = createAction(types.RECEIVE_POLL, (uuid: string, data?: Poll) => ({
  payload: { uuid, data },
}));

export const selectPollAnswer = createAction(
  types.SELECT_POLL_ANSWER,
  (answer: PollAnswer | null, uuid: string) => ({ payload: { uuid, answer } }),
);
export const setPollResponse = createAction(types.SET_POLL_RESPONSE, (response: string, uuid: string) => ({
  payload: { uuid, response },
}));

const withUuid = (uuid: string) => ({ payload: { uuid } });
export const submitPollStart = createAction(types.SUBMIT_POLL_START, withUuid);
export const submitPollSuccess = createAction(types.SUBMIT_POLL_SUCCESS, withUuid);
export const submitPollFailure = createAction(types.SUBMIT_POLL_FAILURE, withUuid);

function change(state: PollsState, { uuid }: { uuid: string }, fields: Partial<Poll>) {
  const poll = state[uuid];
  if (poll) Object.assign(poll, fields);
}

export const pollsReducer = createReducer({} as PollsState, on =>
  on
    .addCase(receivePoll, (state, { payload }) => ({ ...state, [payload.uuid]: payload.data }))
    .addCase(selectPollAnswer, (state, { payload }) =>
      change(state, payload, { selectedAnswer: payload.answer }),
    )
    .addCase(setPollResponse, (state, { payload }) => change(state, payload, { response: payload.response }))
    .addCase(submitPollStart, (state, { payload }) => change(state, payload, { isSubmitting: true }))
    .addCase(submitPollSuccess, (state, { payload }) =>
      change(state, payload, { isSubmitting: false, isSubmitted: true }),
    )
    .addCase(submitPollFailure, (state, { payload }) => change(state, payload, { isSubmitting: false })),
);

export const getPolls = (state: RootState) => state.polls;

export const countOf = ({ count }: PollAnswer) => Number.parseInt(count || '0', 10) || 0;

export const getIsSelected = (isSubmitted: boolean, selectedAnswer: PollAnswer | null, answer: PollAnswer) =>
  isSubmitted ? Boolean(answer.selected) : selectedAnswer?.uuid === answer.uuid;

/** The poll as it is once the server has accepted `sent`, whether or not the database knows of that. */
export const withSentAnswer = (poll: Poll, sent?: Pick<PollAnswer, 'uuid' | 'response'>): Poll => ({
  ...poll,
  isSubmitted: true,
  answers: poll.answers.map(answer =>
    answer.uuid === sent?.uuid ? { ...answer, selected: 1, response: sent.response } : answer,
  ),
});

export async function readPoll(questionUuid: string): Promise<Poll | undefined> {
  const stored = await new QuestionDao().get(questionUuid);
  if (!stored) return undefined;
  const { uuid, body, answered, answers } = stored;
  return {
    question: { uuid, text: body },
    answers: [...answers].sort((one, other) => Number(one.position) - Number(other.position)),
    selectedAnswer: null,
    count: answers.reduce((sum, answer) => sum + countOf(answer), 0),
    isLoaded: true,
    isSubmitted: Boolean(answered),
  };
}

/** Shows what the phone has stored of the question by now. A submitted poll is never reopened or emptied. */
export const updatePoll =
  (questionUuid: string): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const stored = await readPoll(questionUuid);
    const shown = getPolls(getState())[questionUuid];
    if (!shown?.isSubmitted) dispatch(receivePoll(questionUuid, stored));
    else if (stored) {
      const sent = shown.answers.find(({ selected }) => selected);
      dispatch(receivePoll(questionUuid, withSentAnswer(stored, sent)));
    }
  };
