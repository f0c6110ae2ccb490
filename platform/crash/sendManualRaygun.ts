import { crash } from '.';
import type { CrashDetails } from './types';

/** Reports an error that was caught. Never throws. */
export function sendManualRaygun(error: unknown, details?: CrashDetails): void {
  try {
    crash.send(error, details);
  } catch (failure) {
    console.error("A report can't be sent", failure);
  }
}
