// The default container screen: a list of its children.
import { useMemo } from 'react';
import { useAppSelector } from '@/app/core/store/hooks';
import type { Paging } from '@/app/lists/containerFetch';
import { useContainerRows } from '@/app/lists/useContainerRows';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { shouldShowHMTModules } from '@/app/tenant/entitlements';
import { ContainerRows } from './ContainerRows';
import { DefaultFetch } from './fetch/DefaultFetch';
import { FilteredDefaultFetch } from './fetch/FilteredDefaultFetch';
import { getFilters } from './filter';
import { useReadingPlace } from './useReadingPlace';
import { type SearchProps, withContainerSearch } from './withContainerSearch';

function ChildrenList(container: ContainerProps & SearchProps) {
  const { uuid, nav_action } = container;
  const campus = useAppSelector(getSelectedCampusUuid);
  const hasModules = useAppSelector(shouldShowHMTModules);
  const filters = useAppSelector(state => getFilters(state, uuid));
  const place = useReadingPlace(uuid);
  const fetchPage = useMemo(
    () => (page: Paging) =>
      nav_action === 'filter'
        ? FilteredDefaultFetch(uuid, page, { campus, filteredContainerUUIDs: filters })
        : DefaultFetch(uuid, page, { campus, shouldShowHMTModules: hasModules }),
    [uuid, nav_action, campus, hasModules, filters],
  );
  const loaded = useContainerRows(fetchPage, { first: place.former?.length });
  return <ContainerRows {...container} loaded={loaded} place={place} />;
}

export const ListContainer = withContainerSearch(ChildrenList);
