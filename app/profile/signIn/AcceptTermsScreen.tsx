// Asks a member to accept terms that have changed.

import type { ModalProps } from '@/app/core/lazy/lazyModal';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { AcceptTermsAndConditionsPopup } from '@/app/design/popups/AcceptTermsAndConditionsPopup';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { useFocusedBackHandler } from '@/app/navigation/useFocusedBackHandler';
import { getAcceptTermsLoading, getSetProfileFirstName } from '@/app/services/identity/auth';
import { acceptTerms, signOut } from '@/app/services/identity/authActions';
import { TandCAcceptanceOutcome } from '@/app/services/identity/names';
import { useOpenDocument } from './useOpenDocument';

export function AcceptTermsScreen({ navigation }: ModalProps) {
  const dispatch = useAppDispatch();
  // Leaving without an answer would abandon the sign-in halfway, with its pending bookmark or download.
  useFocusedBackHandler(() => true);
  return (
    <AcceptTermsAndConditionsPopup
      appPrimaryColor={useAppSelector(getAppPrimaryColor)}
      firstName={useAppSelector(getSetProfileFirstName)}
      isSaving={useAppSelector(getAcceptTermsLoading)}
      onAccept={() => dispatch(acceptTerms({ acceptanceOutcome: TandCAcceptanceOutcome.ACCEPTED }))}
      onNavigateToPrivacyPolicy={useOpenDocument('PrivacyPolicyModal')}
      onNavigateToTermsAndCondition={useOpenDocument('TermsAndConditionsModal')}
      onSignOut={() => {
        dispatch(signOut());
        navigation.goBack();
      }}
    />
  );
}
