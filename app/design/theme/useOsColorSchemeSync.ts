import { useLayoutEffect } from 'react';
import { getIsDarkModeEnabled } from '@/app/design/church/settingsSlice';
import { supportedFeatures } from '@/app/shell/capabilities';
import { useAppDispatch, useAppSelector } from '@/app/shell/hooks';
import { setOsColorScheme } from '@/app/shell/themeActions';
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
