import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { fetchStandaloneTenantWithTimeout } from '@/app/lifecycle/start/singleChurch';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { useFocusedBackHandler } from '@/app/navigation/useFocusedBackHandler';
import {
  getTenantFetchingTimedOut,
  getTenantIsFetchingOrTimedOut,
  getTenantLoadedFromDB,
  getTenantLogoUrl,
} from '@/app/tenant/tenant';
import { OfflineMenu } from './OfflineMenu';

export function OfflineMenuContainer({ navigation }: { navigation: ScreenNavigation }) {
  const dispatch = useAppDispatch();
  const hasTimedOut = useAppSelector(getTenantFetchingTimedOut);
  const isLoading = useAppSelector(getTenantIsFetchingOrTimedOut);
  const isFromContent = useAppSelector(getTenantLoadedFromDB);
  // Nothing lies behind "Connecting...".
  useFocusedBackHandler(() => !hasTimedOut);
  return (
    <OfflineMenu
      logoUrl={useAppSelector(getTenantLogoUrl)}
      // Only once the tabs have been read: they remount the steps, which would take back a press made before.
      tenantFetchingTimedOut={!isLoading && isFromContent}
      retryTenantFetch={() => void dispatch(fetchStandaloneTenantWithTimeout())}
      navigation={navigation}
    />
  );
}
