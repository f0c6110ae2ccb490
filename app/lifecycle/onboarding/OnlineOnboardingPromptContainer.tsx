import { Suspense } from 'react';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import { getCapturingScreenshot, getNetworkStatus } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { navigationService } from '@/app/navigation/navigationService';
import { getDisplayTenantOnboardingPrompt, setDisplayedTenantOnboardingPrompt } from '@/app/tenant/tenant';

const OnboardingPrompt = lazyScreen(async () => ({
  default: (await import('./OnboardingPrompt')).OnboardingPrompt,
}));

/** Prompts a user who onboarded offline for push categories once the device is back online. */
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
