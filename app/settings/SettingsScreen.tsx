// Settings screen: the churches on this device, with actions to add and switch churches.

import { getIsMultiTenant } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { startAppendingTenant } from '@/app/lifecycle/finder/findChurch';
import { disconnectTenant, switchTenant } from '@/app/lifecycle/switching/changeChurch';
import { navigationService } from '@/app/navigation/navigationService';
import { getActivatedTenantsSortedByName, getActiveTenantUuid } from '@/app/tenant/tenant';
import { ChurchesPage } from './ChurchesPage';

export function SettingsScreen() {
  const dispatch = useAppDispatch();
  const churches = useAppSelector(getActivatedTenantsSortedByName);
  const switchTo = (chosen: string) => {
    const church = churches.find(({ tenantId }) => tenantId === chosen);
    if (church) void dispatch(switchTenant(church));
  };
  const add = () => {
    dispatch(startAppendingTenant());
    navigationService.navigate('Onboarding');
  };
  return (
    <ChurchesPage
      churches={churches}
      shown={useAppSelector(getActiveTenantUuid)}
      color={useAppSelector(getAppPrimaryColor)}
      switchTo={switchTo}
      {...(useAppSelector(getIsMultiTenant) && { add, disconnect: () => dispatch(disconnectTenant()) })}
    />
  );
}
