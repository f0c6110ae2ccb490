import { getAppPrimaryColor } from '../../design/theme/themeSlice';
import type { ScreenNavigation } from '../../navigation/containerProps';
import { useFocusedBackHandler } from '../../navigation/useFocusedBackHandler';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';
import { fetchStandaloneTenantWithTimeout } from '../lifecycle/singleChurch';
import {
  getTenantFetchingTimedOut,
  getTenantIsFetching,
  getTenantLoadedFromDB,
  getTenantLogoUrl,
} from '../tenant';
import { OfflineMenu } from './OfflineMenu';

export function OfflineMenuContainer({ navigation }: { navigation: ScreenNavigation }) {
  const dispatch = useAppDispatch();
  const hasTimedOut = useAppSelector(getTenantFetchingTimedOut);
  const isFetching = useAppSelector(getTenantIsFetching);
  const isFromContent = useAppSelector(getTenantLoadedFromDB);
  // Nothing lies behind "Connecting...".
  useFocusedBackHandler(() => !hasTimedOut);
  return (
    <OfflineMenu
      color={useAppSelector(getAppPrimaryColor)}
      logoUrl={useAppSelector(getTenantLogoUrl)}
      tenantFetchingTimedOut={hasTimedOut || (!isFetching && isFromContent)}
      retryTenantFetch={() => void dispatch(fetchStandaloneTenantWithTimeout())}
      navigation={navigation}
    />
  );
}
