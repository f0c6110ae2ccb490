// Where a leader ticks who came, and counts the visitors.
import { useEffect, useMemo } from 'react';
import { ApiStatus } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { GroupRoute } from '@/hmt/groups/routes';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { QuantityStepper } from '@/hmt/kit/controls/QuantityStepper';
import { SwitchCell } from '@/hmt/kit/controls/SwitchCell';
import { FailureView } from '@/hmt/kit/gate/FailureView';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { List } from '@/hmt/kit/lists/List';
import { useNavigationBack, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { fixedButtonScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import { SearchScreen } from '@/hmt/kit/search/SearchScreen';
import { useNameSearch } from '@/hmt/kit/search/useNameSearch';
import { usePendingWrapper } from '@/lib/hooks/usePendingWrapper';
import { pluralize } from '@/lib/pluralize';
import { AttendanceCandidateCell } from './AttendanceCandidateCell';
import { attendanceIndividualModule, PEOPLE_PER_PAGE } from './attendanceIndividualModule';
import { attendanceActions, attendanceSelectors } from './attendanceSlice';
import { fetchAllCandidates, splitSummaryId, toggleSelectAllCandidates } from './attendanceThunks';

const { getAttendanceCandidates, searchAttendanceCandidates } = attendanceIndividualModule;

interface OfOccurrence {
  /** The id of the occurrence's summary. */
  id: string;
}

export function ManageAttendanceIndividualsScreen() {
  const id = useNavigationParam('attendanceEventId', '');
  return (
    <SearchScreen
      renderResults={term => <AttendanceCandidateSearchResults id={id} term={term} />}
      searchFocusedLabel="Close"
      title="Attendance"
    >
      <AttendanceCandidatesList id={id} />
    </SearchScreen>
  );
}

export function AttendanceCandidatesList({ id }: OfOccurrence) {
  const dispatch = useModuleDispatch();
  const meta = useModuleSelector(getAttendanceCandidates.metaSelector(splitSummaryId(id)));
  const [loadAll, isPending] = usePendingWrapper(() => dispatch(fetchAllCandidates, id));
  useEffect(() => void loadAll(), [loadAll]);

  // The pages arrive in any order, so until all are there, only the first one stays where it is.
  const shownMeta = useMemo(
    () =>
      isPending && meta.items.length > 0
        ? { ...meta, items: meta.items.slice(0, PEOPLE_PER_PAGE), status: ApiStatus.LoadingNext }
        : meta,
    [isPending, meta],
  );
  return (
    <>
      <List
        cellComponent={AttendanceCandidateCell}
        isKeyboardAware
        meta={shownMeta}
        renderError={() => <FailureView onRetry={() => void loadAll()} />}
        renderHeader={<SelectionHeader id={id} isPending={isPending} />}
        style={fixedButtonScrollStyle}
      />
      <DoneButton />
    </>
  );
}

function SelectionHeader({ id, isPending }: OfOccurrence & { isPending: boolean }) {
  const { eventId, occurrence } = splitSummaryId(id);
  const { items, paging } = useModuleSelector(getAttendanceCandidates.metaSelector({ eventId, occurrence }));
  const areAllSelected = useModuleSelector(attendanceSelectors.areAllSelected(eventId, occurrence));
  const dispatch = useModuleDispatch();
  const [toggleAll, isToggling] = useSubmit(() => dispatch(toggleSelectAllCandidates, id));
  return (
    <Box marginBottom>
      <AttendanceVisitorsStepper />
      <SelectedCount />
      <SwitchCell
        backgroundColor={Color.cardBackground}
        disabled={isPending}
        on={areAllSelected}
        onChange={() => void toggleAll()}
        // With everybody loaded the switch turns at once.
        pending={isPending || (isToggling && items.length < paging.total)}
        switchLabel={`Select All (${paging.total})`}
        testID="attendanceSelectAll"
        text="Group Members"
      />
    </Box>
  );
}

function SelectedCount() {
  const count = useModuleSelector(attendanceSelectors.selectedCount);
  const open = useRoute(GroupRoute.ManageAttendanceSelectedIndividuals);
  return (
    <Touchable alignItems="center" disabled={count === 0} onPress={open} paddingVertical>
      <KitText color={count > 0 ? Color.primary : Color.secondaryText} type="text2">
        {String(count)}
      </KitText>
      <KitText type="text10">{`${pluralize('Member', count)} Selected`}</KitText>
    </Touchable>
  );
}

export function AttendanceVisitorsStepper() {
  const visitors = useModuleSelector(attendanceSelectors.getValue('visitors'));
  const merge = useBoundAction(attendanceActions.mergeValues);
  return (
    <QuantityStepper
      label="Number Of Visitors"
      onValueChange={value => void merge({ visitors: value })}
      text="Visitor"
      value={visitors}
    />
  );
}

function DoneButton() {
  const selected = useModuleSelector(attendanceSelectors.selectedCount);
  const visitors = useModuleSelector(attendanceSelectors.getValue('visitors'));
  return <FixedActionButton disabled={selected + visitors === 0} onPress={useNavigationBack()} text="done" />;
}

export function AttendanceCandidateSearchResults({ id, term }: OfOccurrence & { term: string }) {
  const { meta, getData } = useNameSearch(searchAttendanceCandidates, splitSummaryId(id), term);
  const isSearching = term.length > 1;
  return (
    <List
      cellComponent={AttendanceCandidateCell}
      getData={getData}
      hideItems={!isSearching}
      isKeyboardAware
      meta={meta}
      renderEmpty={() => (
        <EmptyState icon="Search" inline title={isSearching ? 'No results' : 'Search anyone in your group'} />
      )}
    />
  );
}
