import type { Individual } from '@/hmt/core/apiTypes/records';
import type { EntityId } from '@/hmt/core/entities/status';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import { Checkbox } from '@/hmt/kit/cells/Checkbox';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { eventGuestSelectors, eventGuestsActions } from './eventGuestsSlice';

const getSupertext = ({ email }: Individual) => (email ? '' : 'Missing Email Address');

/** A person who can be invited. */
export function SelectGuestCell({ id }: { id: EntityId }) {
  const individualId = Number(id);
  const isAllSelected = useModuleSelector(eventGuestSelectors.allSelected);
  const isChosen = useModuleSelector(eventGuestSelectors.individualIdIsSelected(individualId));
  const toggle = useBoundAction(eventGuestsActions.toggleIndividualId);
  const isSelected = isAllSelected || isChosen;
  return (
    <IndividualCell
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      disabled={isAllSelected}
      getSupertext={getSupertext}
      id={individualId}
      onPress={() => void toggle(individualId)}
      rightContent={<Checkbox selected={isSelected} />}
    />
  );
}
