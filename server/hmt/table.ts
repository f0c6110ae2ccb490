// In-memory tables: ids count from 1 and are never reused.
import { Refusal } from './refusal';

export class Table<Row extends { id: number }> {
  private readonly rows = new Map<number, Row>();
  private lastId = 0;

  get size(): number {
    return this.rows.size;
  }

  [Symbol.iterator](): Iterator<Row> {
    return this.rows.values();
  }

  add(row: Omit<Row, 'id'>): Row {
    this.lastId += 1;
    const added = Object.assign(row, { id: this.lastId }) as unknown as Row;
    this.rows.set(added.id, added);
    return added;
  }

  get(id: number | null): Row | undefined {
    return id === null ? undefined : this.rows.get(id);
  }

  /** For ids from outside: an unknown one gets status 404. */
  find(id: number): Row {
    const row = this.rows.get(id);
    if (!row) throw new Refusal('NOT_FOUND', 'This is no longer there');
    return row;
  }

  filter(isWanted: (row: Row) => boolean): Row[] {
    const wanted: Row[] = [];
    for (const row of this.rows.values()) if (isWanted(row)) wanted.push(row);
    return wanted;
  }

  delete({ id }: Row): void {
    this.rows.delete(id);
  }
}
