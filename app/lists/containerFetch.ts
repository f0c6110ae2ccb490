// Types and helpers for the functions that fetch a list's rows.

/** A part of a list: up to `limit` rows from `lastKey` on, which is where the part before it has ended. */
export interface Paging {
  limit: number;
  lastKey: number | null;
}

export interface ContainerFetchResult<Row> {
  data: Row[];
  /** Where the next part starts; null when there is none. */
  lastPosition: number | null;
  /** The rows take the place of those that are shown. */
  replace?: boolean;
  section?: 'filter';
}

/** An entry can be in several containers, and a list can't render two rows with one uuid. */
export const onceEach = <Row extends { uuid: string }>(rows: Row[]): Row[] => [
  ...new Map(rows.map(row => [row.uuid, row])).values(),
];

export const wholeList = <Row>(data: Row[]): ContainerFetchResult<Row> => ({ data, lastPosition: null });
