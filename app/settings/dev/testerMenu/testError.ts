import { ChainedError } from '@/lib/errors/chainedError';

/** An error that carries what the error screen shows of one. */
export function createTestError(message: string): Error {
  const errorUIValues = { 'Error String': 'abc', 'Error Number': 123, 'Error Boolean': true };
  const info = { module: 'check-in', errorUIValues };
  return new ChainedError({ cause: new Error(message), info }, message);
}
