// Finds groups by filters and by name.
import { useEffect } from 'react';
import { ApiStatus, type ModuleMeta } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { getGroupsChurchMeta } from '@/hmt/core/records/churchMeta';
import { useCurrentUserCampusId } from '@/hmt/core/records/currentUser';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { GroupFilterName } from '@/hmt/groups/model/groupFilters';
import { groupFiltersActions } from '@/hmt/groups/model/groupFiltersSlice';
import { individualGroupModule } from '@/hmt/groups/model/individualGroupModule';
import { List } from '@/hmt/kit/lists/List';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { SearchScreen } from '@/hmt/kit/search/SearchScreen';
import { emptySearchList, useOnClearSearchList } from '@/hmt/kit/search/useOnClearSearchList';
import { pluralize } from '@/lib/pluralize';
import { GroupFilterBar } from './GroupFilterBar';
import {
  getIndividualGroupHistory,
  initializeIndividualGroupHistory,
  useIndividualGroupHistory,
} from './groupHistory';
import { IndividualGroupCell } from './IndividualGroupCell';
import {
  useInitializeIndividualGroupFilters,
  usePerformIndividualGroupSearch,
  usePerformIndividualGroupSearchByName,
} from './searchGroups';

export function IndividualGroupSearchScreen() {
  const campusId = useCurrentUserCampusId();
  const dispatch = useModuleDispatch();
  const initializeFilters = useInitializeIndividualGroupFilters();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another campus starts another search.
  useEffect(() => {
    void dispatch(getGroupsChurchMeta);
    initializeFilters();
  }, [campusId]);
  return (
    <SearchScreen
      renderResults={name => <GroupNameSearchResults name={name} />}
      searchPlaceholder="Search group name..."
      title="Find A Group"
    >
      <GroupFilterResults />
    </SearchScreen>
  );
}

const ListHeading = ({ text }: { text: string }) => (
  <KitText
    accessibilityRole="header"
    color={Color.secondaryText}
    paddingHorizontal
    paddingVertical={12}
    type="alt2"
  >
    {text}
  </KitText>
);

export const SearchResultsCount = ({ count }: { count: number }) => (
  <ListHeading text={`${count} ${pluralize('RESULT', count).toUpperCase()}`} />
);

interface ResultsProps {
  meta: ModuleMeta;
  getData: (page?: number) => void;
}

function Results({ meta, getData }: ResultsProps) {
  // A search is about to start.
  const shownMeta = meta.status === ApiStatus.NotStarted ? { ...meta, status: ApiStatus.Loading } : meta;
  const hasFailed = meta.status === ApiStatus.Failure && meta.items.length === 0;
  return (
    <List
      cellComponent={IndividualGroupCell}
      getData={getData}
      isKeyboardAware
      meta={shownMeta}
      renderHeader={hasFailed ? null : <SearchResultsCount count={meta.paging.total} />}
      variant="elevated"
    />
  );
}

export function GroupFilterResults() {
  const meta = useModuleSelector(individualGroupModule.search.metaSelector());
  const search = usePerformIndividualGroupSearch();
  const dispatch = useModuleDispatch();
  const load = (page?: number) => {
    // What else the screen shows may have failed, too.
    void dispatch(getGroupsChurchMeta);
    void dispatch(initializeIndividualGroupHistory);
    search(page);
  };
  return (
    <>
      <GroupFilterBar />
      <Results getData={load} meta={meta} />
    </>
  );
}

export function GroupNameSearchResults({ name }: { name: string }) {
  const meta = useModuleSelector(individualGroupModule.searchByName.metaSelector());
  const search = usePerformIndividualGroupSearchByName();
  const dispatch = useModuleDispatch();
  useEffect(() => {
    dispatch(groupFiltersActions.setTextFilter({ filterName: GroupFilterName.SearchTerm, value: name }));
    search();
  }, [dispatch, search, name]);
  useOnClearSearchList(name, individualGroupModule.searchByName);
  // The list may hold what was searched for on an earlier visit.
  useEffect(() => {
    dispatch(individualGroupModule.searchByName.actions.setProperties(emptySearchList));
  }, [dispatch]);
  return name.length > 1 ? <Results getData={search} meta={meta} /> : <RecentlyViewedGroups />;
}

export function RecentlyViewedGroups() {
  const { ids, status } = useIndividualGroupHistory();
  const dispatch = useModuleDispatch();
  useEffect(() => void dispatch(initializeIndividualGroupHistory), [dispatch]);
  return (
    <List
      cellComponent={IndividualGroupCell}
      disableRefresh
      getData={useBoundAction(getIndividualGroupHistory)}
      isKeyboardAware
      items={ids}
      renderHeader={<ListHeading text="RECENTLY VIEWED" />}
      status={status}
      variant="elevated"
    />
  );
}
