import type { Feature } from '@/app/core/store/feature';
import { givingLinkRoutine, givingRootSaga } from './givingLink';

export const givingFeature: Feature = {
  sagas: [givingRootSaga],
  errorModals: { [givingLinkRoutine.FAILURE]: () => undefined },
};
