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
  /** How many have answered; null while the question is read. */
  count: number | null;
  isLoaded: boolean;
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

export const pollsReducer = createReducer({} as PollsState, on =>
  on.addCase(receivePoll, (state, { payload }) => ({ ...state, [payload.uuid]: payload.data })),
);

export const getPolls = (state: RootState) => state.polls;

async function readPoll(questionUuid: string): Promise<Poll | undefined> {
  const stored = await new QuestionDao().get(questionUuid);
  if (!stored) return undefined;
  const { uuid, body, answered, answers } = stored;
  return {
    question: { uuid, text: body },
    answers: [...answers].sort((one, other) => Number(one.position) - Number(other.position)),
    selectedAnswer: null,
    count: answers.reduce((sum, { count }) => sum + (Number.parseInt(count || '0', 10) || 0), 0),
    isLoaded: true,
    isSubmitted: Boolean(answered),
  };
}

/** Shows what the phone has stored of the question by now. */
export const updatePoll =
  (questionUuid: string): Thunk<Promise<void>> =>
  async dispatch => {
    dispatch(receivePoll(questionUuid, await readPoll(questionUuid)));
  };
