// Generates the rows of items and their properties. A recurring event gets one item per date.
import { idOf } from './addresses';
import { knownIcon, type Making, meaning } from './making';
import { isShared, type Property, partNames, propertiesOf } from './properties';
import type { Item } from './source';
import { SourceFault } from './sourceFault';
import { pastDay, type Time, timesOf } from './when';
import { pageTops } from './words';

/**
 * One occurrence of an item: an event on three dates makes three entries that share the same item.
 */
export interface Entry {
  id: string;
  item: Item;
  time?: Time;
  /** Its texts, for the search. */
  words: string;
}

/**
 * The top applies only when the item has a picture and names no top itself; without a picture it
 * is "title".
 */
const kinds: Record<Item['kind'], { type: string; top: keyof typeof pageTops }> = {
  talk: { type: 'podcast', top: 'title below picture' },
  event: { type: 'event', top: 'title on picture' },
  person: { type: 'contact', top: 'small picture' },
  place: { type: 'default', top: 'title on picture' },
  page: { type: 'default', top: 'title on picture' },
  report: { type: 'impact', top: 'title on picture' },
};

/**
 * A part that is added to the source's items has to be listed here or in partNames, or add refuses
 * every item that uses it.
 */
const knownParts = ['name', 'kind', 'when', 'date', 'icon', 'picture', 'under', 'top', 'at', ...partNames];

export class Entries {
  /**
   * Keyed by the object, not the name, so the same item in several lists is generated once.
   */
  private readonly made = new Map<Item, Entry[]>();

  constructor(private readonly making: Making) {}

  /** All dates of an item; one entry for what has no date. */
  all(item: Item, inFeed = false): Entry[] {
    let entries = this.made.get(item);
    if (!entries) {
      // Only the first call for an item writes rows, so its inFeed decides whether they get a feed
      // id.
      entries = this.add(item, inFeed);
      this.made.set(item, entries);
    }
    return entries;
  }

  next(item: Item, inFeed = false): Entry {
    const entries = this.all(item, inFeed);
    // Takes the first date that hasn't ended, so an event counts as next while it is still going
    // on. With dates on 1 and 8 March and the present on the 4th, that is the 8th; when all are
    // over, it is the last.
    return entries.find(({ time }) => !time || time.end >= this.making.now) ?? entries.at(-1)!;
  }

  /**
   * Finds only items that a list has already asked for, so the lists must be walked first.
   */
  named(name: string): Entry | undefined {
    const item = [...this.made.keys()].find(it => it.name === name);
    return item && this.next(item);
  }

  private add(item: Item, inFeed: boolean): Entry[] {
    const id = this.making.newId('item', item.name, item);
    const stranger = Object.keys(item).find(part => !knownParts.includes(part));
    if (stranger) throw new SourceFault(item.name, `has the unknown part "${stranger}"`);
    try {
      // An item without a time still runs through the map once, with undefined, and so gets its
      // one entry.
      const times = item.when === undefined ? [undefined] : timesOf(item.when, this.making.now);
      // Each repeated date gets an id from the item's id and the day, so it stays the same from
      // one file to the next. A single date keeps the plain id, even if it is moved.
      return times.map(time =>
        this.addOne(time?.repeats ? idOf(id, time.start.toISODate()!) : id, item, inFeed, time),
      );
    } catch (error) {
      // Faults that already name their entry pass unchanged; others, such as an unreadable time,
      // get the item's name added.
      throw error instanceof SourceFault ? error : new SourceFault(item.name, (error as Error).message);
    }
  }

  private addOne(id: string, item: Item, inFeed: boolean, time: Time | undefined): Entry {
    const { rows, addresses, now } = this.making;
    const kind = kinds[item.kind];
    const touched = item.date === undefined ? now.startOf('day') : pastDay(item.date, now);
    // The length is read before the row is added: the first item loses 0 seconds, the third 2.
    rows.items.push({
      uuid: id,
      name: item.name,
      icon: knownIcon(item.icon, item.name),
      template: meaning(pageTops, item.top ?? (item.picture ? kind.top : 'title'), item.name),
      type: kind.type,
      images: item.picture ? this.making.pictures(item.name, item.picture) : null,
      subtitle: item.under ?? null,
      feed_guid: inFeed ? addresses.feedEntry(item.name) : null,
      // Entries further up in the source count as newer.
      last_touched: touched.minus({ seconds: rows.items.length }).toUTC().toISO(),
    });
    const properties = this.addProperties(id, item, time);
    return { id, item, time, words: [item.under, ...properties.map(wordsOf)].filter(Boolean).join('\n') };
  }

  private addProperties(itemId: string, item: Item, time: Time | undefined): Property[] {
    const { rows, addresses, church } = this.making;
    // Called only for its check, which throws on a missing picture; the result isn't needed.
    this.making.pictures(item.name, ...Object.values(item.pictures ?? {}).flat());
    const properties = propertiesOf(item, {
      addresses,
      givingPage: church.givingPage,
      time,
      // Makes a 13-digit number from the first eight hex digits of the item's id: 0000000a with
      // place 3 gives 1000000001003. Places below 100 can't run into the next item's numbers.
      blankId: place => String(1e12 + Number.parseInt(itemId.slice(0, 8), 16) * 100 + place),
    });
    // All ids must exist before the rows are written, since a share property lists the ids of
    // others that may come after it.
    const ids = idsOf(itemId, properties);
    const bar = properties.filter(property => property.inBar).slice(0, 4);

    properties.forEach((property, position) => {
      const { type, header, icon, click } = property;
      const isShare = type === 'share';
      const data = isShare ? { uuids: ids.filter((_, at) => isShared(properties[at]!)) } : property.data;
      // For a property outside the bar, indexOf gives -1, which becomes 0 and then null; those in
      // the bar get 1 to 4.
      rows.item_properties.push({
        uuid: ids[position]!,
        item: itemId,
        type,
        position,
        header,
        icon,
        bos: JSON.stringify(data),
        actions: click ? JSON.stringify({ click }) : null,
        hide: 0,
        action_bar: bar.indexOf(property) + 1 || null,
        action_bar_dup: isShare ? 0 : 1,
      });
    });
    return properties;
  }
}

/** A property keeps its id when others are put before it: notes are stored under it. */
function idsOf(itemId: string, properties: Property[]): string[] {
  // Counts equal pairs of type and header: two texts under the same header get 1 and 2. Only a
  // twin put before a property changes its id.
  const seen = new Map<string, number>();
  return properties.map(({ type, header }) => {
    const count = (seen.get(type + header) ?? 0) + 1;
    seen.set(type + header, count);
    return idOf(itemId, type, header, count);
  });
}

function wordsOf({ type, data }: Property): string {
  if (type === 'text') return String(data.data);
  return type === 'text_html' ? String(data.text) : '';
}
