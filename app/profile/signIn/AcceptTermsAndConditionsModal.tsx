// Asks a member to accept terms that have changed.

import type { ModalProps } from '@/app/core/lazy/lazyModal';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { AcceptTermsAndConditionsPopup } from '@/app/design/popups/AcceptTermsAndConditionsPopup';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { navigationService } from '@/app/navigation/navigationService';
import { getAcceptTermsLoading } from '@/app/services/identity/auth';
import { acceptTerms, signOut } from '@/app/services/identity/authActions';
import { TandCAcceptanceOutcome } from '@/app/services/identity/names';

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
