// The state of the module's sign-in. The tokens that it obtains are in the `appConfig` slice.
import type { ValueOf } from '@/hmt/core/apiTypes/enumeration';
import { ApiStatus } from '@/hmt/core/entities/status';
import { createObjectDuck } from '@/hmt/core/store/ducks';

declare module '@/hmt/core/store/state' {
  interface ModuleState {
    appAuth: AppAuthState;
  }
}

export const AppAuthErrorType = {
  /** The module's own kinds. */
  TenantUrlMissing: 'HMT_SUBDOMAIN_MISSING',
  TenantUrlInvalid: 'HMT_SUBDOMAIN_INVALID',
  ProfileSyncTimedOut: 'PROFILE_SYNC_TIMEOUT',
  /** The server's kinds. */
  ProfileDenied: 'INDIVIDUAL_DENIED',
  OrgSyncInactive: 'ORGANIZATION_INACTIVE',
  OrgSyncMissing: 'ORGANIZATION_MISSING',
  /** Sign-in goes on as if there were no error. */
  InvalidToken: 'INVALID_TOKEN',
  MissingIdentity: 'MISSING_IDENTITY_KEY',
  InvalidTokenType: 'INVALID_TOKEN_ACCESS_TYPE',
  Unknown: 'UNKNOWN_ERROR',
} as const;
export type AppAuthErrorType = ValueOf<typeof AppAuthErrorType>;

export interface AppAuthError {
  /** An `AppAuthErrorType`, unless the server has a new kind. */
  type: string;
  message: string;
}

export interface AppAuthState {
  status: ApiStatus;
  error: AppAuthError | null;
  /** Whether sign-in waits for the host's new user to reach the church-management server. */
  isProfileSyncing: boolean;
}

export const [appAuthSelectors, appAuthActions, appAuthReducer] = createObjectDuck<AppAuthState>('appAuth', {
  status: ApiStatus.NotStarted,
  error: null,
  isProfileSyncing: false,
});
