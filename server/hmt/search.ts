// Evaluates the search documents of `POST search/…/results`: {}, one constraint, or a group of them.
import { z } from 'zod';
import type { SearchFilter } from '@/hmt/core/apiTypes/records';
import { WrongCall } from '@/server/wrongCall';
import type { Viewing } from './route';

export type Matches<Row> = (row: Row) => boolean;

/** What can be searched for, by field and operator. */
export type SearchFields<Row> = Record<
  string,
  Record<string, (value: unknown, viewing: Viewing) => Matches<Row>>
>;

/** An operator whose value has that form: `searchBy(z.array(id), ids => group => ids.includes(group.id))`. */
export const searchBy =
  <Row, Schema extends z.ZodType>(
    schema: Schema,
    match: (value: z.output<Schema>, viewing: Viewing) => Matches<Row>,
  ) =>
  (value: unknown, viewing: Viewing): Matches<Row> => {
    const { data, error } = schema.safeParse(value);
    if (error) throw new WrongCall(`Wrong in a search value: ${z.prettifyError(error)}`);
    return match(data as z.output<Schema>, viewing);
  };

const constraint = z.strictObject({ id: z.string(), operator: z.string(), value: z.unknown().optional() });

const group = z.strictObject({
  get conditions() {
    return z.array(z.union([constraint, group]));
  },
  operator: z.enum(['and', 'or']),
});

/** The field "filters" of the request's body. */
export const filters: z.ZodType<SearchFilter | Record<string, never>> = z.union([
  z.strictObject({}),
  constraint,
  group,
]);

export function search<Row>(
  filter: SearchFilter | Record<string, never>,
  fields: SearchFields<Row>,
  viewing: Viewing,
): Matches<Row> {
  if ('conditions' in filter) {
    const conditions = filter.conditions.map(condition => search(condition, fields, viewing));
    return filter.operator === 'and'
      ? row => conditions.every(matches => matches(row))
      : row => conditions.some(matches => matches(row));
  }
  if (!('id' in filter)) return () => true;
  const { id, operator, value } = filter as { id: string; operator: string; value?: unknown };
  const operators = Object.hasOwn(fields, id) ? fields[id]! : {};
  if (!Object.hasOwn(operators, operator))
    throw new WrongCall(`Nothing can be searched by "${id}" "${operator}"`);
  return operators[operator]!(value, viewing);
}

const fold = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** The typed words occur in this order, with anything between them; case and accents don't matter. */
export function matchesWords(typed: string): Matches<string> {
  const words = fold(typed).split(/\s+/);
  return text => {
    const folded = fold(text);
    let from = 0;
    return words.every(word => {
      const at = folded.indexOf(word, from);
      from = at + word.length;
      return at >= 0;
    });
  };
}
