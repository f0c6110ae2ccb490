// Turns what is opened in the app into the events that count views.
import { Analytics, type AnalyticsEvent } from '../../shell/analytics';
import { AnalyticsEventNames } from '../../shell/analyticsEvents';
import { featureFlags } from '../../shell/flags';
import { ContainerChildrenDao } from '../../storage/content/ContainerChildrenDao';
import { ItemDao } from '../../storage/content/ItemDao';
import type { ContainerChild } from '../../storage/content/rows';

type Attributes = NonNullable<AnalyticsEvent['attributes']>;

/** What a screen shows: a container, or an item in the place of one. */
export type Viewed = Pick<ContainerChild, 'uuid' | 'type'> &
  Partial<Pick<ContainerChild, 'name' | 'parent' | 'child_item_count' | 'child_container_count'>> & {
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

/** Names of all that is above, the top first, then its own. */
async function getPath(name: string, container?: string | null): Promise<string> {
  const above = container ? await new ContainerChildrenDao().getParents(container) : [];
  return [...(above ?? []).map(parent => parent.name), name].join(' > ');
}
