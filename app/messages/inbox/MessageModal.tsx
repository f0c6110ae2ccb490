// Interim modal for an opened message. A content update waits until it is closed.

import { useAppDispatch } from '@/app/core/store/hooks';
import { Placeholder } from '@/app/navigation/PlaceholderScreen';
import { useMount } from '@/lib/hooks/useMount';
import { setOpenMessage } from './messages';

export function MessageModal() {
  const dispatch = useAppDispatch();
  useMount(() => () => void dispatch(setOpenMessage(null)));
  return <Placeholder name="Message" />;
}
