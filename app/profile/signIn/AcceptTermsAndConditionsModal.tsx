// Asks a member to accept terms that have changed.
import { AcceptTermsAndConditionsPopup } from '@/app/design/popups/AcceptTermsAndConditionsPopup';
import type { ModalProps } from '@/app/design/popups/lazyModal';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { navigationService } from '@/app/navigation/navigationService';
import { getAcceptTermsLoading } from '@/app/services/identity/auth';
import { acceptTerms, signOut } from '@/app/services/identity/authActions';
import { TandCAcceptanceOutcome } from '@/app/services/identity/names';
import { useAppDispatch, useAppSelector } from '@/app/shell/hooks';

export function AcceptTermsAndConditionsModal({ navigation }: ModalProps) {
  const dispatch = useAppDispatch();
  return (
    <AcceptTermsAndConditionsPopup
      appPrimaryColor={useAppSelector(getAppPrimaryColor)}
      isSaving={useAppSelector(getAcceptTermsLoading)}
      onAccept={() => dispatch(acceptTerms({ acceptanceOutcome: TandCAcceptanceOutcome.ACCEPTED }))}
      onNavigateToPrivacyPolicy={() => navigationService.navigate('PrivacyPolicyModal')}
      onNavigateToTermsAndCondition={() => navigationService.navigate('TermsAndConditionsModal')}
      onSignOut={() => {
        dispatch(signOut());
        navigation.goBack();
      }}
    />
  );
}
