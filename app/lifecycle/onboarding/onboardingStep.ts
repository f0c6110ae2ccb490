/** The props that an onboarding step receives about the other steps. */
export interface OnboardingStep {
  /** Its place among them. */
  screenIndex: number;
  /** The names of all steps, in their order. */
  screens: string[];
  /** Empty after the last one. */
  nextScreen: StepName | '';
  isFinalScreen: boolean;
}

export type StepName = 'Offline' | 'Campus' | 'PushCategories' | 'CreateProfileCta';
