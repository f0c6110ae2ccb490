// The `user` slice: which cues this installation has shown, and actions deferred until sign-in.
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/core/store/state';
import type { AudioDownloadRequest } from '@/app/media/downloads/audioDownloads';
import type { ProfileCreationSource } from './names';

export interface UserState {
  hasSeenProfileCue: boolean;
  hasSeenProfileFeatureCue: boolean;
  /** The same with giving statements in it. */
  hasSeenProfileFeatureGSCue: boolean;
  profilePromptShownTimes: number;
  /** When the prompt was last shown or its count began anew, as an ISO text. */
  profilePromptLastShownAt: string;
  /** Where a sign-in began that isn't over yet. */
  createProfileSource?: ProfileCreationSource;
  /** The bookmark to add after it, as the bookmark button has left it. */
  bookmarkItem?: unknown;
  /** The download to start after it. */
  audioDownload?: AudioDownloadRequest;
}

declare module '@/app/core/store/state' {
  interface RootState {
    user: UserState;
  }
}

/** The present time, to the second. */
const now = () => new Date().toISOString().replace(/\.\d+/, '');

const initialState = (): UserState => ({
  hasSeenProfileCue: false,
  hasSeenProfileFeatureCue: false,
  hasSeenProfileFeatureGSCue: false,
  profilePromptShownTimes: 0,
  profilePromptLastShownAt: now(),
});

export const setHasSeenProfileCue = createAction('user/SET_HAS_SEEN_PROFILE_CUE');
export const setHasSeenProfileFeatureCue = createAction('user/SET_HAS_SEEN_PROFILE_FEATURE_CUE');
export const setHasSeenProfileFeatureGSCue = createAction('user/SET_HAS_SEEN_PROFILE_FEATURE_GS_CUE');
export const resetShowProfilePromptInfo = createAction('user/RESET_SHOW_PROFILE_PROMPT_INFO');
export const setCreateProfileSource = createAction<ProfileCreationSource>('user/SET_CREATE_PROFILE_SOURCE');
export const clearCreateProfileSource = createAction('user/CLEAR_CREATE_PROFILE_SOURCE');
export const setProfileCueBookmark = createAction<unknown>('user/SET_PROFILE_CUE_BOOKMARK');
export const clearProfileCueBookmark = createAction('user/CLEAR_PROFILE_CUE_BOOKMARK');
export const setProfileCueAudioDownload = createAction<AudioDownloadRequest>(
  'user/SET_PROFILE_CUE_AUDIO_DOWNLOAD',
);
export const clearProfileCueAudioDownload = createAction('user/CLEAR_PROFILE_AUDIO_DOWNLOAD');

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
    }),
);

type State = Partial<RootState>;

export const getHasSeenProfileCue = (state: State) => state.user?.hasSeenProfileCue ?? false;
export const getHasSeenProfileFeatureCue = (state: State) => state.user?.hasSeenProfileFeatureCue ?? false;
export const getHasSeenProfileFeatureGSCue = (state: State) =>
  state.user?.hasSeenProfileFeatureGSCue ?? false;
export const getCreateProfileSource = (state: State) => state.user?.createProfileSource;
export const getProfileCueBookmarkItem = (state: State) => state.user?.bookmarkItem;
export const getProfileCueAudioDownload = (state: State) => state.user?.audioDownload;
