import { lazyModal } from '@/app/core/lazy/lazyModal';

/** Lazy-loads the onboarding steps, which most launches don't need. */
export const TenantOnboardingModal = lazyModal(
  async () => (await import('./TenantOnboarding')).TenantOnboarding,
);
