import { lazyModal } from '@/app/core/lazy/lazyModal';
import type { Feature } from '@/app/core/store/feature';
import { authSaga } from './identity/authSaga';
import { AuthRouteMapping, SIGN_IN_MODAL } from './identity/routes';
import { modalReducer } from './modal';
import { ProfileScreen } from './ProfileScreen';
import { profileReducer } from './profile';
import { userReducer } from './user';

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
  sagas: [authSaga],
  screens: { ProfileScreen },
  modals: {
    [SIGN_IN_MODAL]: lazyModal(async () => (await import('./signIn/SignInModal')).SignInModal),
    [AuthRouteMapping.ACCEPT_TERMS]: lazyModal(
      async () => (await import('./signIn/AcceptTermsAndConditionsModal')).AcceptTermsAndConditionsModal,
    ),
  },
};
