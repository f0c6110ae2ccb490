import type { Feature } from '@/app/core/store/feature';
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
  sagas: [campusUpdateSagas],
};
