// When a failed request is sent again.

export interface RetryPolicy {
  /** The first attempt included. Without it, the request is repeated until it is answered. */
  maxAttempts?: number;
  /** Milliseconds before the nth retry. */
  getDelay(retry: number): number;
}

/** In milliseconds. A timer fires at once if its time exceeds 24 days. */
const longestDelay = 480_000;

const doubling = (delay: number) => (retry: number) => Math.min(delay * 2 ** retry, longestDelay);

const operationRetryPolicies: Record<string, RetryPolicy> = {
  GetBookmarksForApplication: { getDelay: doubling(30_000) },
  AddBookmark: { getDelay: doubling(30_000) },
  RemoveBookmark: { getDelay: doubling(30_000) },
  GetIsGivingStatementsSupported: { getDelay: doubling(125) },
};

const defaultPolicy: RetryPolicy = { maxAttempts: 3, getDelay: () => 3000 };

export const getRetryPolicy = (operation = '') => operationRetryPolicies[operation] ?? defaultPolicy;

/** For all operations while the flag is off. The random part keeps phones from returning all at once. */
export const legacyPolicy: RetryPolicy = { getDelay: retry => Math.random() * doubling(60_000)(retry) };
