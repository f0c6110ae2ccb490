// An error with a description of the failed operation, its cause, and extra data for the handler.

export type ErrorInfo = Record<string, unknown>;

interface Context {
  info?: ErrorInfo;
  cause?: unknown;
}

/** Made from what caused it, or from facts and perhaps a cause: `new ChainedError({ info: { module } }, 'No list')`. */
export class ChainedError extends Error {
  readonly info: ErrorInfo;

  constructor(causeOrContext: unknown, message: string) {
    const { info = {}, cause }: Context = isContext(causeOrContext)
      ? causeOrContext
      : { cause: causeOrContext };
    super(message, cause === undefined ? undefined : { cause });
    // A fact without a value must not hide that of a cause.
    this.info = Object.fromEntries(Object.entries(info).filter(([, value]) => value !== undefined));
  }

  /** Written out in each class, since a minifier may rename them; and no member, so that the stack begins with it. */
  override get name() {
    return 'ChainedError';
  }
}

const isContext = (value: unknown): value is Context =>
  typeof value === 'object' && value !== null && !(value instanceof Error) && 'info' in value;

/** The error, its cause, the cause of that, and so on. A circular chain ends at the first repetition. */
function causesOf(error: unknown): unknown[] {
  const chain = new Set<unknown>();
  for (let link = error; link !== undefined && link !== null && !chain.has(link); ) {
    chain.add(link);
    link = link instanceof Error ? link.cause : undefined;
  }
  return [...chain];
}

/** The facts of an error and all its causes; where two have the same fact, the outer error's holds. */
export const getErrorInfo = (error: unknown): ErrorInfo =>
  Object.assign(
    {},
    ...causesOf(error)
      .map(it => (it instanceof ChainedError ? it.info : {}))
      .reverse(),
  );

/** The stack of an error, followed by those of all its causes. */
export const getFullStack = (error: unknown): string =>
  causesOf(error)
    .map(it => (it instanceof Error ? it.stack || `${it.name}: ${it.message}` : String(it)))
    .join('\ncaused by: ');
