// The `profile` slice: the user's profile from the identity service, and the profile screen's features.

import { combineReducers, createAction, createReducer } from '@reduxjs/toolkit';
import { createSelector } from 'reselect';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import type { RootState } from '@/app/core/store/state';
import { IdentityStatuses } from '@/app/services/identity/names';
import type { Profile, ProfileImage } from '@/app/services/identity/types';
import { shouldShowMyGiving, shouldShowMyList, shouldShowPushNotification } from '@/app/tenant/entitlements';
import { type ProfileTabRoute, ProfileTabRoutes } from './names';

/** A picture that the user has just sent, shown until the service has a newer one. */
interface CachedProfileImage {
  /** Null without a picture. */
  updatedOn: Date | null;
  url: string;
}

interface ProfileDetailsState {
  data: Profile;
  isLoaded: boolean;
  cachedImages: { avatar: CachedProfileImage; wallpaper: CachedProfileImage };
}

interface OnboardingState {
  createProfileInProgress: boolean;
  userCompletedProfileOnboarding: boolean;
}

interface TabState {
  tabNavigation: { index: number; routes: ProfileTabRoute[] };
}

export interface ProfileState {
  onboarding: OnboardingState;
  details: ProfileDetailsState;
  tab: TabState;
  cue: { hasSeenCueInCurrentSession: boolean };
  /** The user is choosing or sending a picture. */
  images: { croppingInProgress: boolean };
}

declare module '@/app/core/store/state' {
  interface RootState {
    profile: ProfileState;
  }
}

const defaultProfileImage: ProfileImage = { lastProcessSucceeded: false, lastProcessedOn: null, url: '' };

const defaultCachedImage: CachedProfileImage = { updatedOn: null, url: '' };

/** Nobody who is known. */
export const defaultProfile: Profile = {
  uuid: '',
  firstName: '',
  lastName: '',
  status: IdentityStatuses.ACTIVE,
  isAnonymous: true,
  birthDate: { day: null, month: null, year: null },
  address: { line1: '', line2: '', postcode: '', country: '', state: '', city: '' },
  mobileNumber: { countryCode: '', number: '' },
  emailAddress: '',
  emailAddressVerified: false,
  images: { avatar: defaultProfileImage, wallpaper: defaultProfileImage },
  olsonTimezone: '',
  timezoneId: '',
  createdAt: null,
  updatedAt: null,
};

const initialState: ProfileState = {
  onboarding: { createProfileInProgress: false, userCompletedProfileOnboarding: false },
  details: {
    data: defaultProfile,
    isLoaded: false,
    cachedImages: { avatar: defaultCachedImage, wallpaper: defaultCachedImage },
  },
  tab: { tabNavigation: { index: 0, routes: Object.values(ProfileTabRoutes) } },
  cue: { hasSeenCueInCurrentSession: false },
  images: { croppingInProgress: false },
};

export const saveProfile = createAction<Profile>('SAVE_PROFILE');
export const clearProfile = createAction('CLEAR_PROFILE');

/** The user has gone from a church's first steps to signing in. */
export const setCreateProfileInProgress = createAction('BEGIN_CREATE_PROFILE');
export const setUserCompletedProfileOnboarding = createAction('COMPLETE_CREATE_PROFILE');

export const updateProfileTabs = createAction('UPDATE_PROFILE_TABS', (routes: ProfileTabRoute[]) => ({
  payload: { routes },
}));
export const changeProfileTab = createAction('CHANGE_PROFILE_TAB', (index: number) => ({
  payload: { index },
}));
export const resetProfileTabIndex = () => changeProfileTab(0);

export const setHasSeenCueInCurrentSession = createAction('HAS_SEEN_CUE_IN_CURRENT_SESSION');

export const setCroppingInProgress = createAction('SET_CROPPING_IN_PROGRESS', (status: boolean) => ({
  payload: { status },
}));

const areSame = (some: ProfileTabRoute[], others: ProfileTabRoute[]) =>
  some.length === others.length && some.every(({ key }, place) => key === others[place]?.key);

export const profileReducer = combineReducers({
  onboarding: createReducer(initialState.onboarding, on =>
    on
      .addCase(setCreateProfileInProgress, () => ({
        createProfileInProgress: true,
        userCompletedProfileOnboarding: false,
      }))
      .addCase(setUserCompletedProfileOnboarding, () => ({
        createProfileInProgress: false,
        userCompletedProfileOnboarding: true,
      })),
  ),
  details: createReducer(initialState.details, on =>
    on
      .addCase(saveProfile, (state, { payload }) => ({ ...state, data: payload, isLoaded: true }))
      .addCase(clearProfile, () => initialState.details),
  ),
  images: createReducer(initialState.images, on =>
    on.addCase(setCroppingInProgress, (state, { payload }) => {
      state.croppingInProgress = payload.status;
    }),
  ),
  tab: createReducer(initialState.tab, on =>
    on
      .addCase(updateProfileTabs, ({ tabNavigation }, { payload: { routes } }) => ({
        tabNavigation: { index: areSame(routes, tabNavigation.routes) ? tabNavigation.index : 0, routes },
      }))
      .addCase(changeProfileTab, (state, { payload }) => {
        state.tabNavigation.index = payload.index;
      }),
  ),
  cue: createReducer(initialState.cue, on =>
    on.addCase(setHasSeenCueInCurrentSession, () => ({ hasSeenCueInCurrentSession: true })),
  ),
});

// What an earlier version has saved may lack members, so each has a default.

type State = Partial<RootState>;

const getDetails = (state: State) => state.profile?.details ?? initialState.details;
const getOnboarding = (state: State) => state.profile?.onboarding ?? initialState.onboarding;

export const isProfileLoaded = (state: State) => getDetails(state).isLoaded;
export const getProfile = (state: State) =>
  isProfileLoaded(state) ? (getDetails(state).data ?? defaultProfile) : defaultProfile;
export const isAnonymous = (state: State) => getProfile(state).isAnonymous;

/** Empty while nobody is signed in. */
export function getUserName(state: State): string {
  const { firstName, lastName } = getProfile(state);
  return isSignedIn(state) ? `${firstName ?? ''} ${lastName ?? ''}` : '';
}

export const getCreateProfileInProgress = (state: State) => getOnboarding(state).createProfileInProgress;
export const getUserCompletedProfileOnboarding = (state: State) =>
  getOnboarding(state).userCompletedProfileOnboarding;

export const getProfileTabNavigation = (state: State) =>
  (state.profile?.tab ?? initialState.tab).tabNavigation;

/** The tabs that the church has booked. */
export const getEntitledProfileTabs = createSelector(
  shouldShowPushNotification,
  shouldShowMyList,
  shouldShowMyGiving,
  (...isShown) => Object.values(ProfileTabRoutes).filter((_, place) => isShown[place]),
);

export const getHasSeenCueInCurrentSession = (state: State) =>
  (state.profile?.cue ?? initialState.cue).hasSeenCueInCurrentSession;
