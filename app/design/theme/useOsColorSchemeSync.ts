import { useLayoutEffect } from 'react';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { setOsColorScheme } from '@/app/core/store/themeActions';
import { getIsDarkModeEnabled } from '@/app/design/church/settingsSlice';
import { useColorScheme } from '@/platform/appearance';

/** Syncs the OS color scheme to the store, as long as the device and the church allow dark mode. */
export function useOsColorSchemeSync(): void {
  const dispatch = useAppDispatch();
  const scheme = useColorScheme();
  const isAllowed = useAppSelector(getIsDarkModeEnabled) && supportedFeatures.DARK_MODE();
  // Before anything is painted: nobody shall see a flash of the other theme.
  useLayoutEffect(() => {
    if (isAllowed) dispatch(setOsColorScheme(scheme));
  }, [dispatch, isAllowed, scheme]);
}
