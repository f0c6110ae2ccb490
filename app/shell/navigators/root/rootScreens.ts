// The root stack's screens: their names, order and header options.
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ScreenLook } from '@/app/core/store/feature';
import { getModalNavigationOptions } from '@/app/navigation/headers/headerOptions';

type Options = StackNavigationOptions | ((look: ScreenLook) => StackNavigationOptions);

const bare: Options = { headerShown: false };
const withCross: Options = look => getModalNavigationOptions(look.theme)(look);

export const rootScreens: Record<string, Options> = {
  Onboarding: bare,
  Tabs: { headerShown: false, animation: 'none' },
  TenantOnboarding: { headerShown: false, animation: 'none' },
  MessageModal: bare,
  VideoModalScreen: bare,
  ErrorModal: bare,
  AudioPlayer: bare,
  ImageModal: bare,
  ProfilePromptModal: bare,
  SignInModal: bare,
  TermsAndConditionsModal: withCross,
  PrivacyPolicyModal: withCross,
  AcceptTermsAndConditionsModal: bare,
  SignInUnsavedModal: bare,
  VerifyEmailModal: bare,
  NeedHelpModal: withCross,
  MobileInfoModal: withCross,
  BookmarkItemNotFoundModal: bare,
  WhoIsWendrelModal: withCross,
  PushCategoriesScreen: { title: 'Notification categories' },
  ProfileEdit: bare,
  MobileNumberEdit: bare,
};

/** A part that isn't there has nothing of its own to close it with. */
export const placeholderOptions = withCross;
