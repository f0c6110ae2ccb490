import type { Feature } from '@/app/core/store/feature';
import { ErrorModal } from './ErrorModal';

export const failureFeature: Feature = { modals: { ErrorModal } };
