// Services of React Native's C++ core: microtasks, idle work, time and feature flags.
import type { AnyFunction, Subject } from '@/phones/types';

/** How long idle work may take at a time. */
const idleTime = 40;

export const engine: Subject = ({ runtime, fail }) => ({
  reactNative: {
    NativeMicrotasksCxx: {
      queueMicrotask: (run: AnyFunction) => void runtime.global.Promise.resolve().then(run).catch(fail),
    },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: AnyFunction) =>
        runtime.schedule(
          () => run(runtime.toScript({ didTimeout: false, timeRemaining: () => idleTime })),
          1,
        ),
      cancelIdleCallback: (cancel: AnyFunction) => cancel(),
    },
    // Marks are for profilers.
    NativePerformanceCxx: {
      now: runtime.now,
      timeOrigin: () => performance.timeOrigin,
      reportMark() {},
      reportMeasure() {},
      clearMarks() {},
      clearMeasures() {},
    },
    // JavaScript takes the defaults.
    NativeReactNativeFeatureFlagsCxx: { otherwise: () => undefined },
    ExceptionsManager: {
      reportException: ({ message, componentStack }: { message: string; componentStack?: string }) =>
        fail(new Error(`The app reported an exception: ${message}${componentStack ?? ''}`)),
      reportFatalException: (message: string) => fail(new Error(`The app reported an exception: ${message}`)),
      reportSoftException: (message: string) => fail(new Error(`The app reported an exception: ${message}`)),
      dismissRedbox() {},
    },
  },
});
