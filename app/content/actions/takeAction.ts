// What every press on a property or a message action has in common, in the action bar and in the property list.
import type { ActionServices } from '@/app/content/item/properties/propertyProps';
import { readRecord } from '@/app/storage/content/readJson';
import { DeviceUtil } from '@/platform/device';
import type { ActionRecord, ItemAction } from './actionRecord';

type PressedRecord = ActionRecord &
  Pick<ActionServices, 'actionLookup' | 'analyticsSaveEvent'> & { actions?: ItemAction };

/** Sends "TakeAction", then runs `handler`, or else the handler of the record's action. */
export function takeAction(
  record: PressedRecord,
  source: 'Action Bar' | 'Property List',
  handler?: () => void,
) {
  const { uuid, type, actions, actionLookup, analyticsSaveEvent } = record;
  analyticsSaveEvent({ event: 'TakeAction', attributes: { UUID: uuid, Type: type, Source: source } });
  if (handler) handler();
  else actionLookup(actions)(record);
}

/** FaceTime exists only on iOS, so Android leaves those rows and buttons out. */
export const isOfferedOnThisDevice = ({ actions }: { actions?: string | null }) =>
  DeviceUtil.os !== 'android' || readRecord(actions).click !== 'facetime';
