// Creates the Redux store from the features' registrations.
import { combineReducers, configureStore, type Reducer } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { getDevTools } from '@/app/core/devTools';
import type { Feature } from '@/app/core/store/feature';
import type { Services } from '@/app/core/store/services';
import type { AppStore, RootState } from '@/app/core/store/state';
import { savedState } from '@/platform/savedState';
import type { SavedState } from '@/platform/savedState/types';
import { startSagas } from './sagas';
import { createSagaThunkMiddleware } from './sagaThunkMiddleware';
import { savedRules } from './savedRules';

/** The sagas are listening when it returns; what was saved is still to be restored. */
export function createAppStore(
  features: Feature[],
  platformServices: Services,
): AppStore & { savedState: SavedState } {
  const mediaContent = features.find(feature => feature.mediaContent)?.mediaContent;
  const services = mediaContent ? { ...platformServices, mediaContent } : platformServices;
  const { inspector } = getDevTools();
  const sagaMiddleware = createSagaMiddleware({ sagaMonitor: inspector?.sagaMonitor });
  const slices: Record<string, Reducer> = Object.assign({}, ...features.map(feature => feature.slices));
  const store = configureStore({
    reducer: combineReducers(slices) as unknown as Reducer<RootState>,
    // These checks would walk the whole state on each action, and mistake a date's own caches for mutations.
    middleware: defaults =>
      defaults({
        thunk: { extraArgument: services },
        immutableCheck: false,
        serializableCheck: false,
      }).concat(createSagaThunkMiddleware(), sagaMiddleware, ...(inspector ? [inspector.middleware] : [])),
    enhancers: defaults => defaults({ autoBatch: false }).prepend(savedState(savedRules(features))),
    devTools: { serialize: true, maxAge: 69 },
  }) as unknown as AppStore & { savedState: SavedState };

  inspector?.connect(sagaMiddleware.run, store.getState);
  startSagas(sagaMiddleware.run, features, services);
  for (const feature of features) feature.onStart?.(store, services);
  return store;
}
