// How failures speak of a call's arguments.
import type { Any } from '@/phones/types';

function nameKind(value: Any): string {
  if (value === null) return 'null';
  if (Array.isArray(value)) return 'array';
  if (ArrayBuffer.isView(value)) return 'bytes';
  return typeof value;
}

/** Such as "2 arguments (string, object)". */
export const describeArguments = (values: unknown[]) =>
  values.length ? `${values.length} arguments (${values.map(nameKind).join(', ')})` : 'no arguments';

/** Something native that JavaScript asked for, but the packages' sources don't have, or not in this way. */
export class UnknownCall extends Error {
  constructor(call: string, values: unknown[], reason: string) {
    super(`${call}, called with ${describeArguments(values)}: ${reason}`);
    this.name = 'UnknownCall';
  }
}
