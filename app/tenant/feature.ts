import type { Feature } from '../shell/feature';
import { featureFlags } from '../shell/flags';
import { delivery } from '../storage/content/delivery';
import { setBeforeContentOpens } from '../storage/sqlite/beforeContentOpens';
import { campusReducer } from './campus';
import { contentDbReducer } from './contentDb';
import { tenantReducer } from './tenant';
import { applyDatabaseSagas } from './updates/applyDatabase';
import { reinstallBundleSaga } from './updates/bundles';
import { versionsReducer } from './versions';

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
  workflows: [applyDatabaseSagas, ...(featureFlags.REINSTALL_BUNDLE_SAGA() ? [reinstallBundleSaga] : [])],
  onStart: () => setBeforeContentOpens(delivery.swapIfStaged),
};
