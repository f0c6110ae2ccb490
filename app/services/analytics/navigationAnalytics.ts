// Maps navigation to the analytics events that count views.
import { Analytics, type AnalyticsEvent } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { featureFlags } from '@/app/core/config/flags';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { ItemDao } from '@/app/storage/content/ItemDao';
import type { ContainerChild } from '@/app/storage/content/rows';

/**
 * The event's attributes are optional; here they are needed as a type of their own, without
 * undefined.
 */
type Attributes = NonNullable<AnalyticsEvent['attributes']>;

/** What a screen shows: a container, or an item in the place of one. */
export type Viewed = Pick<ContainerChild, 'type'> &
  Partial<Pick<ContainerChild, 'uuid' | 'name' | 'parent' | 'child_item_count' | 'child_container_count'>> & {
    /** From where it was opened. */
    source?: string | null;
  };

interface Route {
  name: string;
  params?: {
    analyticsDisabled?: boolean;
    analyticsName?: string;
    analyticsAttributes?: Attributes;
    analyticsMetrics?: Record<string, number>;
  };
}

interface LinkTarget {
  containerId?: string | null;
  itemId?: string | null;
}

/** The names on the way from the tab to what is viewed: "Sermons > Gospels > The storm". */
async function getPath(name?: string | null, container?: string | null): Promise<string> {
  // A Map keeps the last entry of a repeated key, so reversing the rows lets the first one win.
  // When the rows can't be had, the Map is empty and the path is just the name.
  const links = container ? await new ContainerChildrenDao().getParents(container) : [];
  // If there are several ways to a container, the first counts, as it does for deep links.
  const wayUp = new Map(links?.reverse().map(link => [link.uuid, link]));
  // Built from the end to the front: "The storm" first, then Gospels is put before it, then
  // Sermons. The walk stops at a parent that is not among the links.
  const names = [name];
  for (let link = wayUp.get(container ?? ''); link; link = wayUp.get(link.parent)) {
    names.unshift(link.name);
    wayUp.delete(link.uuid); // ends at a cycle in the tree
  }
  // Missing and empty names are dropped, so no separator is left dangling: without a name of its
  // own, the storm's path is "Sermons > Gospels".
  return names.filter(Boolean).join(' > ');
}

/** What an item's events have in common; nothing when the content can't be read. */
async function describeItem(uuid: string, name?: string | null, container?: string | null) {
  // No result at all means no event, whereas an empty list still gives a description, with
  // FeedGUID undefined.
  const items = await new ItemDao().getItem(uuid);
  if (!items) return undefined;
  return { UUID: uuid, Name: name, Path: await getPath(name, container), FeedGUID: items[0]?.feed_guid };
}

/**
 * A missing container count is taken as zero, but a missing item count is not taken as one, so a
 * container whose counts are unknown is treated as a normal container.
 */
const isSingleItem = ({ child_item_count, child_container_count }: Viewed) =>
  child_item_count === 1 && !child_container_count;

/** A container with nothing but one item opens as that item. */
async function describeOnlyItem(container: string): Promise<Attributes | undefined> {
  // Both a failed read and an empty list leave `only` undefined, and then no attributes are
  // returned.
  const [only] = (await new ContainerChildrenDao().getChildrenItems(container)) ?? [];
  const item = only && (await describeItem(only.child, only.item_name, container));
  return item && { ...item, Source: 'SingleItemOpen' };
}

/**
 * Chooses the event for a view. The single-item check comes before the switch, so it wins over the
 * type: a 'messages' container with one item and no containers counts as ViewItem. The result is
 * undefined when an item can't be described, and then nothing is sent.
 */
async function viewOf(container: Viewed): Promise<AnalyticsEvent | undefined> {
  const { uuid: UUID, type } = container;
  // An empty source is kept because of `??`, while an empty name turns into 'Null' because of
  // `||`.
  const origin = { Source: container.source ?? 'Null', Name: container.name || 'Null' };
  if (UUID && isSingleItem(container)) {
    const attributes = await describeOnlyItem(UUID);
    // There is no falling back to ViewContainer when the item can't be read.
    return attributes && { event: 'ViewItem', attributes };
  }
  switch (type) {
    case 'item': {
      const item = UUID ? await describeItem(UUID, container.name, container.parent) : undefined;
      // `origin` is spread last, so a missing name is reported as 'Null', although the path was
      // built from the name as it came.
      return item && { event: 'ViewItem', attributes: { ...item, ...origin } };
    }
    case 'favorites':
      return { event: 'ViewFavoritesList', attributes: { UUID } };
    case 'messages':
      return { event: 'ViewMessageList', attributes: { UUID } };
    case 'select_campus':
      return { event: 'ViewSelectionChooser', attributes: { UUID, Type: 'campus' } };
    case 'push_category':
      return { event: 'ViewSelectionChooser', attributes: { UUID, Type: 'push' } };
    case 'filter':
      return {
        event: 'ViewSelectionChooser',
        attributes: { UUID, Type: UUID === 'messages' ? 'push' : 'filter' },
      };
    default:
      return { event: 'ViewContainer', attributes: { UUID, Type: type, ...origin } };
  }
}

/**
 * Resolves after the event was handed over, so a caller that waits for it keeps its events in
 * order. A failed lookup rejects to the caller.
 */
async function sendView(container: Viewed): Promise<void> {
  const event = await viewOf(container);
  if (event) Analytics.saveEvent(event);
}

export const navigationAnalytics = {
  sendTabNavigatorEvent: sendView,
  sendStackNavigatorEvent: sendView,

  sendDeepLinkEvent(uuid: string, source: string, state: string): void {
    Analytics.saveEvent({
      event: AnalyticsEventNames.DeepLink,
      attributes: { UUID: uuid, Source: source, State: state },
    });
  },

  sendDeepLinkCampaignEvent(
    query: Partial<Record<string, string>>,
    { containerId, itemId }: LinkTarget,
    path: string,
  ): void {
    if (!featureFlags.DEEP_LINK_ANALYTICS()) return;
    // UUID and Type both test whether the item id is empty, so they agree: an empty item id gives
    // the container's id with 'Container'. Source and State have defaults, Name has none and may
    // stay undefined.
    Analytics.saveEvent({
      event: AnalyticsEventNames.DeepLinkCampaign,
      attributes: {
        UUID: itemId || containerId,
        Path: path,
        Type: itemId ? 'Item' : 'Container',
        Name: query.utm_campaign,
        Source: query.utm_source ?? 'MAS',
        State: query.utm_medium ?? 'PN',
      },
    });
  },

  sendGenericNavigationEvent({ name, params = {} }: Route): void {
    if (params.analyticsDisabled) return;
    // The route's own attributes are spread after Name, so a Name among them replaces both the
    // analytics name and the route's name.
    Analytics.saveEvent({
      event: AnalyticsEventNames.ViewScreen,
      attributes: { Name: params.analyticsName ?? name, ...params.analyticsAttributes },
      metrics: params.analyticsMetrics,
    });
  },

  async sendViewItemDurationEvent(container: Viewed, duration: number): Promise<void> {
    const { uuid, name, parent, source } = container;
    if (!uuid) return;
    // Makes the same distinction as the view event, so both carry the same UUID: a list with one
    // item is timed under that item's id, not its own.
    const item = isSingleItem(container)
      ? await describeOnlyItem(uuid)
      : await describeItem(uuid, name, parent);
    if (!item) return;
    // Source stands before the spread so that 'SingleItemOpen' replaces it; other items bring no
    // Source and keep the one passed in.
    Analytics.saveEvent({
      event: 'ViewItemDuration',
      attributes: { Source: source, ...item },
      metrics: { Duration: duration },
    });
  },
};
