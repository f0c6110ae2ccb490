// Parses an item property for its row, and turns a row's props into the record of its action handler.
import type { BosFields, ItemAction } from '@/app/content/actions/actionRecord';
import { readRecord } from '@/app/storage/content/readJson';
import type { ItemProperty } from '@/app/storage/content/rows';
import type { PropertyProps } from './propertyProps';

export interface PropertyData extends Pick<ItemProperty, 'item' | 'icon' | 'header' | 'type'> {
  fields: BosFields;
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
}: ItemProperty): PropertyData {
  return { fields: readRecord(bos), item, icon, header, type, actions: readItemAction(actions) };
}

/** None of the church's fields can replace an id or a callback. */
export function toActionRecord(props: PropertyProps) {
  const { fields, uuid, item, itemUuid, type, header, actions } = props;
  const { open, dispatch, actionLookup, analyticsSaveEvent } = props;
  const services = { open, dispatch, actionLookup, analyticsSaveEvent };
  return { ...fields, uuid, item, itemUuid, type, header, actions, ...services };
}
