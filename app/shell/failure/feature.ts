import type { ErrorModalParams, Feature } from '@/app/core/store/feature';
import { ErrorModal } from './ErrorModal';

declare module '@/app/navigation/routes' {
  interface Routes {
    ErrorModal: ErrorModalParams | undefined;
  }
}

export const failureFeature = { modals: { ErrorModal } } satisfies Feature;
