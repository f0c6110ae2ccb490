import { useAppDispatch } from '@/app/core/store/hooks';
import { useThrottled } from '@/app/navigation/headers/useThrottled';
import { navigationService } from '@/app/navigation/navigationService';
import { startAppendingTenant } from './findChurch';

/** Opens the church finder over the current church. */
export function useAddChurch() {
  const dispatch = useAppDispatch();
  return useThrottled(() => {
    dispatch(startAppendingTenant());
    navigationService.navigate('Onboarding');
  });
}
