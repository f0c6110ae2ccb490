import type { EventRow, EventSections } from '@/app/content/containers/fetch/EventsFetch';
import type { ListSection } from '@/app/lists/SectionTemplateListView';

/** Lifts the earliest event out of its month; of two with the same start, the first. A month left empty goes. */
export function splitFeaturedEvent(data: EventSections): {
  featured?: EventRow;
  sections: ListSection<EventRow>[];
} {
  let featured: EventRow | undefined;
  for (const event of Object.values(data).flat()) {
    if (!featured || event.start_time < featured.start_time) featured = event;
  }
  const sections = Object.entries(data)
    .map(([key, events]) => ({ key, data: events.filter(event => event !== featured) }))
    .filter(section => section.data.length > 0);
  return { featured, sections };
}
