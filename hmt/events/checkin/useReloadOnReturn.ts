import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { getCurrentFamilyEvents } from './loadCheckin';

/** The other parent may have changed something, or the barcode was scanned. What the user has ticked stays. */
export function useReloadOnReturn(onLoad?: () => void): () => Promise<void> {
  const dispatch = useModuleDispatch();
  const reload = useStableCallback(async () => {
    if (await dispatch(getCurrentFamilyEvents)) onLoad?.();
  });
  useScreenFocus(
    useStableCallback(hasFocusedBefore => {
      if (hasFocusedBefore) void reload();
    }),
  );
  return reload;
}
