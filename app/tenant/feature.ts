import { lazyModal } from '@/app/design/popups/lazyModal';
import type { Feature } from '@/app/shell/feature';
import { featureFlags } from '@/app/shell/flags';
import { lazyScreen } from '@/app/shell/lazyScreen';
import { delivery } from '@/app/storage/content/delivery';
import { setBeforeContentOpens } from '@/app/storage/sqlite/beforeContentOpens';
import { campusReducer } from './campus';
import { contentDbReducer } from './contentDb';
import { OnboardingModal } from './OnboardingModal';
import { OnlineOnboardingPromptContainer } from './OnlineOnboardingPromptContainer';
import { TenantOnboardingModal } from './TenantOnboardingModal';
import { tenantReducer } from './tenant';
import { applyDatabaseSagas } from './updates/applyDatabase';
import { reinstallBundleSaga } from './updates/bundles';
import { pullToRefreshSagas } from './updates/pullToRefresh';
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
      async () => (await import('./onboarding/PushCategoriesScreen')).PushCategoriesScreen,
    ),
  },
  containers: { select_campus: lazyScreen(() => import('./campus/SelectCampusContainer')) },
  layers: { overApp: OnlineOnboardingPromptContainer },
  onStart: () => setBeforeContentOpens(delivery.swapIfStaged),
};
