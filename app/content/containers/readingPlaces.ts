// Remembers the scroll positions of long lists, to restore them when the navigation tree is remounted.

import type { RootState } from '@/app/core/store/state';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { getActiveTenantUuid } from '@/app/tenant/tenant';

export interface ReadingPlace {
  /** The uuid of the first row in sight. */
  row: string;
  /** How many rows the list had. */
  length: number;
}

const places = new Map<string, ReadingPlace & { treeKey: string }>();

/** What the lists show depends on these. */
let view = '';

function placesIn(state: RootState) {
  const now = JSON.stringify([getActiveTenantUuid(state), getSelectedCampusUuid(state), state.filter]);
  if (now !== view) places.clear();
  view = now;
  return places;
}

export const noteReadingPlace = (state: RootState, treeKey: string, container: string, place: ReadingPlace) =>
  placesIn(state).set(container, { ...place, treeKey });

/** The place in a list that was open before the screens were remounted. */
export function getFormerPlace(
  state: RootState,
  treeKey: string,
  container: string,
): ReadingPlace | undefined {
  const place = placesIn(state).get(container);
  return place?.treeKey === treeKey ? undefined : place;
}

/** The reader has left the list, unless all screens go. */
export function dropReadingPlace(state: RootState, treeKey: string, container: string): void {
  if (placesIn(state).get(container)?.treeKey === treeKey) places.delete(container);
}
