// Campus selection in the multi-church app: a press selects a campus and updates the tabs at once.

import { type SearchProps, withContainerSearch } from '@/app/content/containers/withContainerSearch';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { switchCampus } from '@/app/lifecycle/church/campusActions';
import { LoadedList } from '@/app/lists/LoadedList';
import type { RowProps } from '@/app/lists/rows/rowProps';
import { SelectionListItem } from '@/app/lists/rows/SelectionListItem';
import { useContainerRows } from '@/app/lists/useContainerRows';
import type { ContainerProps } from '@/app/navigation/containerProps';
import type { Campus } from '@/app/storage/content/rows';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { CampusFetch } from './CampusFetch';

const fetchCampuses = () => CampusFetch('', null, {});

function CampusRow({ route, ...row }: RowProps & Campus) {
  const selected = useAppSelector(state => getSelectedCampusUuid(state) === row.uuid);
  return <SelectionListItem {...row} route={{ ...route, uuid: row.uuid, selected }} />;
}

/** A search finds content, and the campuses stay in place meanwhile. */
function CampusList({ settings, onRowPress }: ContainerProps & SearchProps) {
  const dispatch = useAppDispatch();
  return (
    <LoadedList
      {...useContainerRows(fetchCampuses)}
      settings={settings}
      rowTemplate={CampusRow}
      onRowPress={(row, rowId) => {
        onRowPress(row, rowId);
        void dispatch(switchCampus(row.uuid));
      }}
    />
  );
}

export const MultiTenantCampusContainer = withContainerSearch(CampusList);
