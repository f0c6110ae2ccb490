// The contracts between the parts of a simulated phone.

export type Os = 'android' | 'ios';

/** A value of the app's JavaScript. */
// biome-ignore lint/suspicious/noExplicitAny: native code gets whatever JavaScript passes, and checks it by the definitions.
export type Any = any;

export type AnyFunction = (...values: Any[]) => Any;

/** The JavaScript that the bundle runs in. */
export interface Runtime {
  /** Its `globalThis`. */
  readonly global: Record<string, Any>;
  evaluate(code: string, filename: string): Any;
  /** As a task of its own, as native code calls into JavaScript. */
  schedule(task: () => void, milliseconds?: number): Cancel;
  /** Arrays, objects, errors, bytes and promises, as the app's JavaScript makes them. Other values stay as they are. */
  toScript(value: unknown): Any;
  /** The phone's clock, in milliseconds since some moment. */
  now(): number;
  /** What the phone takes for the present, as `Date.now()`. */
  getDate(): number;
  /** Lets time pass without waiting for it: the clock moves on whenever the app has nothing to do. */
  pass(milliseconds: number): Promise<void>;
  /** Ends all that is scheduled. */
  stop(): void;
}

export type Cancel = () => void;

/** The classes that Expo's native modules are made of. Simulated ones extend them. */
export interface ExpoClasses {
  EventEmitter: ExpoClass;
  NativeModule: ExpoClass;
  SharedObject: ExpoClass;
  SharedRef: ExpoClass;
}

export type ExpoClass = new () => ExpoObject;

export interface ExpoObject {
  emit(event: string, ...payload: unknown[]): void;
  listenerCount(event: string): number;
}

/**
 * A simulated native module: functions, constants and classes by the names that JavaScript uses. The functions may be
 * async, and get callbacks that run as tasks of their own. Each must exist in the package's native sources. One that is
 * called `otherwise` answers for all that are missing.
 */
export type NativeModule = Record<string, unknown>;

/** What a file in `device/` contributes. */
export interface NativeModules {
  /** React Native's modules, and those of packages without Expo. */
  reactNative?: Record<string, NativeModule>;
  expo?: Record<string, NativeModule>;
  controls?: Partial<Controls>;
}

/**
 * What a person, or somebody else, does to the phone beside pressing what is on its screen. Each subject adds its own
 * in a `declare module` block.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the subjects fill it.
export interface Controls {}

/** A subject of the device, such as its files. */
export type Subject = (phone: Phone) => NativeModules;

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A view as the app has committed it. */
export interface ViewNode {
  readonly tag: number;
  /** Such as `RCTView`. */
  readonly name: string;
  readonly props: Record<string, Any>;
  readonly children: ViewNode[];
  readonly instance: unknown;
}

/** What the phone's own text fields do while somebody types. */
export interface Fields {
  readonly isKeyboardOpen: boolean;
  /** The field keeps the focus, as with Android's back key. */
  closeKeyboard(): void;
  readText(node: ViewNode): string;
  focus(node: ViewNode): void;
  /** Replaces what is in the field. */
  type(node: ViewNode, text: string): void;
  /** Presses the keyboard's return key. */
  submit(node: ViewNode): void;
}

export interface Views {
  readonly fields: Fields;
  /** The surface's children, as committed last. */
  readonly roots: ViewNode[];
  find(tag: number): ViewNode | undefined;
  /** Its props with what native animations have made of them. */
  propsOf(node: ViewNode): Record<string, Any>;
  /** On the screen. */
  frameOf(node: ViewNode): Frame;
  /** Calls `react` with each view of that name as it appears, such as an image that then loads. */
  onMount(name: string | RegExp, react: (node: ViewNode) => void): void;
  /** Calls `react` with each event that goes to JavaScript, for animations that follow one. */
  onSend(react: (node: ViewNode, event: string, payload: Record<string, unknown>) => void): void;
  /** Calls `react` when the keyboard opens for a field, also another one, and when it closes. */
  onKeyboard(react: (isOpen: boolean) => void): void;
  /** Where the keyboard begins, with the bar above it, or else the screen's end. */
  readonly keyboardTop: number;
  /** The app's own bar above the keyboard. */
  readonly keyboardBar: ViewNode | undefined;
  scroll(node: ViewNode, x: number, y: number): void;
  /** Sets what a native animation has reached; undefined gives the view its own props back. */
  animate(tag: number, props: Record<string, Any> | undefined): void;
  /** A modal that UIKit has refused to present is none. */
  isPresented(node: ViewNode): boolean;
  /** Sends an event to JavaScript, such as `topPress`. */
  send(node: ViewNode, event: string, payload?: Record<string, unknown>): void;
  /** A controller of the system's, such as the photo picker, covers the app until the returned function is called. */
  present(name: string): Cancel;
  /** React Native's interface to the views: `nativeFabricUIManager`. */
  readonly manager: Record<string, Any>;
}

/** What happens on a phone that isn't running the app. */
export interface Settings {
  os: Os;
  /** Holds all that the phone stores. */
  folder: string;
  /** The address of the demo server, which the bundle knows by its default one. */
  server: string;
  /** False when the phone has no connection as the app starts. */
  isOnline?: boolean;
  /** With one, the phone's clock only moves while somebody lets time pass, so that the load of the machine changes nothing. */
  observer?: Observer;
}

/** Follows what the app's JavaScript does, to measure it. */
export interface Observer {
  /** Gets the JavaScript before the bundle runs. */
  prepare(global: Record<string, Any>): void;
  /** A task is scheduled. Gives what runs in its place. */
  follow(task: () => void, milliseconds?: number): () => void;
  /** Runs what JavaScript calls on another thread. */
  callNative<Result>(name: string, run: () => Result): Result;
  /** The app has committed these views. */
  commit(roots: ViewNode[]): void;
}

export interface Phone extends Settings {
  readonly runtime: Runtime;
  readonly views: Views;
  readonly classes: ExpoClasses;
  readonly network: Network;
  readonly controls: Controls;
  /** While they are held, JavaScript's timers don't run. Those that were due run afterwards. */
  holdTimers(isHeld: boolean): void;
  /** Sends one of React Native's device events. */
  emit(event: string, payload: unknown): void;
  /** Sends an event of an Expo module, or of an object such as a player. */
  emitExpo(source: string | ExpoObject, event: string, ...payload: unknown[]): void;
  /** The app asks to be started anew. */
  restart(): void;
  /** Tells what the phone does beside its screen, such as opening a page in the browser. */
  tell(action: string): void;
  /** Reports what no phone would accept. It fails the tour. */
  fail(fault: unknown): void;
}

export interface Network {
  isOnline: boolean;
  /** How many requests wait for an answer. */
  readonly pending: number;
  /** Lets all new requests wait until the returned function is called. */
  hold(): () => void;
  /** Fails while the phone is offline. */
  fetch(url: string, options?: RequestInit): Promise<Response>;
}
