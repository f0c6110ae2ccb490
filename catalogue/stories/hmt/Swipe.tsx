/*
 * Shows a list of people whose rows can be swiped for actions on either side. Accepting and
 * editing are only logged, while removing goes through a pending phase first.
 */
import { useState } from 'react';
import { action } from '@/catalogue/engine/action';
import { ModuleHeader } from '@/hmt/kit/header/ModuleHeader';
import { List } from '@/hmt/kit/lists/List';
import { SwipeableRow } from '@/hmt/kit/swipe/SwipeableRow';
import { delay } from '@/lib/async/delay';
import { moduleStories } from './moduleStories';
import { PersonCell, peopleIds, peopleInStore } from './people';

function Row({ id }: { id: number }) {
  const [isPending, setIsPending] = useState(false);
  // Keeps the button pending for a second before it logs the id. The row stays in the list, since
  // the ids are fixed. The pending flag belongs to the row, so other rows are not affected.
  const remove = async () => {
    setIsPending(true);
    await delay(1000);
    setIsPending(false);
    action('Remove')(id);
  };
  return (
    <SwipeableRow
      leftActions={[{ text: 'Accept', type: 'green', onPress: action('Accept') }]}
      rightActions={[
        { text: 'Edit', type: 'greyDark', onPress: action('Edit') },
        { text: 'Remove', type: 'red', isPending, onPress: remove, width: 88 },
      ]}
    >
      <PersonCell id={id} />
    </SwipeableRow>
  );
}

const InList = () => (
  <>
    <ModuleHeader />
    <List cellComponent={Row} items={peopleIds} />
  </>
);

export const swipeStories = moduleStories(
  'Church management|Swipeable row',
  { 'In a list': InList },
  { state: peopleInStore },
);
