// Saga that records every action as a breadcrumb for crash reports. What the user's messages say, and what the user
// answers to them, stays on the phone.
import type { UnknownAction } from '@reduxjs/toolkit';
import { type SagaGenerator, take } from 'typed-redux-saga';
import {
  loadMessagesFromUserDataRoutine,
  messageOffered,
  offerMessage,
  openAndViewMessageRoutine,
  receiveMessage,
} from '@/app/messages/inbox/messages';
import { receivePoll, selectPollAnswer, setPollResponse } from '@/app/messages/polls/polls';
import { crash } from '@/platform/crash';

const typesWithMessages = new Set<string>([
  loadMessagesFromUserDataRoutine.SUCCESS,
  messageOffered.type,
  offerMessage.type,
  openAndViewMessageRoutine.TRIGGER,
  receiveMessage.type,
  receivePoll.type,
  selectPollAnswer.type,
  setPollResponse.type,
]);

export function* breadcrumbSaga(): SagaGenerator<never> {
  while (true) {
    const action = yield* take<UnknownAction>('*');
    crash.breadcrumb({
      message: `ACTION: ${action.type}`,
      metadata: typesWithMessages.has(action.type) ? { type: action.type } : action,
      level: action.error ? 'error' : 'info',
    });
  }
}
