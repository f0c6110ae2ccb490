// Filter screen: narrows a list to some of its containers. The list behind it updates with each selection.
import { useMemo } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { wholeList } from '@/app/lists/containerFetch';
import { LoadedList } from '@/app/lists/LoadedList';
import type { RowProps } from '@/app/lists/rows/rowProps';
import { SelectionListItem } from '@/app/lists/rows/SelectionListItem';
import { useContainerRows } from '@/app/lists/useContainerRows';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { clearFilter, getFilters, selectFilter } from './filter';

interface Choice {
  /** Empty for the row that selects all. */
  uuid: string;
  name: string | null;
  /** The list that is narrowed. */
  parent: string;
  /** What can be chosen instead of all. */
  others?: string[];
}

async function fetchChoices(parent: string, campus: string) {
  const containers = await new ContainerChildrenDao().getFilterContainers(parent, campus);
  if (!containers) return undefined;
  const others = containers.map(({ uuid }) => uuid);
  const choices: Choice[] = containers.map(({ uuid, name }) => ({ uuid, name, parent }));
  return wholeList([{ uuid: '', name: 'All', parent, others }, ...choices]);
}

/** Selects for itself whether it is chosen, so that a choice re-renders only the rows that it changes. */
function ChoiceRow({ route, ...row }: RowProps & Choice) {
  const selected = useAppSelector(state => {
    const chosen = getFilters(state, row.parent);
    // A church may have given up what was chosen.
    return row.others ? !row.others.some(uuid => chosen.includes(uuid)) : chosen.includes(row.uuid);
  });
  return <SelectionListItem {...row} route={{ ...route, uuid: row.uuid, selected }} />;
}

export function FilterContainer({ uuid, settings }: ContainerProps) {
  const dispatch = useAppDispatch();
  const campus = useAppSelector(getSelectedCampusUuid);
  const fetchPage = useMemo(() => () => fetchChoices(uuid, campus), [uuid, campus]);
  return (
    <LoadedList
      {...useContainerRows(fetchPage)}
      settings={settings}
      rowTemplate={ChoiceRow}
      onRowPress={choice =>
        dispatch(choice.uuid ? selectFilter(uuid, choice.uuid, !choice.selected) : clearFilter(uuid))
      }
    />
  );
}
