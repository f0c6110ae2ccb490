import { useEffect } from 'react';
import { host } from '../../../platform/host';
import { useAppSelector } from '../../shell/hooks';
import { getActiveRoute } from '../navigation';
import { handleDeepLinkUrl } from './handleDeepLinkUrl';
import { useInitialUrl } from './useInitialUrl';

/** Follows the links that reach the app, for as long as it shows screens. */
export function useDeepLinks(): void {
  useEffect(() => host.on('url', ({ url }) => handleDeepLinkUrl(url)), []);
  const hasScreens = useAppSelector(getActiveRoute) !== '';
  useInitialUrl(handleDeepLinkUrl, hasScreens);
}
