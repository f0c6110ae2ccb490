import { featureFlags } from '@/app/core/config/flags';
import { lazyModal } from '@/app/core/lazy/lazyModal';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import type { Bookmark } from '@/app/giving/bookmarks/bookmarkDocuments';
import type { ProfileTab } from '@/app/navigation/names';
import { profileSaga } from './api/profileSaga';
import { audioDownloadsProfileSaga } from './audioDownloadsProfileSaga';
import { bookmarkSignInSaga } from './bookmarkSignInSaga';
import { profilePromptSaga } from './followUp/profilePromptSaga';
import { authSaga } from './identity/authSaga';
import { AuthRouteMapping, SIGN_IN_MODAL } from './identity/routes';
import { modalReducer } from './modal';
import {
  changeNumberBeginRoutine,
  changeNumberCompleteRoutine,
  profileReducer,
  resendVerificationEmailRoutine,
  updateProfileRoutine,
} from './profile';
import { profileScreenOptions } from './profileScreenOptions';
import { uploadSaga } from './upload/uploadSaga';
import { userReducer } from './user';
import { VerifyEmailBannerContainer } from './verifyEmail/VerifyEmailBannerContainer';

declare module '@/app/navigation/routes' {
  interface Routes {
    ProfileScreen:
      | {
          tabKey?: ProfileTab;
          hideHeader?: boolean;
          /** The cover has been scrolled away. */
          isCoverGone?: boolean;
          analyticsAttributes?: Record<string, string>;
        }
      | undefined;
    SignInModal: undefined;
    AcceptTermsAndConditionsModal: undefined;
    ProfilePromptModal: undefined;
    SignInUnsavedModal: undefined;
    VerifyEmailModal: { source: 'VerifyEmailBanner' | 'ProfileEdit'; shouldShowChangeEmailButton: boolean };
    BookmarkItemNotFoundModal: { bookmark?: Bookmark } | undefined;
    ProfileEdit: undefined;
    MobileNumberEdit: undefined;
  }
  interface NestedRoutes {
    // In SignInModal.
    MobileNumber: undefined;
    SecurityCode: undefined;
    RegisterAccount: undefined;
    // In ProfileEdit.
    ProfileEditMain: undefined;
    EditMailingAddress: undefined;
    EditBirthDate: undefined;
  }
}

const ProfileScreen = lazyScreen(async () => (await import('./screen/ProfileScreen')).ProfileScreen);

const ProfileEdit = lazyModal(
  async () => (await import('./edit/ProfileEditMainNavigator')).ProfileEditMainNavigator,
);

const withDefaultTexts = () => undefined;

/** For a route that asks before it is left. */
const withoutSwipe = { gestureEnabled: false };

export const profileFeature = {
  slices: { profile: profileReducer, user: userReducer, modal: modalReducer },
  saved: {
    profile: {
      keep: ['details.data', 'details.isLoaded', 'onboarding', 'emailVerification.bannerDismissedCount'],
      dates: [
        'details.data.updatedAt',
        'details.data.createdAt',
        'details.data.images.avatar.lastProcessedOn',
        'details.data.images.wallpaper.lastProcessedOn',
      ],
    },
    user: { forget: ['createProfileSource', 'bookmarkItem'] },
  },
  sagas: [
    authSaga,
    profileSaga,
    uploadSaga,
    profilePromptSaga,
    bookmarkSignInSaga,
    audioDownloadsProfileSaga,
  ],
  errorModals: {
    [changeNumberBeginRoutine.FAILURE]: withDefaultTexts,
    [changeNumberCompleteRoutine.FAILURE]: withDefaultTexts,
    [updateProfileRoutine.FAILURE]: withDefaultTexts,
    [resendVerificationEmailRoutine.FAILURE]: withDefaultTexts,
  },
  screens: {
    ProfileScreen: {
      screen: ProfileScreen,
      options: profileScreenOptions,
      analyticsName: 'Profile',
      hidesPlayers: true,
    },
  },
  modals: {
    [SIGN_IN_MODAL]: {
      screen: lazyModal(async () => (await import('./signIn/SignInModal')).SignInModal),
      options: withoutSwipe,
    },
    SignInUnsavedModal: lazyModal(async () => (await import('./signIn/SignInModal')).SignInUnsavedModal),
    [AuthRouteMapping.ACCEPT_TERMS]: {
      screen: lazyModal(async () => (await import('./signIn/AcceptTermsScreen')).AcceptTermsScreen),
      options: withoutSwipe,
    },
    ProfilePromptModal: lazyModal(
      async () => (await import('./prompt/ProfilePromptModal')).ProfilePromptModal,
    ),
    VerifyEmailModal: lazyModal(
      async () => (await import('./verifyEmail/VerifyEmailModal')).VerifyEmailModal,
    ),
    BookmarkItemNotFoundModal: lazyModal(
      async () => (await import('./BookmarkItemNotFoundModal')).BookmarkItemNotFoundModal,
    ),
    // A swipe would get past the question about unsaved changes.
    ProfileEdit: { screen: ProfileEdit, options: withoutSwipe },
    MobileNumberEdit: lazyModal(
      async () => (await import('./edit/ProfileMobileNumberNavigator')).ProfileMobileNumberNavigator,
    ),
  },
  layers: featureFlags.EDA_PHASE_1() ? { belowStack: VerifyEmailBannerContainer } : {},
  preload: { afterTabs: [ProfileScreen, ProfileEdit] },
} satisfies Feature;
