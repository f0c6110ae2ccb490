// Makes a simulated Expo module what JavaScript gets from Expo. Only what the module's native sources define is there.
import type { Any, AnyFunction, ExpoClass, NativeModule, Phone } from '@/phones/types';
import { checkExpoCall } from './checkExpoCall';
import { UnknownCall } from './describe';
import type { ExpoDefinition, FunctionDefinition, ObjectDefinition, ViewDefinition } from './types';

/**
 * Copies the simulation's own properties as values, then binds the declared functions, classes and
 * views. With nothing simulated, the declared functions and classes are still there, and using one
 * reports an UnknownCall that names the source file.
 */
export function bindExpo(
  phone: Phone,
  name: string,
  definition: ExpoDefinition,
  simulated: NativeModule = {},
): Record<string, Any> {
  const { file, classes, views, functions } = definition;
  const module: Record<string, Any> = new phone.classes.NativeModule() as never;
  const bind = (call: string, declared: FunctionDefinition, run?: AnyFunction) =>
    bindFunction(phone, call, file, declared, run);

  // Descriptors are copied instead of values, so a getter of the simulation stays a getter and is
  // read at each access, not once here.
  for (const [key, value] of Object.entries(Object.getOwnPropertyDescriptors(simulated))) {
    // Functions and classes are bound by the loops below, and `views` by bindViews, so only the
    // remaining names count as values here.
    if (key in functions || key in classes || key === 'views') continue;
    if (!isValue(definition, key)) reportInvented(phone, `${name}.${key}`, file);
    Object.defineProperty(
      module,
      key,
      'value' in value ? { ...value, value: phone.runtime.toScript(value.value) } : value,
    );
  }
  for (const [key, declared] of Object.entries(functions)) {
    module[key] = bind(`${name}.${key}`, declared, simulated[key] as AnyFunction | undefined);
  }
  for (const [key, declared] of Object.entries(classes)) {
    // A declared class that isn't simulated still exists, so that the failure comes only when
    // JavaScript constructs it.
    const base =
      (simulated[key] as ExpoClass | undefined) ?? createMissingClass(phone, `${name}.${key}`, file);
    module[key] = bindClass(phone, base, declared, `${name}.${key}`, file);
  }
  module.ViewPrototypes = bindViews(phone, name, file, views, simulated);
  return module;
}

/**
 * Values whose names couldn't be read from the sources set hasUnnamedValues. Then no key can be
 * called invented, so each one is accepted.
 */
const isValue = ({ values, hasUnnamedValues }: ObjectDefinition, key: string) =>
  hasUnnamedValues || values.includes(key);

const reportInvented = ({ fail }: Phone, what: string, file: string) =>
  fail(new Error(`${what} is simulated, but ${file} has nothing of that name`));

/**
 * Puts the checks before a simulated function. Wrong arguments are named first, even if the
 * function isn't simulated, in which case `run` is undefined.
 */
function bindFunction(
  { runtime, fail, observer }: Phone,
  call: string,
  file: string,
  declared: FunctionDefinition,
  run?: AnyFunction,
): AnyFunction {
  // This is no arrow function, because `this` has to be the object that JavaScript calls it on:
  // methods of classes come here detached from their prototype and are applied to that instance.
  return function (this: unknown, ...values: unknown[]) {
    const wrong = checkExpoCall(declared, values);
    const fault = wrong
      ? `${wrong}, as ${file} declares`
      : !run && `phones/device/ doesn't simulate it; ${file} declares it`;
    // The error goes to `fail` as well as to the caller, so code that catches it doesn't hide the
    // mistake. An async function rejects, a synchronous one throws.
    if (fault) {
      const error = new UnknownCall(call, values, fault);
      fail(error);
      if (declared.isAsync) return runtime.toScript(Promise.reject(error));
      throw runtime.toScript(error);
    }
    if (declared.isAsync) {
      // Nothing runs yet: with an observer, callNative gets `start`, and the simulated function
      // waits until that is called.
      const start = () => runtime.toScript(startAsync(() => run!.apply(this, values)));
      return observer ? observer.callNative(call, start) : start();
    }
    try {
      return runtime.toScript(run!.apply(this, values));
    } catch (error) {
      throw runtime.toScript(error);
    }
  };
}

/**
 * Being async, this turns a synchronous throw of `run` into a rejection, and a plain result into a
 * promise.
 */
const startAsync = async (run: () => unknown) => run();

/** Simulated classes keep what is their own in private members, which JavaScript doesn't see. */
function bindClass(
  phone: Phone,
  simulated: ExpoClass,
  declared: ObjectDefinition,
  name: string,
  file: string,
) {
  // Collects the members of the simulated class and its ancestors, from the nearest level up, so
  // an overriding member wins. The walk ends at a prototype of phone.classes, because members that
  // come from there needn't be declared by the module.
  const members = new Map<string, PropertyDescriptor>();
  const bases = new Set<unknown>(Object.values(phone.classes).map(({ prototype }) => prototype));
  for (let level = simulated.prototype; level && !bases.has(level); level = Object.getPrototypeOf(level)) {
    for (const [key, member] of Object.entries(Object.getOwnPropertyDescriptors(level))) {
      if (key !== 'constructor' && !members.has(key)) members.set(key, member as PropertyDescriptor);
    }
  }
  for (const key of members.keys()) {
    if (!(key in declared.functions) && !isValue(declared, key))
      reportInvented(phone, `${name}.${key}`, file);
  }
  // A subclass leaves the simulated class unchanged, while the inherited constructor still sets up
  // the private members that the getters and functions below need on `this`.
  class Bound extends simulated {}
  // For `ExpoAudio.AudioPlayer` the class is called `AudioPlayer`. Assignment wouldn't do, since
  // the `name` of a class isn't writable.
  Object.defineProperty(Bound, 'name', { value: name.split('.').at(-1) });
  for (const [key, { get, set }] of members) {
    if (!get) continue;
    const convert = function (this: unknown) {
      return phone.runtime.toScript(get.call(this));
    };
    Object.defineProperty(Bound.prototype, key, { get: convert, set, configurable: true });
  }
  // Each declared function is set on Bound or its prototype, where it hides the simulated one. If
  // the simulation lacks it, `run` is undefined and a call reports that.
  for (const [key, definition] of Object.entries(declared.functions)) {
    const target = definition.isStatic ? Bound : Bound.prototype;
    const run = definition.isStatic ? (simulated as never)[key] : members.get(key)?.value;
    const value = bindFunction(phone, `${name}.${key}`, file, definition, run);
    Object.defineProperty(target, key, { value, configurable: true, writable: true });
  }
  return Bound;
}

function createMissingClass({ classes, fail }: Phone, name: string, file: string): ExpoClass {
  return class extends classes.SharedObject {
    constructor(...values: unknown[]) {
      super();
      fail(new UnknownCall(`new ${name}`, values, `phones/device/ doesn't simulate it; ${file} declares it`));
    }
  };
}

/** The functions of mounted views, by the names that React gives the views. `simulated.views` holds them. */
function bindViews(
  phone: Phone,
  module: string,
  file: string,
  views: Record<string, ViewDefinition>,
  simulated: NativeModule,
) {
  const prototypes: Record<string, Any> = new phone.runtime.global.Object();
  for (const [name, { functions }] of Object.entries(views)) {
    const prototype = new phone.runtime.global.Object();
    for (const [key, declared] of Object.entries(functions)) {
      // Functions are looked up by their own name, without the view's, so views of one module that
      // declare the same function share its simulation.
      const run = (simulated.views as Record<string, AnyFunction> | undefined)?.[key];
      prototype[key] = bindFunction(phone, `${module}.${name}.${key}`, file, declared, run);
    }
    prototypes[`${module}_${name}`] = prototype;
    // With views First and Second in a module Sample, the keys are Sample_First, Sample_Second and
    // plain Sample, which stays with First.
    prototypes[module] ??= prototype;
  }
  return prototypes;
}
