import { useModuleDispatch } from '@/hmt/core/store/context';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useNavigation } from '@/hmt/kit/navigation/hooks';
import { createPrecheck } from './createPrecheck';
import { TOAST_OFFSET } from './loadCheckin';

/** Sends what is selected, from the current screen, and goes on to the next one. */
export function useCreatePrecheck(isEdit = false) {
  const dispatch = useModuleDispatch();
  const navigation = useNavigation();
  return useSubmit(() => dispatch(createPrecheck, navigation, isEdit), { bottomOffset: TOAST_OFFSET });
}
