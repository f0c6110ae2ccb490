// Helpers for an item's related content: its type, and which of its events are upcoming.
import { getTimeframeObject } from '@/app/design/labels/timeframe';
import { getEventTimeframe, isItemAudioOnly, isItemEvent, type PropertyData } from '@/app/media/properties';

export const RelatedContentTypes = { DEFAULT: 'DEFAULT', AUDIO: 'AUDIO', EVENT: 'EVENT' } as const;
export type RelatedContentType = (typeof RelatedContentTypes)[keyof typeof RelatedContentTypes];

export const RELATED_CONTENT_DEFAULT_TITLE = 'You might also like';
/** The title of the video player's playlist. */
export const IN_THIS_PLAYLIST = 'In this playlist';
export const RELATED_CONTENT_MIN_ITEMS = 3;
export const RELATED_CONTENT_MAX_ITEMS = 8;

interface WithProperties {
  properties?: PropertyData[];
}

export function getRelatedItemsType(
  parentContainer: { type: string },
  relatedItems: WithProperties[],
): RelatedContentType {
  const areAll = (test: (properties: PropertyData[]) => boolean) =>
    relatedItems.every(({ properties = [] }) => test(properties));
  if (parentContainer.type === 'events' || areAll(isItemEvent)) return RelatedContentTypes.EVENT;
  return areAll(isItemAudioOnly) ? RelatedContentTypes.AUDIO : RelatedContentTypes.DEFAULT;
}

/** ISO text. */
export function getStartTimeFromEventItem({ properties = [] }: WithProperties): string | null {
  const start = getEventTimeframe(properties)?.start_time;
  return typeof start === 'string' && start ? start : null;
}

/** In milliseconds; events without a time that can be read come after all others. */
function startOf(item: WithProperties): number {
  const all_day = Boolean(getEventTimeframe(item.properties ?? [])?.all_day);
  const { start } = getTimeframeObject({ start_time: getStartTimeFromEventItem(item), all_day });
  return start?.toMillis() ?? Infinity;
}

/** `now` in milliseconds. */
export const getFutureRelatedEvents = <Item extends WithProperties>(items: Item[], now = Date.now()) =>
  items.filter(item => Number.isFinite(startOf(item)) && startOf(item) >= now);

export const sortRelatedEvents = <Item extends WithProperties>(items: Item[]): Item[] =>
  items
    .map(item => ({ item, start: startOf(item) }))
    .sort((one, other) => (one.start === other.start ? 0 : one.start - other.start))
    .map(({ item }) => item);

export const getSortedFutureEvents = <Item extends WithProperties>(items: Item[], now = Date.now()) =>
  sortRelatedEvents(getFutureRelatedEvents(items, now));
