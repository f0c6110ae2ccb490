// Runs thunk creators with the API client, and reports every failure of theirs.
import type { Middleware } from '@reduxjs/toolkit';
import type { ApiFactory } from '@/hmt/core/api/api';
import { AppConfig } from '@/hmt/core/host/AppConfig';
import { appErrorActions } from './smallSlices';
import type { ModuleDispatch } from './state';

/** `dispatch(creator, ...args)` runs the thunk that the creator makes of the arguments. */
export const moduleThunkMiddleware =
  (apiFactory: ApiFactory): Middleware =>
  ({ dispatch, getState }) => {
    const api = apiFactory(dispatch as ModuleDispatch, getState);

    const report = (error: unknown) => {
      dispatch(appErrorActions.set(error instanceof Error ? error.message : String(error)));
      AppConfig.sendCrashReport(error);
    };

    return next =>
      (action, ...args: unknown[]) => {
        try {
          if (typeof action !== 'function') return next(action);
          const thunk = action(...args);
          if (typeof thunk !== 'function') {
            console.error('Thunk creator did not return a thunk');
            return next(action);
          }
          const result = thunk(dispatch, getState, api);
          // The caller gets the promise itself, and may handle the rejection too.
          if (result instanceof Promise) result.catch(report);
          return result;
        } catch (error) {
          report(error);
          return undefined;
        }
      };
  };
