// The text row templates. Each only selects the fields that it shows.
import { Templates } from '@/app/navigation/names';
import { BaseListItem } from './BaseListItem';
import type { RowProps } from './rowProps';

/**
 * In all these templates the flags stand after the spread, so a value of the same name in the row
 * can't override them.
 */
export const TextListItem = (row: RowProps) => (
  <BaseListItem {...row} showSubtitle showIcon={false} thumb={false} />
);

export const IconListItem = (row: RowProps) => <BaseListItem {...row} showIcon showSubtitle thumb={false} />;

export const LocationListItem = (row: RowProps) => (
  <BaseListItem {...row} showLocation showSubtitle showIcon={false} thumb={false} />
);

export const IconLocationListItem = (row: RowProps) => (
  <BaseListItem {...row} showIcon showLocation showSubtitle thumb={false} />
);

/**
 * The template's name goes along with `thumb`, since the two thumbnail rows differ in nothing
 * else: this one shows the `sqr` rendition, the wide one `lmw`.
 */
export const ThumbSquareListItem = (row: RowProps) => (
  <BaseListItem {...row} thumb showSubtitle showIcon={false} templateName={Templates.THUMB_SQUARE} />
);

export const ThumbWideListItem = (row: RowProps) => (
  <BaseListItem {...row} thumb showSubtitle showIcon={false} templateName={Templates.THUMB_WIDE} />
);
