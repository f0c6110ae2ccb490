// Generates the home screen's cards. A card has the id of the entry that it opens.
import type { Entries } from './entries';
import type { Home, Lists } from './lists';
import { type Making, meaning } from './making';
import type { Card, Item } from './source';
import { SourceFault } from './sourceFault';
import { pastDay } from './when';
import { cardKinds } from './words';

/**
 * Turns each card of the church's home screen into one row with its content and one row for each
 * campus that shows it. The entry behind the card fills in what the card leaves out, and its list
 * supplies the tab and may narrow the campuses. The campus rows must exist before this runs,
 * because they are read at the start, and a card without an entry stops the run with an error.
 */
const partsOfCard = { title: 'title', tab: 'category', age: 'published_time', figures: 'key_metrics' };

/**
 * Event and report are decided first, so an event with a video still gets an event card.
 */
function usualKind(item: Item): NonNullable<Card['kind']> {
  if (item.kind === 'event') return 'event';
  if (item.kind === 'report') return 'impact';
  if (item.watch) return 'video';
  return item.listen ? 'audio' : 'plain';
}

export function addCards(making: Making, entries: Entries, lists: Lists) {
  const { rows, church, now } = making;
  const everybody = ['all', ...rows.campus.map(({ uuid }) => String(uuid))];

  church.home?.forEach((card, order) => {
    const entry = entries.named(card.of);
    if (!entry) throw new SourceFault(card.of, 'has a card but is in no list');
    const { id, item } = entry;
    const home = lists.homeOf(entry);
    // Undated items get staggered ages by card order: 5 hours for the first, 24 for the second, 43
    // for the third.
    const published =
      item.date === undefined ? now.minus({ hours: 5 + 19 * order }) : pastDay(item.date, now);

    rows.cards.push({
      uuid: id,
      item: id,
      title: card.title ?? item.name,
      preferred_card_type: meaning(cardKinds, card.kind ?? usualKind(item), card.of),
      published_time: published.toUnixInteger(),
      subtitle: card.under ?? item.under ?? null,
      summary: card.text ?? (typeof item.text === 'string' ? item.text.trim() : null),
      featured: card.featured ? 1 : 0,
      featured_label: card.featured ?? null,
      video_url: null,
      audio_url: null,
      tab_name: home.tab,
      call_to_action_text: card.button ?? null,
      show_properties: card.hide
        ? JSON.stringify(Object.fromEntries(card.hide.map(part => [partsOfCard[part], false])))
        : null,
    });
    for (const campus of campusesOf(card, home, making) ?? everybody) {
      // Counts the rows this campus already has, so its positions run 0, 1, 2 without gaps even
      // when other campuses show more cards.
      const position = rows.cards_by_campus.filter(row => row.campus_uuid === campus).length;
      rows.cards_by_campus.push({ card_uuid: id, campus_uuid: campus, position });
    }
  });
}

/** Those who see a card; undefined means everybody, people without a campus included. */
function campusesOf(card: Card, { campus }: Home, making: Making): string[] | undefined {
  const wanted = card.campuses?.map(name => making.campusId(name, card.of));
  if (!campus) return wanted;
  // A list tied to one campus allows no other. Naming none, or just that one, is fine.
  if (wanted?.some(it => it !== campus)) {
    throw new SourceFault(card.of, 'has a card for a campus that its list is hidden from');
  }
  return [campus];
}
