import type { Feature } from '../shell/feature';
import { givingRootSaga } from './givingLink';

export const givingFeature: Feature = { workflows: [givingRootSaga] };
