// Creates the module's store, which is separate from the host app's.
import { combineReducers, configureStore, type Reducer, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { type ApiFactory, createApi } from '@/hmt/core/api/api';
import { appAuthReducer } from '@/hmt/core/auth/appAuth';
import { organizationReducer } from '@/hmt/core/auth/organization';
import { moduleReducers } from '@/hmt/core/entities/slices';
import { churchMetaReducer } from '@/hmt/core/records/churchMeta';
import { savedState } from '@/platform/savedState';
import type { SavedState } from '@/platform/savedState/types';
import { appConfigReducer } from './appConfig';
import { notificationReducer } from './notification';
import { RESET } from './reset';
import { sessionReducer } from './session';
import { appErrorReducer, flagsReducer, openSwipeableReducer } from './smallSlices';
import type { ModuleState, ModuleStore } from './state';
import { moduleThunkMiddleware } from './thunkMiddleware';
import { viewHistoryReducer } from './viewHistory';

const coreReducers = {
  ...moduleReducers,
  appAuth: appAuthReducer,
  appConfig: appConfigReducer,
  appError: appErrorReducer,
  churchMeta: churchMetaReducer,
  flags: flagsReducer,
  notification: notificationReducer,
  openSwipeable: openSwipeableReducer,
  organization: organizationReducer,
  session: sessionReducer,
  viewHistory: viewHistoryReducer,
};

/** The slices of groups, check-in and the other areas, by name. */
export type AreaReducers = {
  /**
   * A slice that is declared in `ModuleState` but has no core reducer is required here, so a
   * forgotten one fails the type check.
   */
  [Name in Exclude<keyof ModuleState, keyof typeof coreReducers>]: Reducer<ModuleState[Name]>;
};

interface Options {
  /**
   * May be left out, as tests do. The area slices are then absent from the state, although its
   * type still lists them.
   */
  areaReducers?: AreaReducers | Record<never, never>;
  apiFactory?: ApiFactory;
  preloadedState?: Partial<ModuleState>;
}

/**
 * The store's test plants a broken entry under this key, so the two must change together.
 */
const saved = {
  key: 'HMTReduxCache',
  version: 1,
  slices: { viewHistory: 'whole', groupCalendarIds: 'whole', flags: 'whole' },
} as const;

function createRootReducer(areaReducers: object): Reducer<ModuleState> {
  const combined = combineReducers({ ...coreReducers, ...areaReducers }) as unknown as Reducer<ModuleState>;
  return (state, action: UnknownAction) => {
    // Passing undefined makes each slice start from its initial value.
    if (action.type !== RESET) return combined(state, action);
    // The session is reduced again from its old state, replacing the one from `combined`. With
    // `resets` 2 and `isRestored` true it becomes 3 and true. Without this the count would be 1
    // after every reset, and `isRestored` would turn false, which unmounts everything below
    // `ModuleStoreProvider`.
    return { ...combined(undefined, action), session: sessionReducer(state?.session, action) };
  };
}

export function createModuleStore({
  areaReducers = {},
  apiFactory = createApi,
  preloadedState,
}: Options = {}) {
  const store = configureStore({
    reducer: createRootReducer(areaReducers),
    preloadedState: preloadedState as ModuleState | undefined,
    // Replaces the toolkit's default middleware, so thunks are handled by the module's own alone.
    middleware: () => new Tuple(moduleThunkMiddleware(apiFactory)),
    // Prepended, the saving enhancer is the outermost and wraps the store with its middleware
    // applied.
    enhancers: defaults => defaults({ autoBatch: false }).prepend(savedState(saved)),
    devTools: false,
  }) as unknown as ModuleStore & { savedState: SavedState };
  // Not awaited: the store is returned before the saved slices are in. Whoever needs them waits
  // for `session.isRestored`.
  void store.savedState.restore();
  return { store, persistor: store.savedState };
}
