import { useAppSelector } from '@/app/core/store/hooks';
import { getSelectCampusText } from '@/app/design/church/settingsSlice';
import { CampusSelectorScreen } from '@/app/lifecycle/campus/CampusSelectorScreen';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { getTenantName } from '@/app/tenant/tenant';
import type { OnboardingStep } from './onboardingStep';

export const CampusOnboardingScreen = (step: Partial<OnboardingStep> & { navigation: ScreenNavigation }) => (
  <CampusSelectorScreen
    {...step}
    isFullScreen
    titleText={`Welcome to ${useAppSelector(getTenantName)}`}
    subtitleText={useAppSelector(getSelectCampusText)}
  />
);
