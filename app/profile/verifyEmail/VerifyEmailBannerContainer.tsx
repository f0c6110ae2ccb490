// Decides when the verify-email banner is shown. It loads at start-up, so that it sees the first profile load end.
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Analytics } from '@/app/core/analytics/analytics';
import { lazyLayer } from '@/app/core/lazy/lazyLayer';
import { dropDownAlertTexts, getBottomToast, openDropDownAlert } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import type { RootState } from '@/app/core/store/state';
import { getActiveTabDeepRouteMessageId, getIsOnTabs, getIsRootTab } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import {
  dismissEmailVerificationBanner,
  getEmailVerificationBannerDismissedCount,
  getIsLoadProfileLoading,
  getProfile,
  isEmailVerificationBannerDismissed,
} from '@/app/profile/profile';
import { useResendVerificationEmail } from './useResendVerificationEmail';

const SlidingBanner = lazyLayer(
  async () => (await import('./SlidingVerifyEmailBanner')).SlidingVerifyEmailBanner,
);

const maxDismissals = 3;

const isBannerDue = (state: RootState) =>
  isSignedIn(state) &&
  !getProfile(state).emailAddressVerified &&
  !isEmailVerificationBannerDismissed(state) &&
  getEmailVerificationBannerDismissedCount(state) < maxDismissals &&
  getIsRootTab(state) &&
  // A message that is opened from the profile leaves the tab's deep route as it is.
  !getActiveTabDeepRouteMessageId(state) &&
  getIsOnTabs(state) &&
  // It would cover the toast.
  !getBottomToast(state)?.isVisible;

export function VerifyEmailBannerContainer() {
  const { index } = (useRoute().params ?? {}) as { index?: number };
  return index === 0 ? <FirstTabBanner /> : null;
}

/** The stored profile may be out of date: the address may have been verified since. */
function useHasProfileLoadEnded(): boolean {
  const isLoading = useAppSelector(getIsLoadProfileLoading);
  const [phase, setPhase] = useState<'before' | 'during' | 'after'>('before');
  if (phase === 'before' && isLoading) setPhase('during');
  if (phase === 'during' && !isLoading) setPhase('after');
  return phase === 'after';
}

function FirstTabBanner() {
  const dispatch = useAppDispatch();
  const email = useAppSelector(state => getProfile(state).emailAddress ?? '');
  const isDue = useAppSelector(isBannerDue);
  const isVisible = useHasProfileLoadEnded() && isDue;

  const [hasBeenShown, setHasBeenShown] = useState(false);
  if (isVisible && !hasBeenShown) setHasBeenShown(true);
  useEffect(() => {
    if (hasBeenShown) Analytics.saveEvent({ event: 'VerifyEmailBannerShown' });
  }, [hasBeenShown]);

  const resend = useResendVerificationEmail(() => {
    dispatch(dismissEmailVerificationBanner());
    dispatch(openDropDownAlert(dropDownAlertTexts.VERIFICATION_EMAIL_SENT));
    navigationService.navigate('VerifyEmailModal', {
      source: 'VerifyEmailBanner',
      shouldShowChangeEmailButton: true,
    });
  });

  if (!hasBeenShown) return null;
  return (
    <SlidingBanner
      isVisible={isVisible}
      email={email}
      isResendEmailLoading={resend.loading}
      onVerifyEmail={() => {
        resend.execute();
        Analytics.saveEvent({ event: 'VerifyEmailBannerVerifyPressed' });
      }}
      onDismiss={() => {
        dispatch(dismissEmailVerificationBanner());
        Analytics.saveEvent({ event: 'VerifyEmailBannerDismissed' });
      }}
    />
  );
}
