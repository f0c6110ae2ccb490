import { getSelectCampusText } from '../../design/church/settingsSlice';
import type { ScreenNavigation } from '../../navigation/containerProps';
import { useAppSelector } from '../../shell/hooks';
import { CampusSelectorScreen } from '../CampusSelectorScreen';
import type { OnboardingStep } from '../onboardingStep';
import { getTenantName } from '../tenant';

export const CampusOnboardingScreen = (step: Partial<OnboardingStep> & { navigation: ScreenNavigation }) => (
  <CampusSelectorScreen
    {...step}
    isFullScreen
    titleText={`Welcome to ${useAppSelector(getTenantName)}`}
    subtitleText={useAppSelector(getSelectCampusText)}
  />
);
