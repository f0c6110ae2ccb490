import { useEffect, useState } from 'react';
import { useAppStore } from '@/app/core/store/hooks';
import { dropReadingPlace, getFormerPlace, noteReadingPlace } from './readingPlaces';

/** Where the list of a container starts, and what notes how far it is read. */
export function useReadingPlace(container: string) {
  const store = useAppStore();
  const [former] = useState(() => getFormerPlace(store.getState(), container));
  useEffect(() => {
    if (former) noteReadingPlace(store.getState(), container, former);
    return () => dropReadingPlace(store.getState(), container);
  }, [store, container, former]);
  return {
    former,
    note(rows: readonly { uuid: string }[], first: number) {
      const row = rows[first]?.uuid;
      if (row) noteReadingPlace(store.getState(), container, { row, length: rows.length });
    },
  };
}
