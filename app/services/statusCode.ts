// Reads the HTTP status out of any error, also when another error wraps it.
import { getErrorInfo } from '@/lib/errors/chainedError';

export function getStatusCodeFromError(error: unknown): number | null {
  if (error === null || error === undefined) return null;
  const { statusCode, status } = error as { statusCode?: unknown; status?: unknown };
  const code = Number.parseInt(String(statusCode ?? status ?? getErrorInfo(error).statusCode), 10);
  return Number.isNaN(code) ? null : code;
}

export const isErrorWithExactStatusCode = (error: unknown, code: number) =>
  getStatusCodeFromError(error) === code;

/** Whether the status is `low` or more, but less than `high`. */
export function isErrorWithStatusCodeWithinRange(error: unknown, low: number, high: number): boolean {
  const code = getStatusCodeFromError(error);
  return code ? code >= low && code < high : false;
}
export const is4xx = (error: unknown) => isErrorWithStatusCodeWithinRange(error, 400, 500);
export const is5xx = (error: unknown) => isErrorWithStatusCodeWithinRange(error, 500, 600);
export const is401 = (error: unknown) => isErrorWithExactStatusCode(error, 401);
