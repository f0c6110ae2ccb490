// Counts what a phone's JavaScript does until a text is on the screen. Unlike seconds, the counts hardly differ between
// machines.
import { AsyncLocalStorage } from 'node:async_hooks';
import { type Profiler, Session } from 'node:inspector';
import { bundleName } from '@/phones/phone';
import type { Any, AnyFunction, Observer, ViewNode } from '@/phones/types';
import { followRenders, type Renders } from './followRenders';

/** A task of the JavaScript thread. */
export interface Task {
  /** What it answers: a native call, or the phone itself. Others are a "timer" or a "task". */
  name: string;
  /** How long its timer waits. */
  milliseconds: number;
  /** The app's functions that have asked for it, the innermost first. */
  callers: string[];
  /** The task that had to run before. */
  cause: Task | undefined;
}

export interface Measured {
  /** How often functions were called, except for look-ups of modules. */
  calls: number;
  modules: number;
  /** The tasks that had to wait for one another. */
  chain: Task[];
  callsUntilIdle: number;
  /** The renders of each commit. */
  commits: Renders[];
  /** The one that shows the text. */
  textCommit: number;
}

export interface Meter {
  readonly observer: Observer;
  /**
   * `act` starts what shows the text, in addition to where it is already. `settle` waits until the phone has nothing to
   * do.
   */
  measure(text: string, act: () => Promise<unknown>, settle: () => Promise<void>): Promise<Measured>;
}

interface Measurement {
  text: string;
  modules: number;
  commits: Renders[];
  /** Once the text is on the screen. */
  reached?: Omit<Measured, 'callsUntilIdle' | 'commits'>;
}

const bundle = bundleName('android');

/** How often the phone may seem to have nothing to do before the text is there. */
const patience = 20;

/** Metro's look-up of a module, and Expo's getter of a default import. Inline requires call them at each use. */
const moduleLookup = /^(metroRequire|_\w+Getter)$/;

/** Gives how many calls there were since the last time, without look-ups of modules: 20,000 of them take 1.3 ms. */
function startCounting(): () => number {
  const session = new Session();
  session.connect();
  session.post('Profiler.enable');
  session.post('Profiler.startPreciseCoverage', { callCount: true, detailed: false });
  return () => {
    let scripts: Profiler.ScriptCoverage[] = [];
    session.post('Profiler.takePreciseCoverage', (error, taken) => {
      if (error) throw error;
      scripts = taken.result;
    });
    return scripts
      .filter(({ url }) => url === bundle)
      .flatMap(script => script.functions)
      .filter(({ functionName }) => !moduleLookup.test(functionName))
      .reduce((sum, { ranges }) => sum + ranges[0]!.count, 0);
  };
}

const countTexts = (views: ViewNode[], text: string): number =>
  views.reduce((sum, { name, props, children }) => {
    const isFound = name === 'RCTRawText' && String(props.text).includes(text);
    return sum + Number(isFound) + countTexts(children, text);
  }, 0);

/** V8 leaves out what is further away; the simulation's own functions count too. */
Error.stackTraceLimit = 40;

function readCallers(): string[] {
  const lines = new Error().stack!.split('\n').filter(line => line.includes(bundle));
  return lines.slice(0, 6).map(line => /at (?:async )?(?:new )?(\S+) \(/.exec(line)?.[1] ?? 'anonymous');
}

/** Metro defines each module by `__d`, with the function that runs it. */
function followModules(global: Record<string, Any>, onRun: () => void): void {
  let define: AnyFunction | undefined;
  const follow =
    (run: AnyFunction) =>
    (...values: unknown[]) => {
      onRun();
      return run(...values);
    };
  Object.defineProperty(global, '__d', {
    get: () => define,
    set(real: AnyFunction) {
      define = (run, ...rest) => real(follow(run), ...rest);
    },
  });
}

function listChain(last: Task | undefined): Task[] {
  const chain: Task[] = [];
  for (let task = last; task; task = task.cause) chain.unshift(task);
  return chain;
}

export function createMeter(): Meter {
  const takeCalls = startCounting();
  /** What native code works for, also after a wait. The app's JavaScript runs outside of it. */
  const nativeWork = new AsyncLocalStorage<Omit<Task, 'milliseconds'> | undefined>();
  let task: Task | undefined;
  let shown: ViewNode[] = [];
  let measurement: Measurement | undefined;

  return {
    observer: {
      prepare(global) {
        followModules(global, () => {
          if (measurement) measurement.modules++;
        });
        followRenders(global, renders => measurement?.commits.push(renders));
      },
      follow(run, milliseconds) {
        const origin = nativeWork.getStore() ?? {
          name: milliseconds === undefined ? 'task' : 'timer',
          callers: readCallers(),
          cause: task,
        };
        const next: Task = { ...origin, milliseconds: milliseconds ?? 0 };
        return () => {
          task = next;
          nativeWork.run(undefined, run);
        };
      },
      callNative: (name, run) => nativeWork.run({ name, callers: readCallers(), cause: task }, run),
      commit(roots) {
        if (measurement && !measurement.reached) {
          const { text, modules, commits } = measurement;
          if (countTexts(roots, text) > countTexts(shown, text)) {
            // React reports the renders of a commit after its views.
            const textCommit = commits.length;
            measurement.reached = { calls: takeCalls(), modules, chain: listChain(task), textCommit };
          }
        }
        shown = roots;
      },
    },

    async measure(text, act, settle) {
      const current: Measurement = { text, modules: 0, commits: [] };
      measurement = current;
      takeCalls();
      await nativeWork.run({ name: 'the phone', callers: [], cause: undefined }, act);
      for (let tries = 0; tries < patience && !current.reached; tries++) await settle();
      measurement = undefined;
      if (!current.reached) throw new Error(`"${text}" didn't appear`);
      const { commits, reached } = current;
      return { ...reached, commits, callsUntilIdle: reached.calls + takeCalls() };
    },
  };
}
