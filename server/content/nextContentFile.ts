// A church's next content version: another color, a new tab and one entry removed.
import { type ContentFileOptions, contentFile } from './contentFile';
import { type Church, event, type Item, type List, list, page } from './source';

const summer = list('Summer', { icon: 'sun', rows: 'small icons' }, [
  page('Open doors', {
    icon: 'custom-church',
    under: 'Every day from nine to five',
    text: 'The church is open and cool. Come in, sit down, stay as long as you like. Somebody is there to talk, if you would like to, and nobody minds if you fall asleep.',
  }),
  event('Songs on the steps', 'every Wednesday 19:00 to 20:00', {
    icon: 'music-note-1',
    text: 'We sing what we know by heart. In the rain we sing inside.',
  }),
  page('Take a book along', {
    icon: 'book-1',
    text: 'There is a crate of them at the entrance. Bring it back in autumn, or bring another one.',
  }),
]);

const isList = (entry: List | Item): entry is List => 'has' in entry;

/**
 * Flattens nested lists depth first, in the order of the source. An item that is in several lists
 * comes out once for each of them.
 */
const itemsOf = (lists: List[]): Item[] =>
  lists.flatMap(({ has }) => has.flatMap(entry => (isList(entry) ? itemsOf([entry]) : [entry])));

/** An entry may be in several lists, and so may a list. */
function withoutItem(lists: List[], item: Item | undefined): List[] {
  const copies = new Map<List, List>();
  const copy = (original: List): List => {
    const known = copies.get(original);
    if (known) return known;
    // Compares by identity, so the entry leaves every list that holds this very object, while
    // another one of the same name stays. With `undefined` nothing is removed.
    const has = original.has.filter(entry => entry !== item);
    const changed = { ...original, has: has.map(entry => (isList(entry) ? copy(entry) : entry)) };
    // Remembered by the original, so a list that is in two places is still one object in the
    // result, not two lists with equal contents.
    copies.set(original, changed);
    return changed;
  };
  return lists.map(copy);
}

export function nextContentFile(church: Church, options: ContentFileOptions): Buffer {
  const onCards = (church.home ?? []).map(card => card.of);
  // Cards find their entry by its name, so only an item that no card names may go; of these it
  // takes the last in tab order.
  const outdated = itemsOf(church.tabs).findLast(({ name }) => !onCards.includes(name));
  const [first, ...others] = withoutItem(church.tabs, outdated);
  // The new tab goes second: A, B, C become A, Summer, B, C. The church needs at least one tab for
  // that.
  return contentFile(
    { ...church, colour: '#8C2F4B', colourInDark: '#CD6E8B', tabs: [first!, summer, ...others] },
    { ...options, without: ['containers.giving_link'] },
  );
}
