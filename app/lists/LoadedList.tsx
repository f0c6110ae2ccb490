import type { ComponentProps } from 'react';
import { ListEmptyState, ListErrorState, ListLoadingState } from './ListStates';
import type { LoadedRows } from './rowsLoader';
import type { ListRecord } from './TemplateListFrame';
import { UuidListView } from './TemplateListView';

type Props<Row extends ListRecord> = LoadedRows<Row> &
  Omit<ComponentProps<typeof UuidListView<Row>>, 'data' | 'empty' | 'footer' | 'onEndReached'> & {
    load(): void;
  };

/** A paged list with its header, footer, and loading, empty and error states. */
export function LoadedList<Row extends ListRecord>({
  rows,
  isLoading,
  hasFailed,
  load,
  ...list
}: Props<Row>) {
  const failed = hasFailed ? <ListErrorState onTryAgain={load} /> : null;
  const empty = isLoading ? <ListLoadingState /> : (failed ?? <ListEmptyState />);
  return (
    <UuidListView
      {...list}
      // The list looks for its first row in its first render, which must therefore have rows.
      key={rows.length > 0 ? 'rows' : 'none'}
      data={rows}
      // With rows it isn't shown, and a new element for every page would re-render the list.
      empty={rows.length > 0 ? null : empty}
      footer={rows.length > 0 ? failed : null}
      onEndReached={() => {
        if (!hasFailed) load();
      }}
    />
  );
}
