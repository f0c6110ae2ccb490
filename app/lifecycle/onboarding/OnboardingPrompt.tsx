import { Banner } from '@/app/design/alerts/Banner';
import { topBannerStyles } from '@/app/design/alerts/topBannerStyles';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { useTimeout } from '@/lib/hooks/useTimeout';

interface Props {
  /** The user has seen it, or has had the time to. */
  promptedOnlineOnboarding(): void;
  navigationService: Pick<ScreenNavigation, 'navigate'>;
}

const shownFor = 10_000;

/** Offers the push category selection to a user who onboarded offline. */
export function OnboardingPrompt({ promptedOnlineOnboarding, navigationService }: Props) {
  useTimeout(promptedOnlineOnboarding, shownFor, true);
  return (
    <Banner
      text="You're back online. Tap to set your notifications."
      containerStyle={topBannerStyles.touchableContainer}
      onPress={() => {
        promptedOnlineOnboarding();
        navigationService.navigate('PushCategoriesScreen');
      }}
    />
  );
}
