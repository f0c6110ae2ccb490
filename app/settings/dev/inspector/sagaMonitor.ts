// Reports the start, end and failure of sagas. Their other effects would bury everything else in the inspector.
import type { SagaMonitor, Task } from 'redux-saga';
import type { InspectorEntry } from '@/app/core/devTools';

interface SagaEffect {
  type: string;
  payload?: { fn?: { name: string; [Symbol.toStringTag]?: string } };
}

/** The name of the saga that a `call` or a `fork` starts. Undefined for other effects and functions. */
function getSagaName(effect: unknown): string | undefined {
  const { type, payload } = Object(effect) as Partial<SagaEffect>;
  const isStart = type === 'CALL' || type === 'FORK';
  return isStart && payload?.fn?.[Symbol.toStringTag] === 'GeneratorFunction' ? payload.fn.name : undefined;
}

const isTask = (result: unknown): result is Task =>
  typeof (result as Partial<Task> | undefined)?.toPromise === 'function';

export function createSagaMonitor(show: (entry: InspectorEntry) => void): SagaMonitor {
  const running = new Map<number, string>();

  function report(event: string, name: string, value: unknown = null): void {
    show({ name: `Saga ${event}`, preview: name, value });
  }
  function end(effectId: number, event: string, value?: unknown): void {
    const name = running.get(effectId);
    if (name !== undefined) report(event, name, value);
    running.delete(effectId);
  }
  const fail = (effectId: number, error: unknown) => end(effectId, 'failed', String(error));

  return {
    effectTriggered({ effectId, effect }) {
      const name = getSagaName(effect);
      if (name === undefined) return;
      running.set(effectId, name);
      report('started', name);
    },
    effectResolved(effectId, result) {
      // A fork resolves as soon as it has started.
      if (isTask(result)) {
        result.toPromise().then(
          () => end(effectId, 'ended'),
          error => fail(effectId, error),
        );
      } else end(effectId, 'ended');
    },
    effectRejected: fail,
    effectCancelled: effectId => end(effectId, 'cancelled'),
  };
}
