// The `profile` slice: the user's profile from the identity service, the status of its requests, and the
// state of the profile screens.

import { combineReducers, createAction, createReducer } from '@reduxjs/toolkit';
import { createSelector } from 'reselect';
import { createRoutine, createRoutineReducer, type RoutineState } from '@/app/core/routines/routine';
import { dispatchSagaThunk, type SagaThunkAction } from '@/app/core/routines/sagaThunk';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import type { RootState } from '@/app/core/store/state';
import { signInRoutine } from '@/app/services/identity/authActions';
import {
  defaultMobileNumberUserErrors,
  mapMobileNumberUserErrors,
  mapServerErrorMessage,
} from '@/app/services/identity/authFailures';
import { getSignInUserErrorMessage, type MobileNumberUserErrors } from '@/app/services/identity/authTexts';
import { IdentityStatuses } from '@/app/services/identity/names';
import type {
  BirthDate,
  MailingAddress,
  MobileNumber,
  Profile,
  ProfileImage,
} from '@/app/services/identity/types';
import { shouldShowMyGiving, shouldShowMyList, shouldShowPushNotification } from '@/app/tenant/entitlements';
import { ProfilePicturesTab, ProfilePicturesTabLabel, type ProfileTabRoute, ProfileTabRoutes } from './names';

/** The local copy of a picture that was just uploaded, shown until the service has a newer one. */
export interface CachedProfileImage {
  /** Null without a picture. */
  updatedOn: Date | null;
  url: string;
}

/** The fields that an update can change. An undefined one keeps its value; null overwrites it. */
export interface ProfileChanges extends Partial<Pick<Profile, 'firstName' | 'lastName' | 'emailAddress'>> {
  address?: Partial<MailingAddress>;
  birthDate?: Partial<BirthDate>;
}

/**
 * `index` is a position in `routes`, so whoever replaces the routes must also see to the index.
 */
interface TabNavigation<Route> {
  index: number;
  routes: Route[];
}

/**
 * The keys have to match those of the combined reducer below, and `read` finds each value by such
 * a key and a field name.
 */
export interface ProfileState {
  onboarding: { createProfileInProgress: boolean; userCompletedProfileOnboarding: boolean };
  /**
   * The extra fields lie beside the `loading` and `error` of the request itself.
   */
  changeNumberBegin: RoutineState & {
    mobileNumber: MobileNumber;
    challengeToken: string;
    userErrors: Partial<MobileNumberUserErrors>;
  };
  changeNumberComplete: RoutineState & { confirmCode: string };
  images: {
    /** The user is choosing or uploading a picture. */
    croppingInProgress: boolean;
    tabNavigation: TabNavigation<{ key: ProfilePicturesTab; title: string }>;
  };
  load: RoutineState;
  /**
   * `data` holds the default profile until one is saved. `isLoaded` tells the two apart.
   */
  details: {
    data: Profile;
    isLoaded: boolean;
    /**
     * Kept outside `data`, because saving a profile replaces `data` as a whole and would wipe out
     * a picture that was just uploaded.
     */
    cachedImages: { avatar: CachedProfileImage; wallpaper: CachedProfileImage };
  };
  update: RoutineState;
  uploadAvatar: RoutineState;
  uploadWallpaper: RoutineState;
  tab: { tabNavigation: TabNavigation<ProfileTabRoute> };
  cue: { hasSeenCueInCurrentSession: boolean };
  emailVerification: { bannerDismissedCount: number; isBannerDismissed: boolean };
}

declare module '@/app/core/store/state' {
  interface RootState {
    profile: ProfileState;
  }
}

/**
 * With `lastProcessSucceeded` false, `chooseImageUrl` passes over this entry and takes the local
 * copy.
 */
export const defaultProfileImage: ProfileImage = {
  lastProcessSucceeded: false,
  lastProcessedOn: null,
  url: '',
};

/**
 * Without a date the copy counts as older than any remote picture that was processed successfully.
 */
const defaultCachedImage: CachedProfileImage = { updatedOn: null, url: '' };

/** The profile of a user who isn't signed in. */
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

/**
 * One object is the initial state of several requests, so it must be replaced, never changed in
 * place.
 */
const idle: RoutineState = { loading: false, error: null };

/**
 * Also the source of the defaults in `read`: a new field needs a value here, or its selector has
 * nothing to fall back on.
 */
const initialState: ProfileState = {
  onboarding: { createProfileInProgress: false, userCompletedProfileOnboarding: false },
  changeNumberBegin: {
    ...idle,
    mobileNumber: { countryCode: '', number: '' },
    challengeToken: '',
    userErrors: defaultMobileNumberUserErrors,
  },
  changeNumberComplete: { ...idle, confirmCode: '' },
  images: {
    croppingInProgress: false,
    tabNavigation: {
      index: 0,
      routes: Object.values(ProfilePicturesTab).map(key => ({ key, title: ProfilePicturesTabLabel[key] })),
    },
  },
  load: idle,
  details: {
    data: defaultProfile,
    isLoaded: false,
    cachedImages: { avatar: defaultCachedImage, wallpaper: defaultCachedImage },
  },
  update: idle,
  uploadAvatar: idle,
  uploadWallpaper: idle,
  tab: { tabNavigation: { index: 0, routes: Object.values(ProfileTabRoutes) } },
  cue: { hasSeenCueInCurrentSession: false },
  emailVerification: { bannerDismissedCount: 0, isBannerDismissed: false },
};

/**
 * The first type is the payload of the trigger, the second that of the success. Beginning a number
 * change, for instance, takes a `MobileNumber` and yields a challenge token.
 */
export const loadProfileRoutine = createRoutine<void, Profile>('LOAD_PROFILE');
export const updateProfileRoutine = createRoutine<ProfileChanges, Profile>('UPDATE_PROFILE');
export const changeNumberBeginRoutine = createRoutine<MobileNumber, { challengeToken: string }>(
  'CHANGE_NUMBER_BEGIN',
);
export const changeNumberCompleteRoutine = createRoutine<{ code: string }, Profile>('CHANGE_NUMBER_COMPLETE');
export const uploadAvatarRoutine = createRoutine<void, void>('UPLOAD_AVATAR');
export const uploadWallpaperRoutine = createRoutine<void, void>('UPLOAD_WALLPAPER');
export const resendVerificationEmailRoutine = createRoutine<void, void>('RESEND_VERIFICATION_EMAIL');

/**
 * Shorthands for the trigger actions, so that screens needn't know about routines.
 */
export const loadProfile = loadProfileRoutine.trigger;
export const updateProfile = updateProfileRoutine.trigger;
export const changeNumberBegin = changeNumberBeginRoutine.trigger;
export const changeNumberComplete = changeNumberCompleteRoutine.trigger;
export const uploadAvatar = uploadAvatarRoutine.trigger;
export const uploadWallpaper = uploadWallpaperRoutine.trigger;

/** Dispatching it returns a promise, which rejects if the email wasn't sent. */
export const resendVerificationEmail = dispatchSagaThunk(
  (): SagaThunkAction<void> => ({ type: resendVerificationEmailRoutine.TRIGGER, meta: { thunk: true } }),
);
export const resendVerificationEmailSuccess = (meta: SagaThunkAction['meta']) => ({
  type: resendVerificationEmailRoutine.SUCCESS,
  meta,
});
/**
 * `error: true` beside the payload marks the action as a failure, in the shape of a Flux Standard
 * Action.
 */
export const resendVerificationEmailFailure = (error: unknown, meta: SagaThunkAction['meta']) => ({
  type: resendVerificationEmailRoutine.FAILURE,
  payload: error,
  error: true,
  meta,
});
export const dismissEmailVerificationBanner = createAction('DISMISS_EMAIL_VERIFICATION_BANNER');

/**
 * Carries the complete profile. The reducer doesn't merge it with the old one, so a partial object
 * would lose the other fields.
 */
export const saveProfile = createAction<Profile>('SAVE_PROFILE');
export const clearProfile = createAction('CLEAR_PROFILE');
export const viewProfile = createAction('PROFILE_SCREEN_VIEWED');

/** The user has started to sign in from a church's onboarding. */
export const setCreateProfileInProgress = createAction('BEGIN_CREATE_PROFILE');
export const setUserCompletedProfileOnboarding = createAction('COMPLETE_CREATE_PROFILE');

/**
 * Shared by both kinds of tabs: `changeProfileTab(2)` gets the payload `{ index: 2 }`. The index
 * isn't checked against the number of tabs, here or in the reducers.
 */
const withIndex = (index: number) => ({ payload: { index } });

export const updateProfileTabs = createAction('UPDATE_PROFILE_TABS', (routes: ProfileTabRoute[]) => ({
  payload: { routes },
}));
export const changeProfileTab = createAction('CHANGE_PROFILE_TAB', withIndex);
/**
 * Has no action type of its own. Whatever listens for `CHANGE_PROFILE_TAB` sees the reset as well.
 */
export const resetProfileTabIndex = () => changeProfileTab(0);
export const changeProfilePicturesTab = createAction('CHANGE_AVATAR_EDIT_TAB', withIndex);

export const setHasSeenCueInCurrentSession = createAction('HAS_SEEN_CUE_IN_CURRENT_SESSION');

/**
 * The time is taken here, when the action is created, which keeps the reducer pure.
 * `chooseImageUrl` later compares it with the time at which the remote picture was processed.
 */
const withLocalCopy = (url: string) => ({ payload: { updatedOn: new Date(), url } });
/**
 * Says nothing about success, because the reducer adds `lastProcessSucceeded: true` itself. Use it
 * only for a picture whose processing has succeeded.
 */
const withProcessedImage = (url: string, lastProcessedOn: Date | null) => ({
  payload: { url, lastProcessedOn },
});

export const setCachedAvatar = createAction('SET_CACHED_AVATAR', withLocalCopy);
export const setCachedWallpaper = createAction('SET_CACHED_WALLPAPER', withLocalCopy);
export const removeCachedAvatar = createAction('REMOVE_CACHED_AVATAR');
export const removeCachedWallpaper = createAction('REMOVE_CACHED_WALLPAPER');
export const setAvatar = createAction('SET_AVATAR', withProcessedImage);
export const setWallpaper = createAction('SET_WALLPAPER', withProcessedImage);
export const setCroppingInProgress = createAction('SET_CROPPING_IN_PROGRESS', (status: boolean) => ({
  payload: { status },
}));

/**
 * The first entry of a row is a key both of the profile's `images` and of `cachedImages`, so one
 * loop can write the cases for both pictures.
 */
const pictures = [
  ['avatar', setAvatar, setCachedAvatar, removeCachedAvatar],
  ['wallpaper', setWallpaper, setCachedWallpaper, removeCachedWallpaper],
] as const;

const detailsReducer = createReducer(initialState.details, on => {
  on.addCase(saveProfile, (state, { payload }) => {
    // A refused token replaces the profile without clearing it first.
    if (payload.uuid !== state.data?.uuid) state.cachedImages = initialState.details.cachedImages;
    // Must come after the comparison above. Assigned earlier, the two ids would always be equal,
    // and the former user's local pictures would appear in the new profile.
    state.data = payload;
    state.isLoaded = true;
  });
  // Drops the data, the loaded flag and the local pictures in one step.
  on.addCase(clearProfile, () => initialState.details);
  for (const [kind, setProcessed, setCached, removeCached] of pictures) {
    on.addCase(setProcessed, (state, { payload }) => {
      // Replaces the whole entry of this picture and leaves the other one alone. The write goes to
      // an Immer draft, so the shared default images aren't altered even if the profile still
      // refers to them.
      state.data.images[kind] = { lastProcessSucceeded: true, ...payload };
    });
    on.addCase(setCached, (state, { payload }) => {
      // The remote entry stays as it is. Which of the two is shown is decided only on reading, in
      // `chooseImageUrl`.
      state.cachedImages[kind] = payload;
    });
    on.addCase(removeCached, state => {
      // From now on a successfully processed remote picture is shown whatever its date, since the
      // default has none to compare with.
      state.cachedImages[kind] = defaultCachedImage;
    });
  }
});

/**
 * Compares keys in order, so the same tabs in another order count as different, while a new title
 * or icon alone does not. The length check is needed because `every` looks only at `some`: a first
 * list of one tab would otherwise equal a longer list that starts with it.
 */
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
  changeNumberBegin: createRoutineReducer({
    routine: changeNumberBeginRoutine,
    initialState: initialState.changeNumberBegin,
    // Keeps the number that is being tried and clears the messages about the previous one, which
    // would otherwise stand below the new number.
    onTrigger: (_, mobileNumber) => ({ mobileNumber, userErrors: defaultMobileNumberUserErrors }),
    // The handlers return only the fields they change.
    onSuccess: (_, { challengeToken }) => ({ challengeToken }),
    // One failure is stored in two forms: `userErrors`, from which `getChangeNumberUserError`
    // makes the text below the field, and a mapped message as the request's `error`.
    onFailure: (_, error) => ({
      userErrors: mapMobileNumberUserErrors(error),
      error: mapServerErrorMessage(error),
    }),
  }),
  changeNumberComplete: createRoutineReducer({
    routine: changeNumberCompleteRoutine,
    initialState: initialState.changeNumberComplete,
    // The payload calls it `code`, the state `confirmCode`.
    onTrigger: (_, { code }) => ({ confirmCode: code }),
  }),
  images: createReducer(initialState.images, on =>
    on
      .addCase(changeProfilePicturesTab, (state, { payload }) => {
        state.tabNavigation.index = payload.index;
      })
      .addCase(setCroppingInProgress, (state, { payload }) => {
        state.croppingInProgress = payload.status;
      }),
  ),
  load: createRoutineReducer({ routine: loadProfileRoutine, initialState: idle }),
  details: detailsReducer,
  update: createRoutineReducer({ routine: updateProfileRoutine, initialState: idle }),
  uploadAvatar: createRoutineReducer({ routine: uploadAvatarRoutine, initialState: idle }),
  uploadWallpaper: createRoutineReducer({ routine: uploadWallpaperRoutine, initialState: idle }),
  tab: createReducer(initialState.tab, on =>
    on
      .addCase(updateProfileTabs, (state, { payload: { routes } }) => {
        // The same tabs leave the state untouched, and with it the user's selection. Other tabs
        // start at 0, as the old index could mean a different tab or none: index 2 has no tab once
        // three have become two.
        if (!areSame(routes, state.tabNavigation.routes)) state.tabNavigation = { index: 0, routes };
      })
      .addCase(changeProfileTab, (state, { payload }) => {
        // The caller has to pass an index that exists in the current routes.
        state.tabNavigation.index = payload.index;
      }),
  ),
  cue: createReducer(initialState.cue, on =>
    on.addCase(setHasSeenCueInCurrentSession, () => ({ hasSeenCueInCurrentSession: true })),
  ),
  emailVerification: createReducer(initialState.emailVerification, on =>
    on
      .addCase(dismissEmailVerificationBanner, state => {
        // Stays true until the next successful sign-in, which sets both fields back.
        state.isBannerDismissed = true;
        // Counts each dismissal, so two of them in a row give 2 although the flag is already set.
        state.bannerDismissedCount += 1;
      })
      .addCase(signInRoutine.SUCCESS, () => initialState.emailVerification),
  ),
});

/**
 * Lets the selectors take a state in which the slice isn't there yet. They then give the initial
 * values.
 */
type State = Partial<RootState>;

/**
 * The only direct access to the slice. The result is undefined if the slice is missing.
 */
export const getProfileRaw = (state: State) => state.profile;

/** Selects one field of a sub-state. State saved by an earlier version may lack it, so it has a default. */
const read =
  <Name extends keyof ProfileState, Field extends keyof ProfileState[Name]>(name: Name, field: Field) =>
  (state: State): ProfileState[Name][Field] =>
    getProfileRaw(state)?.[name]?.[field] ?? initialState[name][field];

/**
 * The fallback in `read` replaces null and undefined only, so a stored false, 0 or empty string is
 * returned as it is.
 */
const getData = read('details', 'data');
const getCachedImages = read('details', 'cachedImages');

export const isProfileLoaded = read('details', 'isLoaded');
/**
 * Ignores the stored data until a profile has been saved. The result is never undefined, so
 * callers can read its fields directly.
 */
export const getProfile = (state: State) => (isProfileLoaded(state) ? getData(state) : defaultProfile);
/**
 * True before the first load too, because the default profile is anonymous.
 */
export const isAnonymous = (state: State) => getProfile(state).isAnonymous;
/**
 * A name can be null, as an update may overwrite it with that. Callers always get a string.
 */
export const getFirstName = (state: State) => getData(state).firstName ?? '';
export const getLastName = (state: State) => getData(state).lastName ?? '';
export const getMailingAddress = (state: State) => getProfile(state).address;

/** Empty while nobody is signed in. */
export const getUserName = (state: State) =>
  isSignedIn(state) ? `${getFirstName(state)} ${getLastName(state)}` : '';

/**
 * Covers data without `images` as well as a profile without this picture. The default it then
 * gives leaves the choice to the local copy.
 */
export const getProfileAvatar = (state: State) => getData(state).images?.avatar ?? defaultProfileImage;
export const getProfileWallpaper = (state: State) => getData(state).images?.wallpaper ?? defaultProfileImage;
export const getProfileCachedAvatar = (state: State) => getCachedImages(state).avatar;
export const getProfileCachedWallpeper = (state: State) => getCachedImages(state).wallpaper;

/**
 * Decides between the remote picture and the local copy. With a copy from 10:05, a remote picture
 * processed at 10:07 is shown, while one from 10:00 or without a date leaves the copy in place, so
 * an upload doesn't flip back to the previous picture.
 */
function chooseImageUrl(processed: ProfileImage, cached: CachedProfileImage): string {
  const { lastProcessSucceeded, lastProcessedOn, url } = processed;
  // True without a copy, even if the remote picture has no date. With a copy the remote one must
  // be strictly later: at 10:05 against 10:05 the copy stays.
  const isNewer = !cached.updatedOn || (!!lastProcessedOn && lastProcessedOn > cached.updatedOn);
  // A failed process gives the copy's URL however late it was, and that URL is empty if there is
  // no copy.
  return lastProcessSucceeded && isNewer ? (url ?? '') : cached.url;
}

/** The URL of the picture to show, remote or local; empty without one. */
export const getAvatar = (state: State) =>
  chooseImageUrl(getProfileAvatar(state), getProfileCachedAvatar(state));
export const getWallpaper = (state: State) =>
  chooseImageUrl(getProfileWallpaper(state), getProfileCachedWallpeper(state));

export const getCroppingInProgress = read('images', 'croppingInProgress');
export const getProfilePictureTabNavigation = read('images', 'tabNavigation');

export const getIsLoadProfileLoading = read('load', 'loading');
export const getLoadProfileError = read('load', 'error');
export const getUpdateProfileLoading = read('update', 'loading');
export const getUpdateProfileError = read('update', 'error');

export const getChangeNumberBeginLoading = read('changeNumberBegin', 'loading');
export const getChangeNumberBeginToken = read('changeNumberBegin', 'challengeToken');
/**
 * The number from the latest attempt, stored when the request starts, so it is there whether or
 * not the attempt succeeds.
 */
export const getChangeNumberMobileNumber = read('changeNumberBegin', 'mobileNumber');
export const getChangeNumberUserErrors = read('changeNumberBegin', 'userErrors');
/** The message to show below the mobile number, or null. */
export const getChangeNumberUserError = (state: State) =>
  getSignInUserErrorMessage(getChangeNumberUserErrors(state));
export const getChangeNumberCompleteLoading = read('changeNumberComplete', 'loading');

export const getCreateProfileInProgress = read('onboarding', 'createProfileInProgress');
export const getUserCompletedProfileOnboarding = read('onboarding', 'userCompletedProfileOnboarding');
export const getHasSeenCueInCurrentSession = read('cue', 'hasSeenCueInCurrentSession');

export const isEmailVerificationBannerDismissed = read('emailVerification', 'isBannerDismissed');
export const getEmailVerificationBannerDismissedCount = read('emailVerification', 'bannerDismissedCount');

/**
 * Returns index and routes as one object, which keeps its identity until one of them changes.
 * Updating with the same tabs therefore gives subscribers no new value.
 */
export const getProfileTabNavigation = read('tab', 'tabNavigation');

/** The tabs that the church is entitled to. */
export const getEntitledProfileTabs = createSelector(
  shouldShowPushNotification,
  shouldShowMyList,
  shouldShowMyGiving,
  (...isShown) => Object.values(ProfileTabRoutes).filter((_, place) => isShown[place]),
);
