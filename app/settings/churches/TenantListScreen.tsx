/*
 * Connects the church list to the store: selectors supply the churches, the current church's id
 * and the tick's color, and the callbacks dispatch the thunks. `switchTo` isn't awaited, while
 * `remove` is, because the list restores a row's height after it.
 */
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { removeTenantFromActivatedTenants, switchTenant } from '@/app/lifecycle/switching/changeChurch';
import { getActivatedTenantsSortedByName, getActiveTenant } from '@/app/tenant/tenant';
import { ChurchList } from './ChurchList';

/** "My church list": the churches that the user has connected to on this phone. */
export function TenantListScreen() {
  const dispatch = useAppDispatch();
  return (
    <ChurchList
      churches={useAppSelector(getActivatedTenantsSortedByName)}
      currentId={useAppSelector(getActiveTenant)?.tenantId}
      color={useAppSelector(getAppPrimaryColor)}
      switchTo={church => void dispatch(switchTenant(church))}
      remove={async church => void (await dispatch(removeTenantFromActivatedTenants(church)))}
    />
  );
}
