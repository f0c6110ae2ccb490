// Builds SQL statements. Values are always bound as parameters.
import type { Value } from '@/platform/sqlite/types';

export const buildSelect = (columns: readonly string[]): string => columns.join(', ');

/** Each column must be equal to its value, or empty where that is null. */
export function buildWhere(conditions: Record<string, Value>): { text: string; params: Value[] } {
  const isEmpty = (value: Value) => value === null || value === undefined;
  return {
    text: Object.entries(conditions)
      .map(([column, value]) => `${column} ${isEmpty(value) ? 'IS NULL' : '= ?'}`)
      .join(' AND '),
    params: Object.values(conditions).filter(value => !isEmpty(value)),
  };
}

export function buildInsert(row: Record<string, Value>): {
  columns: string;
  placeholders: string;
  params: Value[];
} {
  const params = Object.values(row);
  return { columns: Object.keys(row).join(', '), placeholders: placeholders(params), params };
}

/** One "?" for each value of a list. */
export const placeholders = (values: readonly unknown[]): string => values.map(() => '?').join(',');
