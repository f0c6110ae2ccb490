// Declares the service's routes. Each names all parameters and fields that it takes; a call with others is a
// mistake of the app.
import { z } from 'zod';
import { WrongCall } from '@/server/wrongCall';
import type { Church } from './church';
import type { Person } from './people/state';
import { Refusal } from './refusal';

/** Who asks where. Presenters and rights take it, since replies differ between viewers. */
export interface Viewing {
  church: Church;
  /** Null for a visitor. */
  viewer: Person | null;
  /** What the server's own paths are prefixed with, such as "http://localhost:4000". */
  origin: string;
}

export interface PageWanted {
  page: number;
  perPage: number;
}

export interface Call<Ids extends string, Query, Body> extends Viewing {
  /** The ids in the path. */
  ids: Record<Ids, number>;
  query: Query;
  body: Body;
  paging: PageWanted;
}

export interface Route {
  method: string;
  /** Relative to the API base, such as "groups/{id}". */
  path: string;
  answer(viewing: Viewing, given: { ids: Record<string, string>; query: object; body: unknown }): unknown;
}

/** An id in a body or a query. Texts are accepted too. */
export const id = z.union([
  z.int().nonnegative(),
  z
    .string()
    .regex(/^\d{1,15}$/)
    .transform(Number),
]);

/** "yyyy-MM-dd" */
export const day = z.iso.date();

const paging = {
  page: id.pipe(z.int().positive()).default(1),
  perPage: id.pipe(z.int().positive()).default(25),
};
const longestPage = 100;

type IdsIn<Path extends string> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? Name | IdsIn<Rest>
  : never;

type Fields = Record<string, z.ZodType>;
type Read<Shape extends Fields> = z.output<z.ZodObject<Shape>>;
// biome-ignore lint/complexity/noBannedTypes: the shape of a record without fields
type Nothing = {};

/**
 * `route('PUT groups/{id}/members', { body: { ids: z.array(id) } }, ({ church, viewer, ids, body }) => …)`.
 * What the handler returns is sent as JSON, and nothing as status 204.
 */
export function route<
  const Name extends string,
  Query extends Fields = Nothing,
  Body extends Fields = Nothing,
>(
  name: Name,
  shape: { query?: Query; body?: Body },
  answer: (call: Call<IdsIn<Name>, Read<Query>, Read<Body>>) => unknown,
): Route {
  const [method, path] = name.split(' ') as [string, string];
  const querySchema = z.strictObject({ ...shape.query, ...paging });
  const bodySchema = z.strictObject(shape.body ?? {});
  return {
    method,
    path,
    answer(viewing, given) {
      const { page, perPage, ...query } = read(querySchema, given.query, 'query');
      const ids = Object.entries(given.ids).map(([key, text]) => [key, Number(text)]);
      return answer({
        ...viewing,
        ids: Object.fromEntries(ids),
        query: query as Read<Query>,
        body: read(bodySchema, given.body ?? {}, 'body') as Read<Body>,
        paging: { page, perPage: Math.min(perPage, longestPage) },
      });
    },
  };
}

function read<Schema extends z.ZodType>(schema: Schema, value: unknown, part: string): z.output<Schema> {
  const { data, error } = schema.safeParse(value);
  if (error) throw new WrongCall(`Wrong in the ${part}: ${z.prettifyError(error)}`);
  return data as z.output<Schema>;
}

/** A part of a reply's list, with the headers that tell the rest. Only that part is presented. */
export function paged<Row>(
  rows: readonly Row[],
  { page, perPage }: PageWanted,
  present: (row: Row) => unknown,
): Response {
  const pages = Math.ceil(rows.length / perPage);
  const headers = {
    'x-page': String(page),
    'x-next-page': String(page < pages ? page + 1 : 0),
    'x-total': String(rows.length),
    'x-total-pages': String(pages),
  };
  return Response.json(rows.slice((page - 1) * perPage, page * perPage).map(present), { headers });
}

/** For what visitors have no part in. */
export function signedIn({ viewer }: Viewing): Person {
  if (!viewer) throw new Refusal('FORBIDDEN', 'A visitor can’t do that');
  return viewer;
}
