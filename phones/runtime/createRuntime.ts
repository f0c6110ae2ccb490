// The JavaScript that a bundle runs in: a context without what the phone's engine lacks.
import { createContext, Script } from 'node:vm';
import type { Any, Cancel, Runtime } from '../types';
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

  const scheduled = new Set<Cancel>();
  const toScript = convertToScript(global);
  let isStopped = false;

  return {
    global,
    evaluate,
    toScript,
    schedule(task, milliseconds) {
      if (isStopped) return () => {};
      const end = start(() => {
        scheduled.delete(end);
        try {
          task();
        } catch (error) {
          handleError(error);
        }
      }, milliseconds);
      scheduled.add(end);
      return () => {
        scheduled.delete(end);
        end();
      };
    },
    stop() {
      isStopped = true;
      for (const end of scheduled) end();
      scheduled.clear();
    },
  };
}

function start(run: () => void, milliseconds?: number): Cancel {
  if (milliseconds === undefined) {
    const immediate = setImmediate(run);
    return () => clearImmediate(immediate);
  }
  const timer = setTimeout(run, milliseconds);
  return () => clearTimeout(timer);
}
