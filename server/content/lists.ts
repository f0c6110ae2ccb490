// Generates the container tree, and what entries derive from their containers: dates, places and search rows.
import { idOf } from './addresses';
import type { Entries, Entry } from './entries';
import { knownIcon, type Making, meaning } from './making';
import { bounds } from './properties';
import type { List } from './source';
import { corners, rowLooks, screens } from './words';

const shows: Record<List['shows'], string> = {
  list: 'default',
  events: 'events',
  places: 'places',
  map: 'map',
  video: 'video_playback',
  ...screens,
};

/** Where in the tree an entry is. */
export interface Home {
  /**
   * The name of the topmost list, and empty only for the root itself.
   */
  tab: string;
  /** The campus whose people alone see it. */
  campus: string | null;
  /** The lists above it that can be searched. */
  searched: string[];
}

export class Lists {
  /**
   * Keyed by the entry's id, so each date of a recurring event has a home of its own.
   */
  private readonly homes = new Map<string, Home>();
  private readonly added = new Set<List>();

  constructor(
    private readonly making: Making,
    private readonly entries: Entries,
  ) {}

  /**
   * Starts the whole walk. The church's tabs are wrapped in a list of their own, so that the root
   * is written by the same code as any other list.
   */
  addTabs() {
    const { church, rows } = this.making;
    const root = idOf(church.keyword, 'root');
    rows.container_children.push({ parent: '*', child: root, type: 'container', position: 0 });
    const tabs: List = { name: church.name, shows: 'list', rows: 'icons', has: church.tabs };
    this.add(root, tabs, { tab: '', campus: null, searched: [] });
  }

  /**
   * Valid only for entries that a list holds, and only after addTabs has run.
   */
  homeOf(entry: Entry): Home {
    return this.homes.get(entry.id)!;
  }

  private add(uuid: string, list: List, home: Home) {
    // It may be in several lists, as an entry may.
    if (this.added.has(list)) return;
    // Marked before its children are visited, so a list that contains itself ends here instead of
    // recursing forever. The first home a list is reached by decides its campus; later parents
    // still get their link.
    this.added.add(list);
    const { rows, church } = this.making;
    // Events lists take all dates and so can have more children than the source has entries.
    const children = list.has.flatMap((child): (List | Entry)[] => {
      if ('has' in child) return [child];
      // A list of dates has them all, any other list only the next.
      return list.shows === 'events'
        ? this.entries.all(child, list.feed)
        : [this.entries.next(child, list.feed)];
    });
    // Only an Entry has the key "item", which tells it from a nested list. Counting after the
    // dates are expanded keeps the stored counts equal to the links.
    const itemCount = children.filter(child => 'item' in child).length;

    // The row is written before those of nested lists, so row order follows the tree from the top
    // down; the demo links sort by it.
    rows.containers.push({
      uuid,
      name: list.name,
      icon: knownIcon(list.icon, list.name),
      template: meaning(rowLooks, list.rows ?? (list.shows === 'events' ? 'dates' : 'words'), list.name),
      images: list.picture ? this.making.pictures(list.name, list.picture) : null,
      type: meaning(shows, list.shows, list.name),
      nav_action: list.corner ? meaning(corners, list.corner, list.name) : null,
      child_item_count: itemCount,
      child_container_count: children.length - itemCount,
      campus: home.campus,
      is_feed: list.feed ? 1 : 0,
      related_content_on: list.more === false ? 0 : 1,
      related_content_title: list.more || list.name,
      giving_link: list.shows === 'giving' ? (church.givingPage ?? null) : null,
      url: list.shows === 'video' ? this.making.addresses.recording(list.name, 'mp4') : null,
    });

    children.forEach((child, position) => {
      const isItem = 'item' in child;
      // An entry already has its id. A list gets one here, which throws when a different list has
      // the same name.
      const id = isItem ? child.id : this.making.newId('list', child.name, child);
      rows.container_children.push({
        parent: uuid,
        child: id,
        type: isItem ? 'item' : 'container',
        position,
      });
      if (isItem) this.place(child, uuid, list, home);
      else this.add(id, child, this.inside(child, id, home));
    });
  }

  /**
   * The tab is set once, at the first level, and handed down. A list without a campus inherits the
   * one above. A searchable list inside another adds its id to a new array, so its entries are
   * found from both while its siblings stay unaffected.
   */
  private inside(list: List, id: string, home: Home): Home {
    return {
      tab: home.tab || list.name,
      campus: list.campus === undefined ? home.campus : this.making.campusId(list.campus, list.name),
      searched: list.corner === 'search' ? [...home.searched, id] : home.searched,
    };
  }

  private place(entry: Entry, parent: string, list: List, home: Home) {
    const { rows } = this.making;
    const { id: uuid, item, time, words } = entry;
    // If the entry is in several lists, one that everybody sees decides who can open it.
    const known = this.homes.get(uuid);
    // A home with a campus gives way to one without, never the reverse; otherwise the first one
    // stays.
    if (!known || (known.campus && !home.campus)) this.homes.set(uuid, home);

    // Any list that holds a dated entry gets an event row, so an entry in two lists has two rows
    // with the same uuid and different parents.
    if (time) {
      const { start, end } = bounds(time);
      rows.events.push({
        uuid,
        parent,
        start_time: start.toUnixInteger(),
        end_time: end.toUnixInteger(),
        all_day: time.allDay ? 1 : 0,
      });
    }
    if (list.shows === 'places' || list.shows === 'map') {
      // A place without coordinates is still written, with null for both.
      const [latitude = null, longitude = null] = item.at ?? [];
      rows.places.push({ uuid, parent, latitude, longitude });
    }
    // One row for each searchable list above the entry, so a search needs to look only under its
    // own parent.
    for (const searched of home.searched) {
      rows.search_items.push({
        parent: searched,
        item: uuid,
        name: item.name,
        bos: words,
        campus: home.campus,
      });
    }
  }
}
