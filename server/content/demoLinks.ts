// Demo deep links into a church's content, one for each kind that the app handles.
import Database from 'better-sqlite3';
import { expo } from '@/app.json';
import { idOf } from './addresses';

export interface DemoLink {
  label: string;
  url: string;
}

/**
 * One entry as seen in one list; an item that is in several lists comes up once for each.
 */
interface Place {
  list: string;
  item: string;
  feedGuid: string | null;
}

/** What everybody can reach, in the order of the tabs. */
const places = `
  with recursive reached(uuid, tab) as (
    select child, position from container_children
    where parent = (select child from container_children where parent = '*')
    union
    select link.child, tab from reached
    join containers above on above.uuid = reached.uuid and above.campus is null
    join container_children link on link.parent = above.uuid and link.type = 'container')
  select list.uuid as list, items.uuid as item, items.feed_guid as feedGuid
  from reached
  join containers list on list.uuid = reached.uuid and list.campus is null
  join container_children entry on entry.parent = list.uuid
  join items on items.uuid = entry.child
  order by tab, list.rowid, entry.position`;

/**
 * The places come back in the order of the tabs, which demoLinks relies on for its first and last.
 * The database is closed even when the query throws.
 */
function read(file: Buffer): Place[] {
  const db = new Database(file, { readonly: true });
  try {
    return db.prepare(places).all() as Place[];
  } finally {
    db.close();
  }
}

/**
 * Only the item is encoded, because a feed's own id may hold characters that would otherwise split
 * the path.
 */
const linkTo = (list: string, item?: string) =>
  `${expo.scheme}://content/container/${list}${item ? `/item/${encodeURIComponent(item)}` : ''}`;

/** The tabs that come last have no room of their own, and are under More. */
export function demoLinks(present: Buffer, next: Buffer): DemoLink[] {
  const now = read(present);
  const known = new Set(now.map(({ item }) => item));
  const inFeed = now.find(({ feedGuid }) => feedGuid);
  // Compares by item id, so an entry that merely moved to another list doesn't count as new.
  const isNew = read(next).find(({ item }) => !known.has(item));
  const [first, last] = [now[0], now.at(-1)];
  // An empty church leaves first and last undefined. Throwing here is better than handing out a
  // link that misses its purpose.
  if (!first || !last || !inFeed?.feedGuid || !isNew) throw new Error('The church lacks a kind of content');
  // The link to a feed's entry carries the feed id in place of the item's id. The last link has a
  // well-formed id that is derived from a word and not taken from either file.
  return [
    { label: 'A list in a tab', url: linkTo(first.list) },
    { label: 'A page under More', url: linkTo(last.list, last.item) },
    { label: 'An entry of a feed', url: linkTo(inFeed.list, inFeed.feedGuid) },
    { label: 'A page that only version 2 has', url: linkTo(isNew.list, isNew.item) },
    { label: 'What is nowhere', url: linkTo(idOf('nowhere')) },
  ];
}
