// What the lists of gifts and statements do alike: page, refresh, and tell that the device is offline.
import { NetworkStatus } from '@apollo/client';
import { useEffect, useRef, useState } from 'react';
import { getNetworkStatus } from '@/app/core/store/global';
import { useAppSelector } from '@/app/core/store/hooks';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { useTimeout } from '@/lib/hooks/useTimeout';

interface Options {
  query: { networkStatus: NetworkStatus; error?: unknown; refetch(): Promise<unknown> };
  /** Undefined without a next page. */
  fetchNextPage?: () => Promise<unknown>;
}

const bannerShownFor = 5000;

export function usePaging({ query, fetchNextPage }: Options) {
  const { networkStatus, error, refetch } = query;
  const isOnline = !!useAppSelector(getNetworkStatus);
  const [isOfflineOnMount] = useState(!isOnline);
  const [displayOfflineBanner, setDisplayOfflineBanner] = useState(false);
  // It stays until the screen is closed.
  const [hasFailed, setHasFailed] = useState(false);
  if (error && !hasFailed) setHasFailed(true);

  useEffect(() => setDisplayOfflineBanner(!isOnline), [isOnline]);
  useTimeout(() => setDisplayOfflineBanner(false), bannerShownFor, displayOfflineBanner);

  const isAwaiting = useRef(false);
  /** Returns whether the request was sent. */
  function send(request: () => Promise<unknown>): boolean {
    if (!isOnline) setDisplayOfflineBanner(true);
    if (!isOnline || isAwaiting.current || networkStatus < NetworkStatus.ready) return false;
    isAwaiting.current = true;
    request()
      .catch(() => setHasFailed(true))
      .finally(() => {
        isAwaiting.current = false;
      });
    return true;
  }

  // The list reports its end only once, and shows a spinner there.
  const hasMissedEnd = useRef(false);
  // Stable functions keep the list from rendering again when a request only starts or ends.
  const getMore = useStableCallback(() => {
    hasMissedEnd.current = !isOnline;
    if (fetchNextPage) send(fetchNextPage);
  });
  const refresh = useStableCallback(() => send(refetch));
  const resume = useStableCallback(() => hasMissedEnd.current && getMore());
  useEffect(() => {
    if (isOnline) resume();
  }, [isOnline, resume]);

  const isInitialLoad =
    networkStatus === NetworkStatus.loading || networkStatus === NetworkStatus.setVariables;
  return {
    isOnline,
    isOfflineOnMount,
    displayOfflineBanner,
    error: hasFailed,
    isInitialLoad,
    isRefreshing: isInitialLoad || networkStatus === NetworkStatus.refetch,
    isFetchingMore: isOnline && networkStatus === NetworkStatus.fetchMore,
    getMore,
    refresh,
  };
}
