import { featureFlags } from '@/app/core/config/flags';
import { lazyModal } from '@/app/core/lazy/lazyModal';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import { OnboardingModal } from '@/app/lifecycle/finder/OnboardingModal';
import { OnlineOnboardingPromptContainer } from '@/app/lifecycle/onboarding/OnlineOnboardingPromptContainer';
import { TenantOnboardingModal } from '@/app/lifecycle/onboarding/TenantOnboardingModal';
import { applyDatabaseSagas } from '@/app/lifecycle/updates/applyDatabase';
import { reinstallBundleSaga } from '@/app/lifecycle/updates/bundles';
import { pullToRefreshSagas } from '@/app/lifecycle/updates/pullToRefresh';
import { delivery } from '@/app/storage/content/delivery';
import { setBeforeContentOpens } from '@/app/storage/sqlite/beforeContentOpens';
import { campusReducer } from './campus';
import { contentDbReducer } from './contentDb';
import { tenantReducer } from './tenant';
import { versionsReducer } from './versions';
import { campusUpdateSagas } from './watchCampus';

export const tenantFeature: Feature = {
  slices: {
    tenant: tenantReducer,
    campus: campusReducer,
    contentDb: contentDbReducer,
    versions: versionsReducer,
  },
  saved: {
    tenant: 'whole',
    campus: 'whole',
    contentDb: { keep: ['updatedAt'], dates: ['updatedAt'] },
  },
  workflows: [
    pullToRefreshSagas,
    applyDatabaseSagas,
    campusUpdateSagas,
    ...(featureFlags.REINSTALL_BUNDLE_SAGA() ? [reinstallBundleSaga] : []),
  ],
  modals: {
    Onboarding: OnboardingModal,
    TenantOnboarding: TenantOnboardingModal,
    PushCategoriesScreen: lazyModal(
      async () => (await import('@/app/lifecycle/onboarding/PushCategoriesScreen')).PushCategoriesScreen,
    ),
  },
  containers: { select_campus: lazyScreen(() => import('@/app/lifecycle/campus/SelectCampusContainer')) },
  layers: { overApp: OnlineOnboardingPromptContainer },
  onStart: () => setBeforeContentOpens(delivery.swapIfStaged),
};
