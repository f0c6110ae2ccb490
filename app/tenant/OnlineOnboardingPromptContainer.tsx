import { Suspense } from 'react';
import { navigationService } from '@/app/navigation/navigationService';
import { getCapturingScreenshot, getNetworkStatus } from '@/app/shell/global';
import { useAppDispatch, useAppSelector } from '@/app/shell/hooks';
import { lazyScreen } from '@/app/shell/lazyScreen';
import { getDisplayTenantOnboardingPrompt, setDisplayedTenantOnboardingPrompt } from './tenant';

const OnboardingPrompt = lazyScreen(async () => ({
  default: (await import('@/app/messages/OnboardingPrompt')).OnboardingPrompt,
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
