// Parses an item property for its row, and builds the record that the action handler of a row or a button gets.
import type { BosFields, ItemAction } from '@/app/content/actions/actionRecord';
import { readRecord } from '@/app/storage/content/readJson';
import type { ItemProperty } from '@/app/storage/content/rows';
import type { ActionServices } from './propertyProps';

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

interface Pressed extends Pick<ActionServices, 'open' | 'dispatch' | 'actionLookup' | 'analyticsSaveEvent'> {
  fields: BosFields;
  uuid: string;
  type: string | null;
  header?: string | null;
  item?: string;
  itemUuid?: string;
  message?: string;
  actions?: ItemAction;
}

/** None of the church's fields can replace an id or a callback. */
export function toActionRecord(pressed: Pressed) {
  const { fields, uuid, type, header, item, itemUuid, message, actions } = pressed;
  const { open, dispatch, actionLookup, analyticsSaveEvent } = pressed;
  const services = { open, dispatch, actionLookup, analyticsSaveEvent };
  return { ...fields, uuid, type, header, item, itemUuid, message, actions, ...services };
}
