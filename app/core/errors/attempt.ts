// Runs an independent step: a failure is reported instead of thrown, so that the next step still runs.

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
