// The module's one store. It is created when the first screen or service of the module needs it, and lives on.
import { type AreaReducers, createModuleStore } from './createModuleStore';
import type { ModuleStore } from './state';

let areas: AreaReducers | undefined;
let store: ModuleStore | undefined;

/** Must run before the store is needed. `hmt/stacks/slices.ts` does it on import. */
export function registerAreas(reducers: AreaReducers): void {
  areas = reducers;
}

export function getDefaultStore(): ModuleStore {
  if (!areas) throw new Error("The areas' slices are not registered");
  store ??= createModuleStore({ areaReducers: areas }).store;
  return store;
}
