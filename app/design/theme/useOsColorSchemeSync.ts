import { useLayoutEffect } from 'react';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { setOsColorScheme } from '@/app/core/store/themeActions';
import { getIsDarkModeEnabled } from '@/app/design/church/settingsSlice';
import { useColorScheme } from '@/platform/appearance';

/** Tells the store whether the phone is dark, as long as phone and church allow the app to be. */
export function useOsColorSchemeSync(): void {
  const dispatch = useAppDispatch();
  const scheme = useColorScheme();
  const isAllowed = useAppSelector(getIsDarkModeEnabled) && supportedFeatures.DARK_MODE();
  // Before anything is painted: nobody shall see a flash of the other theme.
  useLayoutEffect(() => {
    if (isAllowed) dispatch(setOsColorScheme(scheme));
  }, [dispatch, isAllowed, scheme]);
}
