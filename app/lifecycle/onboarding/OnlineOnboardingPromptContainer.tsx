// Asks for push categories when a phone that joined the church offline is online again.
import { lazyValue } from '@/app/core/lazy/lazyValue';
import { getCapturingScreenshot, getNetworkStatus } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { navigationService } from '@/app/navigation/navigationService';
import { getDisplayTenantOnboardingPrompt, setDisplayedTenantOnboardingPrompt } from '@/app/tenant/tenant';

const prompt = lazyValue(async () => (await import('./OnboardingPrompt')).OnboardingPrompt);

export function OnlineOnboardingPromptContainer() {
  const isDue = useAppSelector(getDisplayTenantOnboardingPrompt);
  const isOnline = useAppSelector(getNetworkStatus);
  const isCapturing = useAppSelector(getCapturingScreenshot);
  return isDue && isOnline && !isCapturing ? <Prompt /> : null;
}

function Prompt() {
  const dispatch = useAppDispatch();
  const OnboardingPrompt = prompt.useValue();
  if (!OnboardingPrompt) return null;
  return (
    <OnboardingPrompt
      promptedOnlineOnboarding={() => dispatch(setDisplayedTenantOnboardingPrompt())}
      navigationService={navigationService}
    />
  );
}
