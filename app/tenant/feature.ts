import type { Feature } from '../shell/feature';
import { campusReducer } from './campus';
import { contentDbReducer } from './contentDb';
import { tenantReducer } from './tenant';

export const tenantFeature: Feature = {
  slices: { tenant: tenantReducer, campus: campusReducer, contentDb: contentDbReducer },
  saved: {
    tenant: 'whole',
    campus: 'whole',
    contentDb: { keep: ['updatedAt'], dates: ['updatedAt'] },
  },
};
