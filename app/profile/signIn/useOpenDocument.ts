import { Keyboard } from 'react-native';
import { useThrottled } from '@/app/navigation/headers/useThrottled';
import { navigationService } from '@/app/navigation/navigationService';

type DocumentRoute =
  | 'MobileInfoModal'
  | 'NeedHelpModal'
  | 'PrivacyPolicyModal'
  | 'TermsAndConditionsModal'
  | 'WhoIsWendrelModal';

/** Gives a press handler that opens a help page or a legal text over the sign-in. */
export const useOpenDocument = (route: DocumentRoute) =>
  useThrottled(() => {
    Keyboard.dismiss();
    navigationService.navigate(route);
  });
