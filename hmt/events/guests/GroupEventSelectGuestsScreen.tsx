// Where the people are chosen who are invited to an event.
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { Color } from '@/hmt/core/host/colors';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import { eventModule } from '@/hmt/events/model/eventModule';
import { GroupRoute } from '@/hmt/groups/routes';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { SwitchCell } from '@/hmt/kit/controls/SwitchCell';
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
import { pluralize } from '@/lib/pluralize';
import { eventGuestSelectors, eventGuestsActions } from './eventGuestsSlice';
import { SelectGuestCell } from './SelectGuestCell';

interface OfEvent {
  eventId: number;
  groupId: number;
}

export function GroupEventSelectGuestsScreen() {
  const eventId = useNavigationParam('eventId', 0);
  const groupId = useModuleSelector(eventModule.entitySelector(eventId))?.group.id ?? 0;
  return (
    <>
      <SearchScreen
        renderResults={name => <SelectGuestsSearchResults eventId={eventId} groupId={groupId} name={name} />}
        title="Add Guests"
      >
        <SelectGuestsList eventId={eventId} groupId={groupId} />
      </SearchScreen>
      <FixedActionButton onPress={useNavigationBack()} text="done" />
    </>
  );
}

export function SelectGuestsList(event: OfEvent) {
  const [meta, load] = useModuleExecute(individualModule.groupEventIndividuals, event);
  return (
    <List
      cellComponent={SelectGuestCell}
      getData={load}
      meta={meta}
      renderEmpty={() => (
        <EmptyState icon="PeopleFilled2" inline title="Everybody in the group is invited already" />
      )}
      renderHeader={<SelectionHeader total={meta.paging.total} />}
      style={fixedButtonScrollStyle}
    />
  );
}

function SelectionHeader({ total }: { total: number }) {
  const count = useModuleSelector(eventGuestSelectors.selectedCount);
  const isAllSelected = useModuleSelector(eventGuestSelectors.allSelected);
  const toggleAll = useBoundAction(eventGuestsActions.toggleSelectAll);
  const openSelected = useRoute(GroupRoute.GroupEventSelectedGuests);
  return (
    <Box marginBottom>
      <KitText accessibilityRole="header" paddingHorizontal type="alt2">
        Group Members
      </KitText>
      <Touchable
        alignItems="center"
        disabled={isAllSelected}
        onPress={count > 0 ? openSelected : undefined}
        paddingVertical
      >
        <KitText color={Color.primary} type="text2">
          {String(count)}
        </KitText>
        <KitText type="text10">{`${pluralize('Guest', count)} Selected`}</KitText>
      </Touchable>
      <SwitchCell
        backgroundColor={Color.cardBackground}
        on={isAllSelected}
        onChange={() => void toggleAll()}
        testID="eventGuestsSelectAll"
        text={`Select All (${total})`}
      />
    </Box>
  );
}

export function SelectGuestsSearchResults({ name, ...event }: OfEvent & { name: string }) {
  const { meta, getData } = useNameSearch(individualModule.groupEventIndividualsNameSearch, event, name);
  return (
    <List
      cellComponent={SelectGuestCell}
      getData={getData}
      hideItems={name.length <= 1}
      isKeyboardAware
      meta={meta}
      renderEmpty={() => (name.length > 1 ? <EmptyState icon="Search" title="No results" /> : null)}
      style={fixedButtonScrollStyle}
    />
  );
}
