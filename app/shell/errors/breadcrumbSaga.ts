// Saga that records every action as a breadcrumb for crash reports. What the user's messages say stays on the phone.
import type { UnknownAction } from '@reduxjs/toolkit';
import { type SagaGenerator, take } from 'typed-redux-saga';
import { loadMessagesFromUserDataRoutine } from '@/app/messages/inbox/messages';
import { crash } from '@/platform/crash';

export function* breadcrumbSaga(): SagaGenerator<never> {
  while (true) {
    const action = yield* take<UnknownAction>('*');
    const isInbox = action.type === loadMessagesFromUserDataRoutine.SUCCESS;
    crash.breadcrumb({
      message: `ACTION: ${action.type}`,
      metadata: isInbox ? { type: action.type } : action,
      level: action.error ? 'error' : 'info',
    });
  }
}
