import { BaseListItem } from './BaseListItem';
import type { TemplateProps } from './rowProps';

/** A row to choose: it has a tick when its route is `selected`. */
export const SelectionListItem = (row: TemplateProps) => <BaseListItem {...row} hideRowIndicator />;
