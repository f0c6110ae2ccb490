// Reads a church back from its content file, as far as the plain HTML page needs it.
import Database from 'better-sqlite3';
import type { Renditions } from './addresses';

export interface ReadProperty {
  type: string;
  header: string;
  data: Record<string, unknown>;
}

export interface ReadItem {
  kind: 'item';
  uuid: string;
  name: string;
  subtitle: string | null;
  pictures?: Renditions;
  /** Unix seconds. */
  start?: number;
  allDay?: boolean;
  properties: ReadProperty[];
}

export interface ReadList {
  kind: 'list';
  uuid: string;
  name: string;
  type: string;
  /** The campus whose people alone see it. */
  campus: string | null;
  pictures?: Renditions;
  /** Everything in it; `children` may hold only the first. */
  count: number;
  children: (ReadList | ReadItem)[];
}

export interface ReadCard {
  title: string;
  subtitle: string | null;
  summary: string | null;
  item: string;
  pictures?: Renditions;
}

export interface ReadChurch {
  settings: Record<string, string>;
  campuses: { name: string; description: string }[];
  cards: ReadCard[];
  tabs: ReadList[];
}

/**
 * A row of the `children` query, for a list or an item alike. What belongs to the other kind is
 * null: an item has no campus, a list no subtitle.
 */
interface Child {
  uuid: string;
  name: string;
  images: string | null;
  type: string;
  campus: string | null;
  subtitle: string | null;
  start: number | null;
  allDay: number | null;
}

/**
 * Only the first set of renditions counts. Null, an empty string and an empty array all give
 * undefined.
 */
const picturesOf = (images: string | null): Renditions | undefined =>
  images ? (JSON.parse(images) as Renditions[])[0] : undefined;

/** At most `longest` children of a list are read. */
export function readChurch(file: Buffer, { now, longest }: { now: Date; longest: number }): ReadChurch {
  const db = new Database(file, { readonly: true });
  try {
    // Prepares the statement once and returns a function that runs it, so the recursion below
    // reuses one statement for all lists. Results are whole arrays, never open cursors.
    const all = <T>(sql: string) => {
      const statement = db.prepare(sql);
      return (...values: (string | number)[]) => statement.all(...values) as T[];
    };
    const rootsOf = all<{ child: string }>(
      'select child from container_children where parent = ? order by position',
    );
    const propertiesOf = all<{ type: string; header: string; bos: string }>(
      'select type, header, bos from item_properties where item = ? and not hide order by position',
    );
    // Whole seconds, to compare with the times in the file. It is a computed number, so it can
    // stand in the SQL below as it is.
    const from = Math.floor(now.getTime() / 1000);
    // A link leads to a list or an item, so of the two joins at most one matches and `coalesce`
    // takes its values. The event must belong to this parent as well, as an entry can be in
    // several lists. Timed events stay until their end: one that ended at 10:00 is gone at 10:01.
    // All-day events and everything that is no event stay regardless.
    const children = all<Child>(`
      select link.child as uuid, coalesce(list.name, items.name) as name, coalesce(list.images, items.images) as images,
        coalesce(list.type, 'item') as type, campus.name as campus, items.subtitle,
        events.start_time as start, events.all_day as allDay
      from container_children link
      left join containers list on link.type = 'container' and list.uuid = link.child
      left join items on link.type = 'item' and items.uuid = link.child
      left join campus on campus.uuid = list.campus
      left join events on events.uuid = link.child and events.parent = link.parent
      where link.parent = ? and (events.uuid is null or events.all_day or events.end_time >= ${from})
      order by link.position`);

    const read = ({
      uuid,
      name,
      images,
      type,
      campus,
      subtitle,
      start,
      allDay,
    }: Child): ReadList | ReadItem => {
      const pictures = picturesOf(images);
      if (type === 'item') {
        const properties = propertiesOf(uuid).map(({ bos, ...rest }) => ({ ...rest, data: JSON.parse(bos) }));
        // Compared with null, so that a start of 0 still counts as a time. Without an event both
        // fields are absent.
        const time = start === null ? {} : { start, allDay: Boolean(allDay) };
        return { kind: 'item', uuid, name, subtitle, pictures, properties, ...time };
      }
      const inside = children(uuid);
      // Sorted before the cut below, so that the soonest events are the ones kept. Children
      // without a start, such as lists inside, come first and keep their order.
      if (type === 'events') inside.sort((a, b) => (a.start ?? 0) - (b.start ?? 0));
      // `count` is taken before the cut: with 12 children and a `longest` of 5 it says 12, and 5
      // are read.
      return {
        ...{ kind: 'list', uuid, name, type, campus, pictures, count: inside.length },
        children: inside.slice(0, longest).map(read),
      };
    };

    const settings = all<{ id: string; val: string }>('select id, val from settings where enabled')();
    // The inner join drops a card whose entry isn't in the file. `rowid` stands in for a position,
    // which this query has no column for.
    const cards = all<Omit<ReadCard, 'pictures'> & { images: string | null }>(`
      select cards.title, cards.subtitle, cards.summary, cards.item, items.images
      from cards join items on items.uuid = cards.item order by cards.rowid`)();
    return {
      settings: Object.fromEntries(settings.map(({ id, val }) => [id, val])),
      campuses: all<{ name: string; description: string }>('select * from campus order by position')(),
      cards: cards.map(({ images, ...card }) => ({ ...card, pictures: picturesOf(images) })),
      tabs: rootsOf('*').flatMap(root => children(root.child).map(read) as ReadList[]),
    };
  } finally {
    // Runs after a failure too, such as a `bos` that is no JSON. Nothing in the result needs the
    // database any more, as all rows are already read.
    db.close();
  }
}
