import { useModuleDispatch } from '@/hmt/core/store/context';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useNavigation } from '@/hmt/kit/navigation/hooks';
import { createPrecheck, TOAST_OFFSET } from './createPrecheck';

/** Sends what is selected, from the current screen, and goes on to the next one. */
export function useCreatePrecheck(isEdit = false) {
  const dispatch = useModuleDispatch();
  const navigation = useNavigation();
  return useSubmit(() => dispatch(createPrecheck, navigation, isEdit), { bottomOffset: TOAST_OFFSET });
}
