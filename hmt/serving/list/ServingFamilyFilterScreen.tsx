// Chooses the family members whose assignments are shown. Nothing changes until the choice is applied.
import { useMemo, useReducer } from 'react';
import { useCurrentUserFamily } from '@/hmt/core/records/currentUser';
import { getSelectedChecklistIds } from '@/hmt/core/store/checklist';
import { useModuleStore } from '@/hmt/core/store/context';
import { Checkbox } from '@/hmt/kit/cells/Checkbox';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { List } from '@/hmt/kit/lists/List';
import { useLeaveWhenDone } from '@/hmt/kit/navigation/hooks';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { fixedButtonScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import {
  type FamilyFilterState,
  familyFilterActions,
  familyFilterReducer,
  familyFilterSelectors,
} from '@/hmt/serving/model/familyFilter';

interface CellProps {
  filter: FamilyFilterState;
  toggle: (id: number) => void;
}

const none: number[] = [];

export function ServingFamilyFilterScreen() {
  const store = useModuleStore();
  const leave = useLeaveWhenDone();
  const members = useCurrentUserFamily()?.members ?? none;
  const [filter, dispatch] = useReducer(
    familyFilterReducer,
    store.getState(),
    familyFilterSelectors.getFamilyFilter,
  );
  const cellProps = useMemo<CellProps>(
    () => ({ filter, toggle: id => dispatch(familyFilterActions.toggleId(id)) }),
    [filter],
  );
  return (
    <>
      <ScreenHeader title="Filter By Family" />
      <List
        cellComponent={FamilyFilterMemberCell}
        cellProps={cellProps}
        contentContainerStyle={fixedButtonScrollStyle}
        items={members}
        renderHeader={renderHeader}
      />
      <FixedActionButton
        disabled={getSelectedChecklistIds(filter).length === 0}
        onPress={() => {
          store.dispatch(familyFilterActions.reset(filter));
          leave();
        }}
        text="apply"
      />
    </>
  );
}

const renderHeader = () => (
  <KitText padding type="alt2">
    view and manage your family's serving
  </KitText>
);

function FamilyFilterMemberCell({ id, filter, toggle }: CellProps & { id: number }) {
  const isSelected = filter[id] ?? false;
  return (
    <IndividualCell
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      id={id}
      onPress={() => toggle(id)}
      rightContent={<Checkbox selected={isSelected} />}
    />
  );
}
