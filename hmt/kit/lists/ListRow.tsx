// One entry of a list: the caller's cell in the frame of the list's variant.
import { type ComponentType, type ReactElement, useMemo, useSyncExternalStore } from 'react';
import { Box } from '@/hmt/kit/primitives/Box';
import { getEntryKey, type KeyExtractor } from './entryKey';
import { renderEntry } from './renderEntry';
import { typedMemo } from './typedMemo';
import { getFrameProps, type ListVariant } from './variants';
import type { VisibleRows } from './visibleRows';

/** What a list tells each of its cells. */
export interface ListCellProps<Entry = unknown> {
  /** The entry: the id of a record, or whatever the list was given. */
  id: Entry;
  /** Within the list or the section. */
  index: number;
  isFirst: boolean;
  isLast: boolean;
  /** Only kept up to date by a list with `trackCellVisibility`. */
  isVisible: boolean;
}

/** `cellProps` has to hold whatever else the cell needs. */
export type CellComponent<Entry, CellProps> = ComponentType<ListCellProps<Entry> & NoInfer<CellProps>>;

interface Props<Entry, CellProps> extends Omit<ListCellProps<Entry>, 'isFirst' | 'isLast' | 'isVisible'> {
  isVisible?: boolean;
  count: number;
  variant: ListVariant;
  cellComponent: CellComponent<Entry, CellProps>;
  cellProps?: CellProps;
  horizontal?: boolean;
  isInSection?: boolean;
}

/** Only re-renders when its own props change, however often the list does. */
export const ListRow = typedMemo(function ListRow<Entry, CellProps>({
  id,
  index,
  count,
  isVisible = false,
  variant,
  cellComponent,
  cellProps,
  horizontal,
  isInSection,
}: Props<Entry, CellProps>) {
  const Cell = cellComponent as ComponentType<ListCellProps<Entry>>;
  const place = { isFirst: index === 0, isLast: index === count - 1 };
  const frame = getFrameProps(variant, { ...place, horizontal, isInSection });
  const cell = <Cell id={id} index={index} isVisible={isVisible} {...place} {...cellProps} />;
  return frame ? <Box {...frame}>{cell}</Box> : cell;
});

interface TrackedProps<Entry, CellProps> extends Props<Entry, CellProps> {
  rowKey: string;
  visibleRows: VisibleRows;
}

/** Tells its cell whether it is in view. */
export function TrackedListRow<Entry, CellProps>({
  rowKey,
  visibleRows,
  ...row
}: TrackedProps<Entry, CellProps>) {
  const isVisible = useSyncExternalStore(visibleRows.subscribe, () => visibleRows.has(rowKey));
  return <ListRow {...row} isVisible={isVisible} />;
}

/** The `renderItem` of a list. Screens that have a platform list of their own use it too. */
export function useRenderItem<Entry, CellProps = object>(
  variant: ListVariant,
  cellComponent: CellComponent<Entry, CellProps>,
  count: number,
  cellProps?: CellProps,
  /** For a list that tracks them. */
  visibleRows?: VisibleRows,
  horizontal?: boolean,
  keyExtractor?: KeyExtractor<Entry>,
  recyclesCells = false,
): (info: { item: Entry; index: number }) => ReactElement {
  return useMemo(
    () =>
      ({ item, index }) => {
        const key = getEntryKey(item, keyExtractor);
        const row = { cellComponent, cellProps, count, horizontal, id: item, index, variant };
        const cell = visibleRows ? (
          <TrackedListRow {...row} rowKey={key} visibleRows={visibleRows} />
        ) : (
          <ListRow {...row} />
        );
        return renderEntry(key, cell, recyclesCells);
      },
    [variant, cellComponent, count, cellProps, visibleRows, horizontal, keyExtractor, recyclesCells],
  );
}
