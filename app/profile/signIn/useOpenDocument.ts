import { useThrottled } from '@/app/navigation/headers/useThrottled';
import { navigationService } from '@/app/navigation/navigationService';
import { keyboard } from '@/platform/keyboard';

type DocumentRoute =
  | 'MobileInfoModal'
  | 'NeedHelpModal'
  | 'PrivacyPolicyModal'
  | 'TermsAndConditionsModal'
  | 'WhoIsWendrelModal';

/** Gives a press handler that opens a help page or a legal text over the sign-in. */
export const useOpenDocument = (route: DocumentRoute) =>
  useThrottled(() => {
    keyboard.dismiss();
    navigationService.navigate(route);
  });
