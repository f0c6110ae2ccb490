// Interim modal for an opened message. A content update waits until it is closed.

import { useAppDispatch } from '@/app/core/store/hooks';
import { LazyPlaceholder } from '@/app/navigation/placeholders';
import type { ScreenProps } from '@/app/navigation/routes';
import { useMount } from '@/lib/hooks/useMount';
import { setOpenMessage } from './messages';

export function MessageModal(props: ScreenProps<'MessageModal'>) {
  const dispatch = useAppDispatch();
  useMount(() => () => void dispatch(setOpenMessage(null)));
  return <LazyPlaceholder {...props} />;
}
