// The root route for an opened notification. It loads at start-up, so that a modal whose code fails to load still
// releases the open message, which holds back content updates.
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { lazyModal } from '@/app/core/lazy/lazyModal';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import type { Thunk } from '@/app/core/store/state';
import { getOpenMessageUuid, setOpenMessage } from '@/app/messages/inbox/messages';
import type { ScreenProps } from '@/app/navigation/routes';

export const LazyMessageModalStack = lazyModal(
  async () => (await import('./MessageModalStack')).MessageModalStack,
);

const releaseOpenMessage =
  (uuid: string): Thunk<void> =>
  (dispatch, getState) => {
    if (getOpenMessageUuid(getState()) === uuid) dispatch(setOpenMessage(null));
  };

/** Follows the open message only while focused: a push over a covered or closing modal opens a new one. */
function useShownUuid(): string {
  const open = useAppSelector(getOpenMessageUuid);
  const isFocused = useIsFocused();
  const [last, setLast] = useState({ open, shown: open ?? '' });
  if (last.open !== open) setLast({ open, shown: isFocused && open ? open : last.shown });
  return last.shown;
}

export function MessageModal({ navigation }: ScreenProps<'MessageModal'>) {
  const dispatch = useAppDispatch();
  const uuid = useShownUuid();
  useEffect(() => () => dispatch(releaseOpenMessage(uuid)), [dispatch, uuid]);
  return <LazyMessageModalStack uuid={uuid} navigation={navigation} />;
}
