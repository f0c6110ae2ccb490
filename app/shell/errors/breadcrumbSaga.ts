// Saga that records every action as a breadcrumb for crash reports. What the user's messages say, what the user answers
// to them, and what they search for, stays on the phone.
import type { UnknownAction } from '@reduxjs/toolkit';
import { type SagaGenerator, take } from 'typed-redux-saga';
import { searchActionTypes } from '@/app/core/store/actionTypes';
import {
  loadMessagesFromUserDataRoutine,
  messageOffered,
  offerMessage,
  openAndViewMessageRoutine,
  receiveMessage,
} from '@/app/messages/inbox/messages';
import { receivePoll, selectPollAnswer, setPollResponse } from '@/app/messages/polls/polls';
import { crash } from '@/platform/crash';

const typesWithPrivateTexts = new Set<string>([
  loadMessagesFromUserDataRoutine.SUCCESS,
  messageOffered.type,
  offerMessage.type,
  openAndViewMessageRoutine.TRIGGER,
  receiveMessage.type,
  receivePoll.type,
  searchActionTypes.SEARCH_SET_INPUT,
  selectPollAnswer.type,
  setPollResponse.type,
]);

export function* breadcrumbSaga(): SagaGenerator<never> {
  while (true) {
    const action = yield* take<UnknownAction>('*');
    crash.breadcrumb({
      message: `ACTION: ${action.type}`,
      metadata: typesWithPrivateTexts.has(action.type) ? { type: action.type } : action,
      level: action.error ? 'error' : 'info',
    });
  }
}
