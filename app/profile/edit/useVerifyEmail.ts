import { Analytics } from '@/app/core/analytics/analytics';
import { dropDownAlertTexts, openDropDownAlert } from '@/app/core/store/global';
import { useAppDispatch } from '@/app/core/store/hooks';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { useResendVerificationEmail } from '@/app/profile/verifyEmail/useResendVerificationEmail';

/** The editor's "Verify email?": sends the email again, and then opens the dialog that says so. */
export function useVerifyEmail(navigation: ScreenNavigation) {
  const dispatch = useAppDispatch();
  const resend = useResendVerificationEmail(() => {
    dispatch(openDropDownAlert(dropDownAlertTexts.VERIFICATION_EMAIL_SENT));
    navigation.navigate('VerifyEmailModal', { source: 'ProfileEdit', shouldShowChangeEmailButton: false });
  });
  return {
    isResending: resend.loading,
    verifyEmail() {
      resend.execute();
      Analytics.saveEvent({ event: 'ProfileEditVerifyEmailPressed' });
    },
  };
}
