// Composite ids, for records that the server gives no single id, such as a person's membership of a group.
import type { EntityId } from './status';

/** The values of several fields joined with ":", such as "12:345". */
export type RelationalId = string;

const valueAt = (record: unknown, path: string | readonly string[]) =>
  [path]
    .flat()
    .reduce((value, field) => (value as Record<string, unknown> | null | undefined)?.[field], record);

export const joinRelationalId = (parts: readonly EntityId[]): RelationalId => parts.join(':');

/** Each key is a field's name, or the path to one. A missing value gives the text of `empty`. */
export const createRelationalId =
  (keys: readonly (string | readonly string[])[], empty: EntityId = '') =>
  (record: unknown): RelationalId =>
    joinRelationalId(keys.map(key => (valueAt(record, key) ?? empty) as EntityId));

export function splitRelationalId(id: EntityId | null | undefined, toInteger: true): number[];
export function splitRelationalId(id: EntityId | null | undefined, toInteger?: false): string[];
export function splitRelationalId(id: EntityId | null | undefined, toInteger = false): EntityId[] {
  const parts = id === null || id === undefined || id === '' ? [] : String(id).split(':');
  return toInteger ? parts.map(part => Number.parseInt(part, 10) || 0) : parts;
}

/** Options of a schema whose records are stored with a composite id. */
export const getRelationalSchemaOptions = <Raw extends object>(
  idFunction: (raw: Raw) => RelationalId,
  idField = 'id',
) => ({
  idAttribute: idFunction,
  processStrategy: (raw: Raw) => ({ ...raw, [idField]: idFunction(raw) }),
});
