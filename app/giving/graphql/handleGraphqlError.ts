import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';

/** Reports what the server answers with. A request without an answer is only logged. */
export function handleGraphqlError(error: unknown): void {
  console.warn('The GraphQL client met an error', error);
  if (!CombinedGraphQLErrors.is(error)) return;
  for (const { message } of error.errors) sendManualRaygun(new Error(message));
}
