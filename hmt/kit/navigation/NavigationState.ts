/** Shared by all of the module's stacks. */
// biome-ignore lint/complexity/noStaticOnlyClass: a record with one flag.
export class NavigationState {
  /** True for a moment after a navigation by `useRoute`. Meanwhile the others are ignored. */
  static isNavigating = false;
}
