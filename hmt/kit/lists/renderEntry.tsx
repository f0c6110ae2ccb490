// The list's rows are recycled: a row that has left the view is shown again with another entry.
import { Fragment, type ReactElement, type ReactNode, useState } from 'react';
import { RowUseContext } from '@/hmt/kit/press/rowUse';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

/** By default each entry gets a new cell, since cells have state. Otherwise see `RecycledCell`. */
export const renderEntry = (key: string, cell: ReactNode, recyclesCells: boolean): ReactElement =>
  recyclesCells ? <RecycledCell entryKey={key}>{cell}</RecycledCell> : <Fragment key={key}>{cell}</Fragment>;

/**
 * Shows one entry after the other in the same cell, which takes half the time of a new one. Once an entry has been used,
 * the next one gets a new cell, because the old one may be swiped open or waiting for the server.
 */
function RecycledCell({ entryKey, children }: { entryKey: string; children: ReactNode }) {
  const [used, setUsed] = useState<readonly string[]>([]);
  const noteUse = useStableCallback(() => {
    if (!used.includes(entryKey)) setUsed([...used, entryKey]);
  });
  return (
    <RowUseContext value={noteUse}>
      <Fragment key={used.filter(key => key !== entryKey).join()}>{children}</Fragment>
    </RowUseContext>
  );
}
