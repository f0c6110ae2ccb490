// Upcoming events by month, with the next one as a card above them.
import { useEffect, useMemo } from 'react';
import type { EventRow, EventSections } from '@/app/content/containers/fetch/EventsFetch';
import { FeaturedEventListItem } from '@/app/content/home/cards/FeaturedEventListItem';
import type { ContentItem } from '@/app/content/item/contentItem';
import { EventSectionHeader } from '@/app/lists/EventSectionHeader';
import { ListEmptyState, ListErrorState, ListLoadingState } from '@/app/lists/ListStates';
import { EventListItem } from '@/app/lists/rows/EventListItem';
import { type ListSection, SectionTemplateListView } from '@/app/lists/SectionTemplateListView';
import type { FrameProps } from '@/app/lists/TemplateListFrame';

interface Props extends Pick<FrameProps<EventRow>, 'settings' | 'template' | 'headerImage' | 'screenWidth'> {
  data: EventSections;
  isLoading?: boolean;
  /** Given when the load has failed. */
  onTryAgain?(): void;
  items: Record<string, ContentItem | undefined>;
  fetchItemIfNeeded(uuid: string): void;
  onRowPress(row: EventRow, rowId: string): void;
  onPressShare(item: ContentItem): void;
  /** The uuid of the event to start at. */
  startRow?: string;
  onFirstRowChange?(row: EventRow): void;
}

export function EventsScreen({
  data,
  isLoading,
  onTryAgain,
  items,
  fetchItemIfNeeded,
  onPressShare,
  ...list
}: Props) {
  const { featured, sections } = useMemo(() => splitFeaturedEvent(data), [data]);
  const featuredUuid = featured?.uuid;
  // Sharing needs the item's properties, which an event's row doesn't have.
  const featuredItem = featuredUuid ? items[featuredUuid] : undefined;
  useEffect(() => {
    if (featuredUuid && !featuredItem) fetchItemIfNeeded(featuredUuid);
  }, [featuredUuid, featuredItem, fetchItemIfNeeded]);

  const failure = onTryAgain && <ListErrorState onTryAgain={onTryAgain} />;
  const empty = isLoading ? <ListLoadingState /> : (failure ?? <ListEmptyState />);
  return (
    <SectionTemplateListView
      {...list}
      // The list looks for `startRow` on its first render, so that render must have the events.
      key={featured ? 'events' : 'none'}
      sections={sections}
      keyExtractor={({ uuid }) => uuid}
      rowTemplate={EventListItem}
      renderSectionHeader={({ section }) => <EventSectionHeader section={section} />}
      renderFeatured={() =>
        featured && (
          <FeaturedEventListItem
            item={featured}
            onPressLabel={() => list.onRowPress(featured, '0')}
            onPressShare={() => featuredItem && onPressShare(featuredItem)}
          />
        )
      }
      empty={featured ? null : empty}
    />
  );
}

/** Lifts the earliest event out of its month; of two with the same start, the first. A month left empty goes. */
function splitFeaturedEvent(data: EventSections): {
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
