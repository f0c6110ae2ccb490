import { useEffect } from 'react';
import { links } from '@/platform/links';

/** Stays true for the whole run of the app, however often its screens are built anew. */
let isTaken = false;

/** Passes on the URL that launched the app, once the navigation is ready. */
export function useInitialUrl(handle: (url: string) => void, isReady: boolean): void {
  useEffect(() => {
    if (isTaken || !isReady) return;
    let isWanted = true;
    links.launchLink().then(
      url => {
        if (isTaken || !isWanted) return;
        isTaken = true;
        if (url) handle(url);
      },
      error => console.warn('The link that started the app is unknown', error),
    );
    return () => {
      isWanted = false;
    };
  }, [handle, isReady]);
}
