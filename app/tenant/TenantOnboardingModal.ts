import { lazyModal } from '@/app/design/popups/lazyModal';

/** The steps between a church and its tabs: few starts need them. */
export const TenantOnboardingModal = lazyModal(
  async () => (await import('./onboarding/TenantOnboarding')).TenantOnboarding,
);
