import { getSelectCampusText } from '@/app/design/church/settingsSlice';
import type { ScreenNavigation } from '@/app/navigation/containerProps';
import { useAppSelector } from '@/app/shell/hooks';
import { CampusSelectorScreen } from '@/app/tenant/CampusSelectorScreen';
import type { OnboardingStep } from '@/app/tenant/onboardingStep';
import { getTenantName } from '@/app/tenant/tenant';

export const CampusOnboardingScreen = (step: Partial<OnboardingStep> & { navigation: ScreenNavigation }) => (
  <CampusSelectorScreen
    {...step}
    isFullScreen
    titleText={`Welcome to ${useAppSelector(getTenantName)}`}
    subtitleText={useAppSelector(getSelectCampusText)}
  />
);
