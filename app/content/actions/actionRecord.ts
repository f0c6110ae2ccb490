// What an action handler receives when a property row, an action bar button or a message action is pressed.
import type { AppDispatch } from '@/app/core/store/state';
import type { ContentTarget } from '@/app/navigation/tabs';

/** Parsed from the `actions` column. `click` names the handler. */
export interface ItemAction {
  click?: string;
}

/** The fields of the parsed `bos` column. Churches write them, so check a field's type before using it. */
export type BosFields = Record<string, unknown>;

export interface ActionRecord extends BosFields {
  /** The uuid of the property or the message action. */
  uuid: string;
  type?: string | null;
  header?: string | null;
  /** The item's uuid; a message action has `message` instead. */
  item?: string;
  itemUuid?: string;
  message?: string;
  open(target: ContentTarget): void;
  dispatch: AppDispatch;
}

/** Never throws or rejects: the outcome reaches the user as a screen, an alert or a share sheet. */
export type ActionHandler = (record: ActionRecord) => void;

export type ActionLookup = (action?: ItemAction | null) => ActionHandler;
