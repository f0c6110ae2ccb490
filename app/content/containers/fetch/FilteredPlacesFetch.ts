// Places have no filters: whoever narrows them gets none.
import type { ContainerFetchResult } from '@/app/lists/containerFetch';

export const FilteredPlacesFetch = <Answer>(
  _containerUuid: string,
  done: (result: ContainerFetchResult<never>) => Answer,
): Answer => done({ data: [], lastPosition: null, replace: true });
