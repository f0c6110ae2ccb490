import type { TemplateProps } from './rowProps';
import { BaseListItem } from './rows/BaseListItem';

/** A row to choose: it has a tick when its route is `selected`. */
export const SelectionListItem = (row: TemplateProps) => <BaseListItem {...row} hideRowIndicator />;
