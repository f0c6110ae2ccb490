// Settings screen: the churches on this device, with actions to add and switch churches, and to sign out.

import { getIsMultiTenant } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { startAppendingTenant } from '@/app/lifecycle/finder/findChurch';
import { disconnectTenant, switchTenant } from '@/app/lifecycle/switching/changeChurch';
import { navigationService } from '@/app/navigation/navigationService';
import { getSignOutLoading } from '@/app/services/identity/auth';
import { signOut } from '@/app/services/identity/authActions';
import { getActivatedTenantsSortedByName, getActiveTenantUuid } from '@/app/tenant/tenant';
import { ChurchesPage } from './ChurchesPage';

/**
 * Connects the store to `ChurchesPage`. The selectors among the props are hooks and have to run on
 * every render in the same order, so conditions are applied to their results: `isSignedIn` is read
 * first, and then decides whether `signOut` is passed.
 */
export function SettingsScreen() {
  const dispatch = useAppDispatch();
  const churches = useAppSelector(getActivatedTenantsSortedByName);
  // The picker hands back an id, but the switch takes the whole church. An id that is not in the
  // list does nothing.
  const switchTo = (chosen: string) => {
    const church = churches.find(({ tenantId }) => tenantId === chosen);
    if (church) void dispatch(switchTenant(church));
  };
  // Dispatched before navigating, so that the store has changed by the time "Onboarding" opens.
  const add = () => {
    dispatch(startAppendingTenant());
    navigationService.navigate('Onboarding');
  };
  // For an app with a single church the last spread is of `false`, which adds no props, so both
  // buttons are missing.
  return (
    <ChurchesPage
      churches={churches}
      shown={useAppSelector(getActiveTenantUuid)}
      color={useAppSelector(getAppPrimaryColor)}
      switchTo={switchTo}
      signOut={useAppSelector(isSignedIn) ? () => dispatch(signOut()) : undefined}
      isSigningOut={useAppSelector(getSignOutLoading)}
      {...(useAppSelector(getIsMultiTenant) && { add, disconnect: () => dispatch(disconnectTenant()) })}
    />
  );
}
