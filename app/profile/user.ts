// The `user` slice: which cues this installation has shown, and actions deferred until sign-in.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import type { RootState } from '@/app/core/store/state';
import { getIsProfileEnabled } from '@/app/design/church/settingsSlice';
import type { BookmarkInputs } from '@/app/giving/bookmarks/bookmarkInputs';
import type { AudioDownloadRequest } from '@/app/media/downloads/audioDownloads';
import { signOutRoutine } from '@/app/services/identity/authActions';
import { clearTenant, setupTenantSelection } from '@/app/tenant/tenant';
import type { ProfileCreationSource } from './names';

export interface UserState {
  hasSeenProfileCue: boolean;
  hasSeenProfileFeatureCue: boolean;
  /** The variant of the feature cue that mentions giving statements. */
  hasSeenProfileFeatureGSCue: boolean;
  hasSeenDarkModeModal: boolean;
  profilePromptShownTimes: number;
  /** When the prompt was last shown or its count was reset, as an ISO string. */
  profilePromptLastShownAt: string;
  /** The last sign-out, as an ISO string. Only saved state can hold it: no action sets it. */
  logoutAt?: string;
  /** Where the sign-in in progress was started. */
  createProfileSource?: ProfileCreationSource;
  /** The bookmark to add after it. */
  bookmarkItem?: BookmarkInputs;
  /** The download to start after it. */
  audioDownload?: AudioDownloadRequest;
}

declare module '@/app/core/store/state' {
  interface RootState {
    user: UserState;
  }
}

/** The current time, to the second. */
const now = () => new Date().toISOString().replace(/\.\d+/, '');

const initialState = (): UserState => ({
  hasSeenProfileCue: false,
  hasSeenProfileFeatureCue: false,
  hasSeenProfileFeatureGSCue: false,
  hasSeenDarkModeModal: false,
  profilePromptShownTimes: 0,
  profilePromptLastShownAt: now(),
});

export const setHasSeenProfileCue = createAction('user/SET_HAS_SEEN_PROFILE_CUE');
export const setHasSeenProfileFeatureCue = createAction('user/SET_HAS_SEEN_PROFILE_FEATURE_CUE');
export const setHasSeenProfileFeatureGSCue = createAction('user/SET_HAS_SEEN_PROFILE_FEATURE_GS_CUE');
export const setHasSeenDarkModeModal = createAction('user/SET_HAS_SEEN_DARK_MODE_MODAL');
export const updateShowProfilePromptInfo = createAction('user/UPDATE_SHOW_PROFILE_PROMPT_INFO');
export const resetShowProfilePromptInfo = createAction('user/RESET_SHOW_PROFILE_PROMPT_INFO');
export const setCreateProfileSource = createAction<ProfileCreationSource>('user/SET_CREATE_PROFILE_SOURCE');
export const clearCreateProfileSource = createAction('user/CLEAR_CREATE_PROFILE_SOURCE');
export const setProfileCueBookmark = createAction<BookmarkInputs | undefined>(
  'user/SET_PROFILE_CUE_BOOKMARK',
);
export const clearProfileCueBookmark = createAction('user/CLEAR_PROFILE_CUE_BOOKMARK');
export const setProfileCueAudioDownload = createAction<AudioDownloadRequest>(
  'user/SET_PROFILE_CUE_AUDIO_DOWNLOAD',
);
export const clearProfileCueAudioDownload = createAction('user/CLEAR_PROFILE_AUDIO_DOWNLOAD');

/**
 * What waits for a sign-in must run neither for the next user nor in another church. Declining the terms signs out in the
 * middle of a sign-in.
 */
const abandonsSignIn: string[] = [signOutRoutine.TRIGGER, clearTenant.type, setupTenantSelection.type];

export const userReducer = createReducer(initialState, on =>
  on
    .addCase(setHasSeenProfileCue, state => {
      state.hasSeenProfileCue = true;
    })
    .addCase(setHasSeenProfileFeatureCue, state => {
      state.hasSeenProfileFeatureCue = true;
    })
    .addCase(setHasSeenProfileFeatureGSCue, state => {
      state.hasSeenProfileFeatureGSCue = true;
    })
    .addCase(setHasSeenDarkModeModal, state => {
      state.hasSeenDarkModeModal = true;
    })
    .addCase(updateShowProfilePromptInfo, state => {
      state.profilePromptShownTimes += 1;
      state.profilePromptLastShownAt = now();
    })
    .addCase(resetShowProfilePromptInfo, state => {
      state.profilePromptShownTimes = 0;
      state.profilePromptLastShownAt = now();
    })
    .addCase(setCreateProfileSource, (state, { payload }) => {
      state.createProfileSource = payload;
    })
    .addCase(clearCreateProfileSource, state => {
      delete state.createProfileSource;
    })
    .addCase(setProfileCueBookmark, (state, { payload }) => {
      state.bookmarkItem = payload;
    })
    .addCase(clearProfileCueBookmark, state => {
      delete state.bookmarkItem;
    })
    .addCase(setProfileCueAudioDownload, (state, { payload }) => {
      state.audioDownload = payload;
    })
    .addCase(clearProfileCueAudioDownload, state => {
      delete state.audioDownload;
    })
    .addMatcher(
      ({ type }) => abandonsSignIn.includes(type),
      state => {
        delete state.createProfileSource;
        delete state.bookmarkItem;
        delete state.audioDownload;
      },
    ),
);

type State = Partial<RootState>;

export const getHasSeenProfileCue = (state: State) => state.user?.hasSeenProfileCue ?? false;
export const getHasSeenProfileFeatureCue = (state: State) => state.user?.hasSeenProfileFeatureCue ?? false;
export const getHasSeenProfileFeatureGSCue = (state: State) =>
  state.user?.hasSeenProfileFeatureGSCue ?? false;
export const getHasSeenDarkModeModal = (state: State) => state.user?.hasSeenDarkModeModal ?? false;
export const getCreateProfileSource = (state: State) => state.user?.createProfileSource;
export const getProfileCueBookmarkItem = (state: State) => state.user?.bookmarkItem;
export const getProfileCueAudioDownload = (state: State) => state.user?.audioDownload;

export const getProfilePromptShownTimes = (state: State) => state.user?.profilePromptShownTimes ?? 0;
export const getProfilePromptLastShownAt = (state: State) => state.user?.profilePromptLastShownAt ?? now();
export const getUserLogoutAt = (state: State) => state.user?.logoutAt ?? now();

const dayMs = 24 * 60 * 60 * 1000;
const wholeDaysSince = (time: string) => Math.trunc((Date.now() - Date.parse(time)) / dayMs);

export const getDaysSinceLastPrompt = (state: State) => wholeDaysSince(getProfilePromptLastShownAt(state));
export const getDaysSinceLastSignout = (state: State) => wholeDaysSince(getUserLogoutAt(state));

/** The days to wait for the next prompt, by the number of prompts already shown. */
export const ValidPromptGapDaysMap: readonly number[] = [30, 90, 120, 120];
export const MaxTimesShowProfile = ValidPromptGapDaysMap.length;

/** Whether it is time to invite a signed-out user to create a profile. */
export function shouldShowProfilePrompt(state: RootState): boolean {
  const gap = ValidPromptGapDaysMap[getProfilePromptShownTimes(state)];
  if (gap === undefined || !getIsProfileEnabled(state) || isSignedIn(state)) return false;
  const hasSignedOutRecently = !!state.user.logoutAt && getDaysSinceLastSignout(state) < gap;
  return getDaysSinceLastPrompt(state) >= gap && !hasSignedOutRecently;
}
