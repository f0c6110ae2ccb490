// Connects the verify-email popup to the store and to navigation.
import { useEffect } from 'react';
import { Analytics } from '@/app/core/analytics/analytics';
import { dropDownAlertTexts, openDropDownAlert } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { closeModal } from '@/app/navigation/modalSteps';
import { navigationService } from '@/app/navigation/navigationService';
import type { Routes } from '@/app/navigation/routes';
import { getProfile } from '@/app/profile/profile';
import { useResendVerificationEmail } from './useResendVerificationEmail';
import { VerifyEmailPopup } from './VerifyEmailPopup';

export function VerifyEmailModal({ route }: { route: { params: Routes['VerifyEmailModal'] } }) {
  const { source, shouldShowChangeEmailButton } = route.params;
  const dispatch = useAppDispatch();
  const email = useAppSelector(state => getProfile(state).emailAddress ?? '');
  const resend = useResendVerificationEmail(() =>
    dispatch(openDropDownAlert(dropDownAlertTexts.VERIFICATION_EMAIL_SENT)),
  );

  useEffect(() => {
    Analytics.saveEvent({ event: 'VerifyEmailDialogShown', attributes: { Source: source } });
  }, [source]);

  return (
    <VerifyEmailPopup
      email={email}
      isResendEmailLoading={resend.loading}
      isUpdateEmailVisible={shouldShowChangeEmailButton}
      onResendEmail={() => {
        resend.execute();
        Analytics.saveEvent({ event: 'VerifyEmailDialogResendEmailPressed' });
      }}
      onUpdateEmail={() => {
        closeModal('VerifyEmailModal');
        navigationService.navigate('ProfileEdit');
        Analytics.saveEvent({ event: 'VerifyEmailDialogUpdateEmailPressed' });
      }}
      onClose={() => {
        closeModal('VerifyEmailModal');
        Analytics.saveEvent({ event: 'VerifyEmailDialogClosed' });
      }}
    />
  );
}
