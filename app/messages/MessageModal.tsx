// The place of a message that the user has opened. New content waits until it is closed.
import { useMount } from '@/app/design/lists/useMount';
import { MissingPart } from '@/app/navigation/MissingPart';
import { useAppDispatch } from '@/app/shell/hooks';
import { setOpenMessage } from './messages';

export function MessageModal() {
  const dispatch = useAppDispatch();
  useMount(() => () => void dispatch(setOpenMessage(null)));
  return <MissingPart name="Message" />;
}
