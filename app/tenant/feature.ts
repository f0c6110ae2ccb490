import type { Feature } from '../shell/feature';
import { campusReducer } from './campus';
import { tenantReducer } from './tenant';

export const tenantFeature: Feature = {
  slices: { tenant: tenantReducer, campus: campusReducer },
  saved: { tenant: 'whole', campus: 'whole' },
};
