import { useLayoutEffect } from 'react';
import { useColorScheme } from '../../../platform/appearance';
import { supportedFeatures } from '../../shell/capabilities';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';
import { setOsColorScheme } from '../../shell/themeActions';
import { getIsDarkModeEnabled } from '../church/settingsSlice';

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
