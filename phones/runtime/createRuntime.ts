// The JavaScript that a bundle runs in: a context without what the phone's engine lacks.
import { createContext, Script } from 'node:vm';
import type { Any, Runtime } from '../types';
import { convertToScript } from './convertToScript';
import { findMissingGlobals } from './hermesGlobals';

let missingGlobals: string[] | undefined;

/** `handleError` gets what a task throws. */
export function createRuntime(handleError: (error: unknown) => void): Runtime {
  const context = createContext({});
  const evaluate = (code: string, filename: string) => new Script(code, { filename }).runInContext(context);
  const global: Record<string, Any> = evaluate('globalThis', 'global.js');
  missingGlobals ??= findMissingGlobals(Object.getOwnPropertyNames(global));
  for (const name of missingGlobals) delete global[name];

  const timers = new Set<NodeJS.Timeout | NodeJS.Immediate>();
  const toScript = convertToScript(global);
  let isStopped = false;

  return {
    global,
    evaluate,
    toScript,
    schedule(task, milliseconds) {
      if (isStopped) return () => {};
      const run = () => {
        timers.delete(timer);
        try {
          task();
        } catch (error) {
          handleError(error);
        }
      };
      const timer = milliseconds === undefined ? setImmediate(run) : setTimeout(run, milliseconds);
      timers.add(timer);
      return () => {
        timers.delete(timer);
        clearTimeout(timer as NodeJS.Timeout);
        clearImmediate(timer as NodeJS.Immediate);
      };
    },
    stop() {
      isStopped = true;
      for (const timer of timers) {
        clearTimeout(timer as NodeJS.Timeout);
        clearImmediate(timer as NodeJS.Immediate);
      }
      timers.clear();
    },
  };
}
