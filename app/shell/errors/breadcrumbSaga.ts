// Notes every action, so that a crash report can tell what came before.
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
