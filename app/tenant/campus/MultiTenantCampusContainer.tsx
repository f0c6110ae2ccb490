// The campuses of a church, in an app for many: a press chooses one, and the tabs follow at once.
import { CampusFetch } from '@/app/navigation/CampusFetch';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { LoadedList } from '@/app/navigation/LoadedList';
import type { RowProps } from '@/app/navigation/rowProps';
import { SelectionListItem } from '@/app/navigation/SelectionListItem';
import { useContainerRows } from '@/app/navigation/useContainerRows';
import { type SearchProps, withContainerSearch } from '@/app/navigation/withContainerSearch';
import { useAppDispatch, useAppSelector } from '@/app/shell/hooks';
import type { Campus } from '@/app/storage/content/rows';
import { switchCampus } from '@/app/tenant/campusActions';
import { getSelectedCampusUuid } from '.';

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
