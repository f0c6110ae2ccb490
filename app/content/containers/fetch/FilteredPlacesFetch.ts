// The filtered fetch for places. Places have no filters, so the result is always empty.
import type { ContainerFetchResult } from '@/app/lists/containerFetch';

export const FilteredPlacesFetch = <Answer>(
  _containerUuid: string,
  done: (result: ContainerFetchResult<never>) => Answer,
): Answer => done({ data: [], lastPosition: null, replace: true });
