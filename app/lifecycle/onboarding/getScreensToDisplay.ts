import type { OnboardingStep, StepName } from './onboardingStep';

/** What decides which steps a new member of a church has to take. */
export interface OnboardingFacts {
  tenantFetchingTimedOut: boolean;
  tenantIsFetching: boolean;
  tenantLoadedFromDB: boolean;
  campusSelectorShownOnStartup: boolean;
  showPushCategoriesSelectorOnStartup: boolean;
  displayCreateProfileCta: boolean;
  capturingScreenshot: boolean;
}

/** The onboarding steps that are due, in order. */
export function getScreensToDisplay(facts: OnboardingFacts): { [Name in StepName]?: OnboardingStep } {
  const isOffline = facts.tenantIsFetching || facts.tenantFetchingTimedOut || facts.tenantLoadedFromDB;
  const rules: [StepName, boolean][] = [
    ['Offline', isOffline && !facts.capturingScreenshot],
    ['Campus', facts.campusSelectorShownOnStartup],
    ['PushCategories', facts.showPushCategoriesSelectorOnStartup],
    ['CreateProfileCta', facts.displayCreateProfileCta],
  ];
  const screens = rules.filter(([, isDue]) => isDue).map(([name]) => name);
  return Object.fromEntries(
    screens.map((name, screenIndex) => [
      name,
      {
        screenIndex,
        screens,
        nextScreen: screens[screenIndex + 1] ?? '',
        isFinalScreen: screenIndex === screens.length - 1,
      },
    ]),
  );
}
