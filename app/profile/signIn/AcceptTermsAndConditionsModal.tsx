// Asks a member to accept terms that have changed.
import { AcceptTermsAndConditionsPopup } from '../../design/popups/AcceptTermsAndConditionsPopup';
import type { ModalProps } from '../../design/popups/lazyModal';
import { getAppPrimaryColor } from '../../design/theme/themeSlice';
import { navigationService } from '../../navigation/navigationService';
import { getAcceptTermsLoading } from '../../services/identity/auth';
import { acceptTerms, signOut } from '../../services/identity/authActions';
import { TandCAcceptanceOutcome } from '../../services/identity/names';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';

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
