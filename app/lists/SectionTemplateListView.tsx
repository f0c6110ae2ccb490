// The virtualized list for rows in sections. FlashList has no sections, so headers and rows are one flat list.
import { type ReactElement, useMemo } from 'react';
import type { Settings } from '@/app/design/church/settings';
import { RowList, type RowListOptions } from './RowList';
import { type FrameProps, type ListRecord, TemplateListFrame } from './TemplateListFrame';

export interface ListSection<Row> {
  key: string;
  data: readonly Row[];
}

interface Props<Row extends ListRecord> extends FrameProps<Row>, RowListOptions {
  sections: readonly ListSection<Row>[];
  renderSectionHeader(info: { section: ListSection<Row>; settings: Settings }): ReactElement | null;
  keyExtractor(row: Row): string;
  /** In place of sections when there are none. */
  empty?: ReactElement | null;
  /** The uuid of the row to start at; only the first render reads it. */
  startRow?: string;
  /** Called on every scroll event. */
  onFirstRowChange?(row: Row): void;
}

type Entry<Row> =
  | { kind: 'header'; section: ListSection<Row> }
  /** `index` counts within the section. */
  | { kind: 'row'; row: Row; index: number };

const flatten = <Row,>(sections: readonly ListSection<Row>[]) =>
  sections.flatMap((section): Entry<Row>[] => [
    { kind: 'header', section },
    ...section.data.map((row, index) => ({ kind: 'row' as const, row, index })),
  ]);

const getKind = ({ kind }: Entry<unknown>) => kind;

/** A section's first row brings its header along. The list's first row means the very top, above the header block. */
function findStartIndex(entries: Entry<ListRecord>[], uuid?: string) {
  const found = entries.findIndex(entry => entry.kind === 'row' && entry.row.uuid === uuid);
  const index = entries[found - 1]?.kind === 'header' ? found - 1 : found;
  return index > 0 ? index : undefined;
}

export function SectionTemplateListView<Row extends ListRecord>({
  sections,
  renderSectionHeader,
  keyExtractor,
  extraData,
  onEndReached,
  onEndReachedThreshold,
  empty,
  startRow,
  onFirstRowChange,
  ...frame
}: Props<Row>) {
  const entries = useMemo(() => flatten(sections), [sections]);
  const lastRows = useMemo(
    () => new Set<ListRecord | undefined>(sections.map(({ data }) => data.at(-1))),
    [sections],
  );
  const reportFirstRow = (index: number) => {
    const entry = entries[index];
    const row = entry?.kind === 'row' ? entry.row : entry?.section.data[0];
    if (row) onFirstRowChange?.(row);
  };
  return (
    <TemplateListFrame {...frame} isLast={({ item }) => lastRows.has(item)}>
      {({ viewWidth, renderItem, header }) => (
        <RowList
          key={viewWidth}
          data={entries}
          renderItem={({ item: entry }) =>
            entry.kind === 'row'
              ? renderItem({ item: entry.row, index: entry.index, extraData })
              : renderSectionHeader({ section: entry.section, settings: frame.settings })
          }
          getItemType={getKind}
          keyExtractor={entry => (entry.kind === 'row' ? keyExtractor(entry.row) : entry.section.key)}
          extraData={extraData}
          ListHeaderComponent={header}
          ListEmptyComponent={empty}
          onEndReached={onEndReached}
          onEndReachedThreshold={onEndReachedThreshold}
          initialScrollIndex={findStartIndex(entries, startRow)}
          onFirstIndexChange={onFirstRowChange && reportFirstRow}
        />
      )}
    </TemplateListFrame>
  );
}
