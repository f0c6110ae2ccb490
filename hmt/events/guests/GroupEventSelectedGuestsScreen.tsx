import { useModuleSelector } from '@/hmt/core/store/context';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { List } from '@/hmt/kit/lists/List';
import { eventGuestSelectors } from './eventGuestsSlice';
import { SelectGuestCell } from './SelectGuestCell';

/** A press takes a person out of the choice, and so out of the list. */
export const GroupEventSelectedGuestsScreen = () => (
  <>
    <ScreenHeader title="Selected Guests" />
    <List
      cellComponent={SelectGuestCell}
      items={useModuleSelector(eventGuestSelectors.selectedIndividualIds)}
    />
  </>
);
