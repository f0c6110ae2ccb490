// The signed-in individual's id, and the tokens of the church-management API. Neither is saved.
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { TokenReply } from '@/hmt/core/apiTypes/records';
import { memoizeByKey } from '@/lib/memoizeByKey';
import type { ModuleState } from './state';

/**
 * The name must match the key under which the reducer is mounted in `createModuleStore`, since
 * `getConfig` reads it from there.
 */
declare module '@/hmt/core/store/state' {
  interface ModuleState {
    appConfig: AppConfigState;
  }
}

export interface AuthTokens extends Pick<TokenReply, 'accessToken' | 'refreshToken'> {
  /** Empty for a visitor. */
  scope?: string;
}

export interface AppConfigState {
  /** 0 when nobody is signed in. */
  currentUserId: number;
  tokens: AuthTokens;
}

export const defaultTokens: AuthTokens = { accessToken: '', refreshToken: '' };

export const initialAppConfigState: AppConfigState = { currentUserId: 0, tokens: defaultTokens };

export const appConfigActions = { merge: createAction<Partial<AppConfigState>>('@@app/mergeAppConfig') };

/**
 * There is no case for a reset: the root reducer then passes undefined, which brings back the
 * initial state.
 */
export const appConfigReducer = createReducer(initialAppConfigState, ({ addCase }) => {
  // The merge is shallow, so `tokens` is replaced as a whole. New tokens without a `scope` drop
  // the old scope, while a payload with only `currentUserId` keeps the tokens.
  addCase(appConfigActions.merge, (state, { payload }) => ({ ...state, ...payload }));
});

const getConfig = (state: ModuleState) => state.appConfig;

export const appConfigSelectors = {
  getConfig,
  getKey: memoizeByKey(
    (key: keyof AppConfigState) => (state: ModuleState) => getConfig(state)[key],
  ) as unknown as <Key extends keyof AppConfigState>(key: Key) => (state: ModuleState) => AppConfigState[Key],
};
