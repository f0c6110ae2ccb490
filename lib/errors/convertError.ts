interface NativeError {
  message?: string;
  description?: string;
  code?: unknown;
  isOperational?: boolean;
  cause?: NativeError;
}

/** Rethrows a native call's failure as a plain error with its message and code. */
export function convertError(error: unknown): never {
  const reported = Object(error) as NativeError;
  const { description, message, code } = reported.isOperational && reported.cause ? reported.cause : reported;
  throw Object.assign(new Error(description || message || String(error), { cause: error }), { code });
}
