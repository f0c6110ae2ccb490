import type { CrashDetails } from './types';

interface ReportedError {
  /** The class, since few errors set a name of their own. */
  className: string;
  message: string;
  stack?: string;
}

export interface CrashReport extends CrashDetails {
  /** The error that was reported, then what caused it. */
  errors: ReportedError[];
}

const describe = (error: unknown): ReportedError =>
  error instanceof Error
    ? { className: error.constructor.name, message: error.message, stack: error.stack }
    : { className: typeof error, message: String(error) };

export function crashReport(error: unknown, details: CrashDetails = {}): CrashReport {
  const errors = [describe(error)];
  const seen = new Set([error]);
  let cause = error instanceof Error ? error.cause : undefined;
  while (cause !== undefined && !seen.has(cause)) {
    seen.add(cause);
    errors.push(describe(cause));
    cause = cause instanceof Error ? cause.cause : undefined;
  }
  return { errors, ...details };
}
