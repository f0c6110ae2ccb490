// For steps that stand alone: one that fails is reported, and the next one runs.

import { ChainedError } from '@/lib/errors/chainedError';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';

export async function attempt<Result>(
  what: string,
  work: () => Result | Promise<Result>,
): Promise<Result | undefined> {
  try {
    return await work();
  } catch (error) {
    sendManualRaygun(new ChainedError(error, `${what} has failed`));
    return undefined;
  }
}
