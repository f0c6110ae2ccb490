// The virtualized list for content and messages. Its owner supplies the function that fetches the rows.
import type { ReactElement } from 'react';
import { RowList, type RowListOptions } from './RowList';
import { type FrameProps, type ListRecord, TemplateListFrame } from './TemplateListFrame';

interface Props<Row extends ListRecord> extends FrameProps<Row>, RowListOptions {
  data: readonly Row[];
  keyExtractor?(row: ListRecord): string;
  /** In place of rows when there are none. */
  empty?: ReactElement | null;
  /** After the last row. */
  footer?: ReactElement | null;
  /** The row to start at; only the first render reads it. */
  startIndex?: number;
  /** Called on every scroll event. */
  onFirstRowChange?(index: number): void;
}

export function TemplateListView<Row extends ListRecord>({
  data,
  keyExtractor,
  extraData,
  onEndReached,
  onEndReachedThreshold,
  empty,
  footer,
  startIndex,
  onFirstRowChange,
  ...frame
}: Props<Row>) {
  return (
    <TemplateListFrame {...frame} isLast={({ index }) => index === data.length - 1}>
      {({ viewWidth, renderItem, header }) => (
        <RowList<ListRecord>
          key={viewWidth}
          data={data}
          renderItem={renderItem}
          keyExtractor={keyExtractor}
          extraData={extraData}
          ListHeaderComponent={header}
          ListEmptyComponent={empty}
          ListFooterComponent={footer}
          onEndReached={onEndReached}
          onEndReachedThreshold={onEndReachedThreshold}
          initialScrollIndex={startIndex}
          onFirstIndexChange={onFirstRowChange}
        />
      )}
    </TemplateListFrame>
  );
}

const uuidOf = ({ uuid }: ListRecord) => uuid;

/** Keys its rows by uuid, so that each keeps its identity when others arrive. */
export const UuidListView = <Row extends ListRecord>(props: Omit<Props<Row>, 'keyExtractor'>) => (
  <TemplateListView {...props} keyExtractor={uuidOf} />
);
