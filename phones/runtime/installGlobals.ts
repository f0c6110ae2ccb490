// Installs what React Native's native side defines in the JavaScript engine: `ReactInstance.cpp`,
// `TimerManager.cpp` and `RuntimeSchedulerBinding.cpp`.
import type { Any, AnyFunction, Cancel, Phone, Runtime } from '@/phones/types';

interface Reports {
  log(text: string, level: number): void;
  handleError(error: unknown): void;
}

export interface NativeAccess {
  /** Calls a function that JavaScript has registered for native code. */
  call(module: string, name: string, ...values: unknown[]): void;
  holdTimers: Phone['holdTimers'];
}

export function installGlobals(runtime: Runtime, { log, handleError }: Reports): NativeAccess {
  const { global } = runtime;
  global.global = global;
  installEngine(runtime);
  const holdTimers = installTimers(runtime);
  installScheduler(runtime);

  const modules = new Map<string, () => Record<string, AnyFunction>>();
  Object.assign(global, {
    RN$Bridgeless: true,
    RN$useAlwaysAvailableJSErrorHandling: false,
    RN$isRuntimeReady: () => true,
    RN$hasHandledFatalException: () => false,
    RN$notifyOfFatalException: () => {},
    RN$inExceptionHandler: () => false,
    // Once the bundle has run, its own error handling takes over.
    RN$handleException: () => false,
    RN$registerExceptionListener: () => {},
    RN$registerCallableModule: (name: string, load: () => Record<string, AnyFunction>) =>
      modules.set(name, load),
    nativePerformanceNow: runtime.now,
    nativeLoggingHook: log,
  });

  return {
    holdTimers,
    call(name, call, ...values) {
      runtime.schedule(() => {
        const load = modules.get(name);
        if (!load) return handleError(new Error(`JavaScript has no module ${name} for native code`));
        load()[call]!(...values.map(runtime.toScript));
      });
    },
  };
}

/** What Hermes has beside the language. */
function installEngine({ global, evaluate, getDate }: Runtime): void {
  const RealDate = global.Date;
  global.Date = new Proxy(RealDate, {
    get: (_, name) => (name === 'now' ? getDate : RealDate[name]),
    apply: () => new RealDate(getDate()).toString(),
    construct: (_, values, target) =>
      Reflect.construct(RealDate, values.length ? values : [getDate()], target),
  });
  RealDate.prototype.constructor = global.Date;
  global.encodeText = (text: string) => new TextEncoder().encode(text);
  evaluate(
    `{ const encode = encodeText; delete globalThis.encodeText;
    globalThis.TextEncoder = class TextEncoder { encode(text = '') { return new Uint8Array(encode(String(text))); } }; }`,
    'engine.js',
  );
  global.TextDecoder = TextDecoder;
  global.atob = (text: string) => atob(text);
  global.btoa = (text: string) => btoa(text);
  global.HermesInternal = {
    hasPromise: () => true,
    getRuntimeProperties: () => ({}),
    enablePromiseRejectionTracker(tracker: { onUnhandled(id: number, error: unknown): void }) {
      global.HermesInternal.tracker = tracker;
    },
  };
}

function installTimers({ global, schedule, now }: Runtime): Phone['holdTimers'] {
  const timers = new Map<number, Cancel>();
  /** Those that have become due while they are held, in their order. */
  const overdue = new Map<number, () => void>();
  let isHeld = false;
  let lastId = 0;
  const startTimer = (id: number, run: () => void, milliseconds?: number) => {
    const end = schedule(() => (isHeld ? overdue.set(id, run) : run()), milliseconds);
    timers.set(id, end);
  };
  const cancel = (id: number) => {
    timers.get(id)?.();
    timers.delete(id);
    overdue.delete(id);
  };
  const start = (run: AnyFunction, milliseconds: Any, values: unknown[]) => {
    const id = ++lastId;
    const runOnce = () => {
      timers.delete(id);
      run(...values);
    };
    startTimer(id, runOnce, Number(milliseconds) || 0);
    return id;
  };
  const repeat = (run: AnyFunction, milliseconds: Any, values: unknown[], id = ++lastId) => {
    const again = () => {
      repeat(run, milliseconds, values, id);
      run(...values);
    };
    startTimer(id, again, Number(milliseconds) || 0);
    return id;
  };
  const frame = 1000 / 60;
  Object.assign(global, {
    setTimeout: (run: AnyFunction, milliseconds: Any, ...values: unknown[]) =>
      start(run, milliseconds, values),
    setInterval: (run: AnyFunction, milliseconds: Any, ...values: unknown[]) =>
      repeat(run, milliseconds, values),
    requestAnimationFrame: (run: AnyFunction) => start(() => run(now()), frame, []),
    clearTimeout: cancel,
    clearInterval: cancel,
    cancelAnimationFrame: cancel,
  });
  return isNowHeld => {
    isHeld = isNowHeld;
    if (isHeld) return;
    for (const [id, run] of overdue) startTimer(id, run);
    overdue.clear();
  };
}

interface Task {
  callback: ((didTimeout: boolean) => unknown) | null;
}

function installScheduler({ global, schedule, now }: Runtime): void {
  const run = (task: Task) =>
    schedule(() => {
      const { callback } = task;
      task.callback = null;
      const rest = callback?.(false);
      if (typeof rest !== 'function') return;
      task.callback = rest as Task['callback'];
      run(task);
    });
  global.nativeRuntimeScheduler = {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_scheduleCallback(_priority: number, callback: Task['callback']) {
      const task = { callback };
      run(task);
      return task;
    },
    unstable_cancelCallback(task: Task) {
      task.callback = null;
    },
    unstable_shouldYield: () => false,
    unstable_requestPaint: () => {},
    unstable_now: now,
    unstable_getCurrentPriorityLevel: () => 3,
  };
}
