import { useEffect } from 'react';
import { useAppSelector } from '@/app/core/store/hooks';
import { getActiveRoute } from '@/app/navigation/navigation';
import { host } from '@/platform/host';
import { handleDeepLinkUrl } from './handleDeepLinkUrl';
import { useInitialUrl } from './useInitialUrl';

/** Handles incoming deep links while the navigation is mounted. */
export function useDeepLinks(): void {
  useEffect(() => host.on('url', ({ url }) => handleDeepLinkUrl(url)), []);
  const hasScreens = useAppSelector(getActiveRoute) !== '';
  useInitialUrl(handleDeepLinkUrl, hasScreens);
}
