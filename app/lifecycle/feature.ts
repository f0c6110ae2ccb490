import { lazyModal } from '@/app/core/lazy/lazyModal';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import { delivery } from '@/app/storage/content/delivery';
import { setBeforeContentOpens } from '@/app/storage/sqlite/beforeContentOpens';
import { OnboardingModal } from './finder/OnboardingModal';
import { watchProfileOfNewMember } from './onboarding/endOnboarding';
import { OnlineOnboardingPromptContainer } from './onboarding/OnlineOnboardingPromptContainer';
import { TenantOnboardingModal } from './onboarding/TenantOnboardingModal';
import { retryRoots } from './start/retryRoots';
import { applyDatabaseSagas } from './updates/applyDatabase';
import { DownloadBarLayer } from './updates/LazyDownloadBar';
import { pullToRefreshSagas } from './updates/pullToRefresh';

declare module '@/app/navigation/routes' {
  interface Routes {
    Onboarding: undefined;
    TenantOnboarding: undefined;
    PushCategoriesScreen: undefined;
  }
  interface NestedRoutes {
    // In TenantOnboarding.
    Offline: undefined;
    Campus: undefined;
    PushCategories: undefined;
    PushCategorySelection: undefined;
    CreateProfileCta: undefined;
  }
}

export const lifecycleFeature = {
  sagas: [pullToRefreshSagas, applyDatabaseSagas, watchProfileOfNewMember],
  modals: {
    Onboarding: OnboardingModal,
    TenantOnboarding: { screen: TenantOnboardingModal, options: { animation: 'none' } },
    PushCategoriesScreen: {
      screen: lazyModal(async () => (await import('./onboarding/PushCategoriesScreen')).PushCategoriesScreen),
      options: { headerShown: true, title: 'Notification categories' },
    },
  },
  containers: {
    push_category: lazyScreen(
      async () => (await import('./onboarding/PushCategoryContainer')).PushCategoryContainer,
    ),
    select_campus: lazyScreen(
      async () => (await import('./campus/SelectCampusContainer')).SelectCampusContainer,
    ),
  },
  layers: { overApp: OnlineOnboardingPromptContainer },
  preload: { withTabs: [DownloadBarLayer] },
  onStart(store) {
    setBeforeContentOpens(delivery.swapIfStaged);
    retryRoots(store);
  },
} satisfies Feature;
