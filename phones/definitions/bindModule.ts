// Makes a simulated module what JavaScript gets from React Native. Only calls that its specification declares pass.
import type { Any, AnyFunction, NativeModule, Phone } from '@/phones/types';
import { checkCodegenCall, unwrap } from './checkCodegenCall';
import { UnknownCall } from './describe';
import type { ModuleDefinition } from './readCodegen';

/** React Native's event emitters call these, which needn't do anything here. */
const listening = ['addListener', 'removeListeners'];

/**
 * Gives JavaScript a function for each declared method that is simulated or required. `otherwise`
 * is taken out of the simulation first, so it isn't checked as a name; it answers for each method
 * that has no function of its own.
 */
export function bindModule(
  { runtime, os, fail, observer }: Phone,
  definition: ModuleDefinition,
  { otherwise, ...simulated }: NativeModule = {},
): Record<string, Any> {
  const { name: module, methods, emitters, file, isShared } = definition;
  const declared = [...methods.map(({ name }) => name), ...emitters];
  for (const name of Object.keys(simulated)) {
    if (!declared.includes(name))
      fail(new Error(`${module}.${name} is simulated, but ${file} has no such function`));
  }
  const bound = new runtime.global.Object();
  for (const { name, optional, typeAnnotation } of methods) {
    const run = (simulated[name] ?? otherwise) as AnyFunction | undefined;
    // An optional method without a simulation is left off, so JavaScript can find that it is
    // absent. A listening method becomes an empty function instead of a failure.
    if (!run && (optional || listening.includes(name))) {
      if (!optional) bound[name] = () => {};
      continue;
    }
    const isAsync = unwrap(unwrap(typeAnnotation).returnTypeAnnotation!).type === 'PromiseTypeAnnotation';
    bound[name] = (...values: unknown[]) => {
      // Only Android's own modules demand the exact number of arguments; those of iOS and shared
      // C++ modules may get fewer.
      const fault = checkCodegenCall(typeAnnotation, values, os === 'android' && !isShared);
      if (fault || !run) {
        const reason = run
          ? `${fault}, as ${file} declares`
          : `phones/device/ doesn't simulate it; ${file} declares it`;
        const error = new UnknownCall(`${module}.${name}`, values, reason);
        fail(error);
        // A simulated function still runs after wrong arguments were reported, if `fail` returns.
        // Without one the call ends here, as a rejection or undefined.
        if (!run) return isAsync ? runtime.toScript(Promise.reject(error)) : undefined;
      }
      const start = () => {
        const result = run.call(
          simulated,
          ...values.map(value => (isShared ? value : wrapCallback(runtime, value))),
        );
        return runtime.toScript(isAsync ? Promise.resolve(result) : result);
      };
      // C++ modules run on JavaScript's own thread.
      return observer && !isShared ? observer.callNative(`${module}.${name}`, start) : start();
    };
  }
  // An emitter without a simulation never calls its listener, but returns a subscription, so that
  // the caller can remove it.
  for (const name of emitters) bound[name] = simulated[name] ?? (() => ({ remove() {} }));
  return bound;
}

/** JavaScript's callbacks run as tasks of their own. */
function wrapCallback({ schedule, toScript }: Phone['runtime'], value: unknown): unknown {
  if (typeof value !== 'function') return value;
  return (...results: unknown[]) => schedule(() => value(...results.map(toScript)));
}
