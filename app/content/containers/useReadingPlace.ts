import { useContext, useEffect, useState } from 'react';
import { useAppStore } from '@/app/core/store/hooks';
import { GetTreeKeyContext } from '@/app/navigation/treeKey';
import { dropReadingPlace, getFormerPlace, noteReadingPlace } from './readingPlaces';

/** The row at which a container's list starts, and a callback that records how far it has been scrolled. */
export function useReadingPlace(container: string) {
  const { getState } = useAppStore();
  const getTreeKey = useContext(GetTreeKeyContext);
  const [former] = useState(() => getFormerPlace(getState(), getTreeKey(getState()), container));
  useEffect(() => {
    if (former) noteReadingPlace(getState(), getTreeKey(getState()), container, former);
    return () => dropReadingPlace(getState(), getTreeKey(getState()), container);
  }, [getState, getTreeKey, container, former]);
  return {
    former,
    note(rows: readonly { uuid: string }[], first: number) {
      const row = rows[first]?.uuid;
      if (row) noteReadingPlace(getState(), getTreeKey(getState()), container, { row, length: rows.length });
    },
  };
}
