import { featureFlags } from '@/app/core/config/flags';
import { Metrics } from '@/app/design/tokens/metrics';
import { BaseListItem } from './BaseListItem';
import type { RowProps } from './rowProps';

const withSubtitle = featureFlags.APP_UI_REFRESH() ? 92 : 97;

/** A message in the inbox. */
export const MessageListItem = (row: RowProps) => (
  <BaseListItem
    {...row}
    isMessage
    showCaption
    showSubtitle
    thumb={false}
    rowHeight={row.subtitle ? withSubtitle : Metrics.listItemRowHeight.sm}
  />
);
