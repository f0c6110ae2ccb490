import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getActiveRoute } from '@/app/navigation/navigation';
import { host } from '@/platform/host';
import { links } from '@/platform/links';
import { handleDeepLinkUrl } from './handleDeepLinkUrl';

/** Stays true for the whole run of the app, however often its screens are built anew. */
let isLaunchLinkTaken = false;

/** Handles the link that launched the app as soon as there are screens, and those that come while it runs. */
export function useDeepLinks(): void {
  const dispatch = useAppDispatch();
  useEffect(() => host.on('url', ({ url }) => dispatch(handleDeepLinkUrl(url))), [dispatch]);

  const hasScreens = useAppSelector(getActiveRoute) !== '';
  useEffect(() => {
    if (isLaunchLinkTaken || !hasScreens) return;
    let isWanted = true;
    links.launchLink().then(
      url => {
        if (isLaunchLinkTaken || !isWanted) return;
        isLaunchLinkTaken = true;
        if (url) dispatch(handleDeepLinkUrl(url));
      },
      error => console.warn('The link that started the app is unknown', error),
    );
    return () => {
      isWanted = false;
    };
  }, [hasScreens, dispatch]);
}
