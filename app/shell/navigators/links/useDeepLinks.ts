import { useEffect } from 'react';
import { useAppSelector } from '@/app/core/store/hooks';
import { getActiveRoute } from '@/app/navigation/navigation';
import { host } from '@/platform/host';
import { handleDeepLinkUrl } from './handleDeepLinkUrl';
import { useInitialUrl } from './useInitialUrl';

/** Follows the links that reach the app, for as long as it shows screens. */
export function useDeepLinks(): void {
  useEffect(() => host.on('url', ({ url }) => handleDeepLinkUrl(url)), []);
  const hasScreens = useAppSelector(getActiveRoute) !== '';
  useInitialUrl(handleDeepLinkUrl, hasScreens);
}
