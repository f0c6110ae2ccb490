import type { Feature } from '../feature';
import { ErrorModal } from './ErrorModal';

export const failureFeature: Feature = { modals: { ErrorModal } };
