import { createElement } from 'react';
import { lazyModal } from '@/app/core/lazy/lazyModal';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import { SettingsButtonContainer } from '@/app/navigation/headers/SettingsButton';
import type { ProfileTab } from '@/app/navigation/names';
import { placeholderModal } from '@/app/navigation/placeholders';
import { backHeader } from '@/app/navigation/screenOptions';
import { audioDownloadsProfileSaga } from './audioDownloadsProfileSaga';
import { bookmarkSignInSaga } from './bookmarkSignInSaga';
import { authSaga } from './identity/authSaga';
import { AuthRouteMapping, SIGN_IN_MODAL } from './identity/routes';
import { modalReducer } from './modal';
import { profileReducer } from './profile';
import { userReducer } from './user';

declare module '@/app/navigation/routes' {
  interface Routes {
    ProfileScreen: { tabKey?: ProfileTab } | undefined;
    SignInModal: undefined;
    AcceptTermsAndConditionsModal: undefined;
    ProfilePromptModal: undefined;
    SignInUnsavedModal: undefined;
    VerifyEmailModal: { source: 'VerifyEmailBanner' | 'ProfileEdit'; shouldShowChangeEmailButton: boolean };
    BookmarkItemNotFoundModal: undefined;
    ProfileEdit: undefined;
    MobileNumberEdit: undefined;
    // The steps inside SignInModal.
    MobileNumber: undefined;
    SecurityCode: undefined;
    RegisterAccount: undefined;
  }
}

const ProfileScreen = lazyScreen(async () => (await import('./ProfileScreen')).ProfileScreen);

export const profileFeature: Feature = {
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
  sagas: [authSaga, bookmarkSignInSaga, audioDownloadsProfileSaga],
  screens: {
    ProfileScreen: {
      screen: ProfileScreen,
      options: context => ({
        ...backHeader('Profile')(context),
        headerRight: () =>
          createElement(SettingsButtonContainer, {
            tintColor: context.bars.navBarTintColor,
            navigation: context.navigation,
          }),
      }),
      analyticsName: 'Profile',
      hidesPlayers: true,
    },
  },
  modals: {
    [SIGN_IN_MODAL]: lazyModal(async () => (await import('./signIn/SignInModal')).SignInModal),
    [AuthRouteMapping.ACCEPT_TERMS]: lazyModal(
      async () => (await import('./signIn/AcceptTermsAndConditionsModal')).AcceptTermsAndConditionsModal,
    ),
    ProfilePromptModal: placeholderModal,
    SignInUnsavedModal: placeholderModal,
    VerifyEmailModal: placeholderModal,
    BookmarkItemNotFoundModal: placeholderModal,
    ProfileEdit: placeholderModal,
    MobileNumberEdit: placeholderModal,
  },
  preload: { afterTabs: [ProfileScreen] },
};
