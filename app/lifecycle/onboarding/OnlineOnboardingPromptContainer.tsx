// Asks for push categories when a phone that joined the church offline is online again.
import { lazyLayer } from '@/app/core/lazy/lazyLayer';
import { getCapturingScreenshot, getNetworkStatus } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { navigationService } from '@/app/navigation/navigationService';
import { getDisplayTenantOnboardingPrompt, setDisplayedTenantOnboardingPrompt } from '@/app/tenant/tenant';

const OnboardingPrompt = lazyLayer(async () => (await import('./OnboardingPrompt')).OnboardingPrompt);

export function OnlineOnboardingPromptContainer() {
  const dispatch = useAppDispatch();
  const isDue = useAppSelector(getDisplayTenantOnboardingPrompt);
  const isOnline = useAppSelector(getNetworkStatus);
  const isCapturing = useAppSelector(getCapturingScreenshot);
  if (!isDue || !isOnline || isCapturing) return null;
  return (
    <OnboardingPrompt
      promptedOnlineOnboarding={() => dispatch(setDisplayedTenantOnboardingPrompt())}
      navigationService={navigationService}
    />
  );
}
