import type { Feature } from '@/app/shell/feature';
import { givingLinkRoutine, givingRootSaga } from './givingLink';

export const givingFeature: Feature = {
  workflows: [givingRootSaga],
  errorModals: { [givingLinkRoutine.FAILURE]: () => undefined },
};
