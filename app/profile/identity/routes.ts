// Route names of the sign-in screens.
import { nameMirror } from '@/app/core/store/nameMirror';

/** The states of a sign-in. */
export const AuthRoutes = nameMirror(
  'LOGGED_IN',
  'ACCEPT_TERMS',
  'COMPLETE_PROFILE',
  'CONFIRM_MOBILE',
  'ERROR',
);

/** The root modal around the three steps. */
export const SIGN_IN_MODAL = 'SignInModal';

/** By the step that the identity service asks for. */
export const AuthRouteMapping = {
  [AuthRoutes.ACCEPT_TERMS]: 'AcceptTermsAndConditionsModal',
  [AuthRoutes.CONFIRM_MOBILE]: 'SecurityCode',
  [AuthRoutes.COMPLETE_PROFILE]: 'RegisterAccount',
} as const;

export const FIRST_STEP = 'MobileNumber';
