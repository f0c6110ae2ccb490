// The campuses of a church, in an app for many: a press chooses one, and the tabs follow at once.
import { CampusFetch } from '../../navigation/CampusFetch';
import type { ContainerProps } from '../../navigation/containerProps';
import { LoadedList } from '../../navigation/LoadedList';
import type { RowProps } from '../../navigation/rowProps';
import { SelectionListItem } from '../../navigation/SelectionListItem';
import { useContainerRows } from '../../navigation/useContainerRows';
import { type SearchProps, withContainerSearch } from '../../navigation/withContainerSearch';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';
import type { Campus } from '../../storage/content/rows';
import { getSelectedCampusUuid } from '../campus';
import { switchCampus } from '../campusActions';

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
