// The screen of most containers: a list of what is in them.
import { useMemo } from 'react';
import { useAppSelector } from '../../shell/hooks';
import { getSelectedCampusUuid } from '../../tenant/campus';
import { shouldShowHMTModules } from '../../tenant/entitlements';
import type { Paging } from '../containerFetch';
import type { ContainerProps } from '../containerProps';
import { DefaultFetch } from '../fetch/DefaultFetch';
import { FilteredDefaultFetch } from '../fetch/FilteredDefaultFetch';
import { getFilters } from '../filter';
import { useContainerRows } from '../useContainerRows';
import { type SearchProps, withContainerSearch } from '../withContainerSearch';
import { ContainerRows } from './ContainerRows';
import { useReadingPlace } from './useReadingPlace';

/**
 * Picks the fetch that suits the container and passes its rows on, with the same `place` that set
 * how many to ask for.
 */
function ChildrenList(container: ContainerProps & SearchProps) {
  const { uuid, nav_action } = container;
  const campus = useAppSelector(getSelectedCampusUuid);
  const hasModules = useAppSelector(shouldShowHMTModules);
  const filters = useAppSelector(state => getFilters(state, uuid));
  const place = useReadingPlace(uuid);
  // The function stays the same until one of its inputs changes, so a new campus or other filters
  // reach `useContainerRows` as a new function. Whatever either branch reads has to be in the
  // dependencies, or the list would go on fetching with old values.
  const fetchPage = useMemo(
    () => (page: Paging) =>
      nav_action === 'filter'
        ? FilteredDefaultFetch(uuid, page, { campus, filteredContainerUUIDs: filters })
        : DefaultFetch(uuid, page, { campus, shouldShowHMTModules: hasModules }),
    [uuid, nav_action, campus, hasModules, filters],
  );
  // Without a former place `first` is undefined.
  const loaded = useContainerRows(fetchPage, { first: place.former?.length });
  return <ContainerRows {...container} loaded={loaded} place={place} />;
}

/**
 * The wrapper supplies the search props that `ChildrenList` takes beside the container's own.
 */
export const ListContainer = withContainerSearch(ChildrenList);
