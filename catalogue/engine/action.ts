// `action()`: story callbacks that only log their call and arguments.
import type { Session } from './session';

let log: Session['write'] = () => {};

export function logInto(session: Pick<Session, 'write'>): void {
  log = session.write;
}

export const action =
  (name: string) =>
  (...args: unknown[]): void =>
    log(name, args.map(describe));

const longest = 400;

/** A value as text. Events and elements lead round in circles, so only the upper levels are written out. */
export function describe(value: unknown): string {
  const written = write(value, 3);
  return written.length > longest ? `${written.slice(0, longest)}…` : written;

  function write(part: unknown, levels: number): string {
    if (typeof part === 'string') return JSON.stringify(part);
    if (typeof part === 'function') return `function ${part.name}`.trim();
    if (typeof part !== 'object' || part === null) return String(part);
    if (part instanceof Error) return String(part);
    if (part instanceof Date) return part.toISOString();
    if ('nativeEvent' in part) return 'event';
    if (Array.isArray(part)) {
      return levels ? `[${part.map(it => write(it, levels - 1)).join(', ')}]` : '[…]';
    }
    const entries = Object.entries(part);
    if (!entries.length) return '{}';
    return levels
      ? `{ ${entries.map(([key, it]) => `${key}: ${write(it, levels - 1)}`).join(', ')} }`
      : '{…}';
  }
}
