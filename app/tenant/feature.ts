import type { Feature } from '../shell/feature';
import { delivery } from '../storage/content/delivery';
import { setBeforeContentOpens } from '../storage/sqlite/beforeContentOpens';
import { campusReducer } from './campus';
import { contentDbReducer } from './contentDb';
import { tenantReducer } from './tenant';
import { applyDatabaseSagas } from './updates/applyDatabase';

export const tenantFeature: Feature = {
  slices: { tenant: tenantReducer, campus: campusReducer, contentDb: contentDbReducer },
  saved: {
    tenant: 'whole',
    campus: 'whole',
    contentDb: { keep: ['updatedAt'], dates: ['updatedAt'] },
  },
  workflows: [applyDatabaseSagas],
  onStart: () => setBeforeContentOpens(delivery.swapIfStaged),
};
