// Flattens an item property into the record that its row and its action handler receive.
import type { BosFields, ItemAction } from '@/app/content/actions/actionRecord';
import { readRecord } from '@/app/storage/content/readJson';
import type { ItemProperty } from '@/app/storage/content/rows';

export interface FlatProperty extends BosFields, Pick<ItemProperty, 'item' | 'icon' | 'header' | 'type'> {
  actions?: ItemAction;
}

/** Unreadable JSON gives an action without a click, which does nothing. */
export function readItemAction(actions: string | null | undefined): ItemAction | undefined {
  if (!actions) return undefined;
  const { click, ...others } = readRecord(actions);
  return typeof click === 'string' ? { ...others, click } : others;
}

export function generateDataForProperty({
  bos,
  item,
  icon,
  header,
  type,
  actions,
}: ItemProperty): FlatProperty {
  return { ...readRecord(bos), item, icon, header, type, actions: readItemAction(actions) };
}
