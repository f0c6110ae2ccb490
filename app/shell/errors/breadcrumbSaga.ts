// Saga that records every action as a breadcrumb for crash reports.
import type { UnknownAction } from '@reduxjs/toolkit';
import { type SagaGenerator, take } from 'typed-redux-saga';
import { crash } from '@/platform/crash';

export function* breadcrumbSaga(): SagaGenerator<never> {
  while (true) {
    const action = yield* take<UnknownAction>('*');
    crash.breadcrumb({
      message: `ACTION: ${action.type}`,
      metadata: action,
      level: action.error ? 'error' : 'info',
    });
  }
}
