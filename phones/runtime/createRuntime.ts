// The JavaScript that a bundle runs in: a context without what the phone's engine lacks.
import { createContext, Script } from 'node:vm';
import type { Any, Cancel, Runtime } from '../types';
import { convertToScript } from './convertToScript';
import { createClock } from './createClock';
import { findMissingGlobals } from './hermesGlobals';

let missingGlobals: string[] | undefined;

/** `handleError` gets what a task throws. */
export function createRuntime(handleError: (error: unknown) => void): Runtime {
  const context = createContext({});
  const evaluate = (code: string, filename: string) => new Script(code, { filename }).runInContext(context);
  const global: Record<string, Any> = evaluate('globalThis', 'global.js');
  missingGlobals ??= findMissingGlobals(Object.getOwnPropertyNames(global));
  for (const name of missingGlobals) delete global[name];

  const clock = createClock();
  const scheduled = new Set<Cancel>();
  /** Of the tasks that wait for nothing. */
  let ready = 0;
  let isStopped = false;

  const startNow = (run: () => void): Cancel => {
    ready++;
    const immediate = setImmediate(() => {
      ready--;
      run();
    });
    return () => {
      ready--;
      clearImmediate(immediate);
    };
  };

  const schedule: Runtime['schedule'] = (task, milliseconds) => {
    if (isStopped) return () => {};
    const run = () => {
      scheduled.delete(end);
      try {
        task();
      } catch (error) {
        handleError(error);
      }
    };
    const end = milliseconds === undefined ? startNow(run) : clock.start(run, milliseconds);
    scheduled.add(end);
    return () => {
      if (scheduled.delete(end)) end();
    };
  };

  return {
    global,
    evaluate,
    schedule,
    toScript: convertToScript(global, schedule),
    now: clock.now,
    getDate: () => Date.now() + clock.lead,
    pass(milliseconds) {
      const begun = performance.now();
      return clock.pass(milliseconds, async () => {
        // An app that is never idle gets as much time as on a phone.
        do await new Promise(resolve => setImmediate(resolve));
        while (ready > 0 && performance.now() - begun < milliseconds);
      });
    },
    stop() {
      isStopped = true;
      for (const end of scheduled) end();
      scheduled.clear();
    },
  };
}
