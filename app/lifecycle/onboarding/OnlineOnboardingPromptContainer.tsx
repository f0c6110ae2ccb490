import { Suspense } from 'react';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import { getCapturingScreenshot, getNetworkStatus } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { navigationService } from '@/app/navigation/navigationService';
import { getDisplayTenantOnboardingPrompt, setDisplayedTenantOnboardingPrompt } from '@/app/tenant/tenant';

const OnboardingPrompt = lazyScreen(async () => ({
  default: (await import('./OnboardingPrompt')).OnboardingPrompt,
}));

/** Who came to the church offline is asked for push categories when the phone is online again. */
export function OnlineOnboardingPromptContainer() {
  const dispatch = useAppDispatch();
  const isDue = useAppSelector(getDisplayTenantOnboardingPrompt);
  const isOnline = useAppSelector(getNetworkStatus);
  const isCapturing = useAppSelector(getCapturingScreenshot);
  if (!isDue || !isOnline || isCapturing) return null;
  return (
    <Suspense fallback={null}>
      <OnboardingPrompt
        promptedOnlineOnboarding={() => dispatch(setDisplayedTenantOnboardingPrompt())}
        navigationService={navigationService}
      />
    </Suspense>
  );
}
