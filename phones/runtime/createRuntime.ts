// The JavaScript that a bundle runs in: a context without what the phone's engine lacks.
import { createContext, Script } from 'node:vm';
import type { Any, Cancel, Observer, Runtime } from '@/phones/types';
import { convertToScript } from './convertToScript';
import { createClock } from './createClock';
import { findMissingGlobals, removeMissingMembers } from './hermesGlobals';

let missingGlobals: string[] | undefined;

/** An observed app may take so many milliseconds of the machine's time until it has nothing to do. */
const longestWork = 30_000;

/** `handleError` gets what a task throws. */
export function createRuntime(handleError: (error: unknown) => void, observer?: Observer): Runtime {
  const context = createContext({});
  const evaluate = (code: string, filename: string) => new Script(code, { filename }).runInContext(context);
  const global: Record<string, Any> = evaluate('globalThis', 'global.js');
  missingGlobals ??= findMissingGlobals(Object.getOwnPropertyNames(global));
  for (const name of missingGlobals) delete global[name];
  removeMissingMembers(global);

  const clock = createClock({ isFrozen: observer !== undefined });
  const [startDate, startTime] = [Date.now(), clock.now()];
  const scheduled = new Set<Cancel>();
  /** How many tasks are due at once. */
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
    const observed = observer?.follow(task, milliseconds) ?? task;
    const run = () => {
      scheduled.delete(end);
      try {
        observed();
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
    getDate: () => Math.floor(startDate + clock.now() - startTime),
    pass(milliseconds) {
      const begun = performance.now();
      const longest = observer ? longestWork : milliseconds;
      return clock.pass(milliseconds, async () => {
        // An app that is never idle gets as much time as on a phone.
        do await new Promise(resolve => setImmediate(resolve));
        while (ready > 0 && performance.now() - begun < longest);
      });
    },
    stop() {
      isStopped = true;
      for (const end of scheduled) end();
      scheduled.clear();
    },
  };
}
