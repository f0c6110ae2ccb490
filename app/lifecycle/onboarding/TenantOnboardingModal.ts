import { lazyModal } from '@/app/core/lazy/lazyModal';

/** The steps between a church and its tabs: few starts need them. */
export const TenantOnboardingModal = lazyModal(
  async () => (await import('./TenantOnboarding')).TenantOnboarding,
);
