// Splits the server's nested records into tables by schema key, in which a record refers to others by id.
import { isPlainRecord, memberAt, type PlainRecord } from '@/platform/savedState/records';
import type { EntitySchema, Relation, Relations } from './schema';
import type { EntityId } from './status';

export type EntityTables = Record<string, Record<EntityId, PlainRecord>>;

export interface Normalized {
  tables: EntityTables;
  /** The ids of the records themselves, in their order and each once. */
  ids: EntityId[];
  /** Whether a record was left out because a required field is missing. */
  hasMalformed: boolean;
}

interface NormalizeOptions {
  report?: (error: unknown) => void;
  /** The records may hold only the fields that have changed. */
  isPartial?: boolean;
}

const isSchema = (relation: EntitySchema | Relations): relation is EntitySchema =>
  typeof relation.key === 'string';

const isId = (id: unknown): id is EntityId => typeof id === 'number' || (typeof id === 'string' && id !== '');

function getId({ options: { idAttribute = 'id' } }: EntitySchema, raw: PlainRecord): unknown {
  return typeof idAttribute === 'string' ? raw[idAttribute] : idAttribute(raw);
}

function put(tables: EntityTables, key: string, id: EntityId, record: PlainRecord) {
  const table = tables[key] ?? {};
  table[id] = record;
  tables[key] = table;
}

function findMissing({ options: { required = {} } }: EntitySchema, raw: PlainRecord, isPartial: boolean) {
  return Object.entries(required).find(([path, kind]) => {
    if (isPartial && !(path.split('.')[0]! in raw)) return false;
    const value = memberAt(raw, path);
    return kind === 'list' ? !Array.isArray(value) : !isPlainRecord(value);
  })?.[0];
}

/**
 * Records without an id or a required field are left out, and so is one on which the schema's own functions fail.
 */
export function normalize(
  schema: EntitySchema,
  records: readonly unknown[],
  { report = console.error, isPartial = false }: NormalizeOptions = {},
): Normalized {
  let hasMalformed = false;
  const tables: EntityTables = {};
  /** As received, for the schemas' merge strategies. */
  const received: EntityTables = {};

  function add(schema: EntitySchema, raw: PlainRecord): EntityId | undefined {
    const id = getId(schema, raw);
    if (!isId(id)) return undefined;
    const missing = findMissing(schema, raw, isPartial);
    if (missing) {
      hasMalformed = true;
      report(new Error(`A record of "${schema.key}" has no "${missing}"`));
      return undefined;
    }
    const { key, relations, options } = schema;
    const { processStrategy = record => ({ ...record }), mergeStrategy } = options;
    const earlier = received[key]?.[id];
    const merged: PlainRecord = earlier ? (mergeStrategy?.(earlier, raw) ?? { ...earlier, ...raw }) : raw;
    put(received, key, id, merged);
    put(tables, key, id, relate(processStrategy(merged) as PlainRecord, relations));
    return id;
  }

  function relate(record: PlainRecord, relations: EntitySchema['relations']): PlainRecord {
    const related = { ...record };
    for (const [field, relation] of Object.entries(relations)) {
      if (field in related) related[field] = replace(related[field], relation);
    }
    return related;
  }

  /** What is no record, such as an id, stays as it is. */
  function replace(value: unknown, relation: Relation): unknown {
    if (Array.isArray(relation)) {
      return Array.isArray(value) ? value.map(entry => replace(entry, relation[0])).filter(isId) : value;
    }
    if (!isPlainRecord(value)) return value;
    const single = relation as EntitySchema | Relations;
    return isSchema(single) ? (add(single, value) ?? null) : relate(value, single);
  }

  const ids = records.map(record => {
    try {
      return isPlainRecord(record) ? add(schema, record) : undefined;
    } catch (error) {
      report(error);
      return undefined;
    }
  });
  return { tables, ids: [...new Set(ids.filter(isId))], hasMalformed };
}
