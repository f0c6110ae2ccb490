import type { Feature } from '@/app/shell/feature';
import { ErrorModal } from './ErrorModal';

export const failureFeature: Feature = { modals: { ErrorModal } };
