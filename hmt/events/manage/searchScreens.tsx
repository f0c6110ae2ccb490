// The screens on which an event gets its group and its organizer.
import { type ComponentType, useMemo, useState } from 'react';
import { GroupAdminSearchAction } from '@/hmt/core/apiTypes/groups';
import type { Group, Individual } from '@/hmt/core/apiTypes/records';
import { useListApiRequest } from '@/hmt/core/entities/useApiRequest';
import { Color } from '@/hmt/core/host/colors';
import { groupModule } from '@/hmt/core/records/groupModule';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { useEventField } from '@/hmt/events/form/eventFields';
import { useManageEventFormStatus } from '@/hmt/events/form/formStatus';
import type { CellProps } from '@/hmt/kit/cells/Cell';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { List } from '@/hmt/kit/lists/List';
import type { ListCellProps } from '@/hmt/kit/lists/ListRow';
import { useNavigation } from '@/hmt/kit/navigation/hooks';
import { BasicIndividualCell } from '@/hmt/kit/people/IndividualCell';
import { HeaderSearchBar } from '@/hmt/kit/search/SearchBar';
import { onFormValueChange } from '@/lib/forms/hooks';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { BasicGroupCell } from './GroupCell';

interface Found {
  id: number;
}

interface ChoiceProps<Entry> {
  selectedId: number;
  onPick(entry: Entry): void;
}

interface Props<Entry extends Found> {
  title: string;
  placeholder: string;
  url: string;
  action?: GroupAdminSearchAction;
  field: 'groupId' | 'ownerId';
  cellComponent: ComponentType<ListCellProps<Entry> & ChoiceProps<Entry>>;
  /** Puts it in the store, where the form's row finds it. */
  store(entry: Entry): void;
}

const none: readonly never[] = [];

function SearchAndPick<Entry extends Found>({
  title,
  placeholder,
  url,
  action,
  field: name,
  cellComponent,
  store,
}: Props<Entry>) {
  const field = useEventField(name);
  const navigation = useNavigation();
  const [term, setTerm] = useState('');
  const config = useMemo(() => ({ url, params: { action, name: term, perPage: 100 } }), [url, action, term]);
  const [{ items }, status] = useListApiRequest<Entry>(config, { shouldDebounce: true });
  const pick = useStableCallback((entry: Entry) => {
    store(entry);
    void onFormValueChange(field, entry.id);
    if (navigation.isFocused()) navigation.goBack();
  });
  const cellProps = useMemo(() => ({ selectedId: field.value, onPick: pick }), [field.value, pick]);
  return (
    <>
      <ScreenHeader title={title}>
        <HeaderSearchBar hideCancel onChangeText={setTerm} placeholder={placeholder} value={term} />
      </ScreenHeader>
      <List
        cellComponent={cellComponent}
        cellProps={cellProps}
        isKeyboardAware
        items={items.length > 0 ? items : none}
        status={status}
        variant="elevated"
      />
    </>
  );
}

const getChoiceProps = (isSelected: boolean): CellProps => ({
  'aria-selected': isSelected,
  rightIcon: isSelected ? 'Check' : undefined,
  rightIconColor: Color.primary,
});

const GroupChoice = ({ id: group, selectedId, onPick }: ListCellProps<Group> & ChoiceProps<Group>) => (
  <BasicGroupCell {...getChoiceProps(group.id === selectedId)} group={group} onPress={() => onPick(group)} />
);

export function ManageEventGroupSearchScreen() {
  const [{ isEdit }] = useManageEventFormStatus();
  const dispatch = useModuleDispatch();
  return (
    <SearchAndPick<Group>
      action={isEdit ? GroupAdminSearchAction.EditEvent : GroupAdminSearchAction.CreateEvent}
      cellComponent={GroupChoice}
      field="groupId"
      placeholder="Search group name..."
      store={group => dispatch(groupModule.mergeEntities, group)}
      title="Choose A Group"
      url="groups/admin"
    />
  );
}

type PersonChoiceProps = ListCellProps<Individual> & ChoiceProps<Individual>;

const PersonChoice = ({ id: individual, selectedId, onPick }: PersonChoiceProps) => (
  <BasicIndividualCell
    {...(getChoiceProps(individual.id === selectedId) as object)}
    individual={individual}
    onPress={onPick}
  />
);

export function ManageEventOrganizerSearchScreen() {
  const { value: groupId } = useEventField('groupId');
  const dispatch = useModuleDispatch();
  return (
    <SearchAndPick<Individual>
      cellComponent={PersonChoice}
      field="ownerId"
      placeholder="Search by name..."
      store={individual => dispatch(individualModule.mergeEntities, individual)}
      title="Assign Organizer"
      url={`groups/${groupId}/event_owner_candidates`}
    />
  );
}
