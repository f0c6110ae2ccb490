import { crash } from '.';
import type { CrashDetails } from './types';

/** Reports an error that was caught. Never throws. */
export const sendManualRaygun = (error: unknown, details?: CrashDetails): void => crash.send(error, details);
