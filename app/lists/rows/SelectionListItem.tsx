import { BaseListItem } from './BaseListItem';
import type { TemplateProps } from './rowProps';

/** A selectable row, with a check mark when its route is `selected`. */
export const SelectionListItem = (row: TemplateProps) => <BaseListItem {...row} hideRowIndicator />;
