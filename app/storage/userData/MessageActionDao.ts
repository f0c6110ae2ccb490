import type { BatchEntry } from '@/platform/sqlite/types';
import { asText, type ServerAction } from './message';
import { rowsOf } from './rowsOf';
import { UserDataDatabase } from './UserDataDatabase';

/** A button below a message. `actions` and `bos` are JSON texts. */
export interface MessageAction {
  uuid: string;
  message: string;
  position: number | null;
  label: string | null;
  icon: string | null;
  type: string | null;
  actions: string | null;
  bos: string | null;
}

export class MessageActionDao extends UserDataDatabase {
  getSaveActionSQLQuery(actions: readonly ServerAction[]): BatchEntry[] {
    return actions.map(({ uuid, message, position, label, icon, type, actions, bos }) => ({
      statement: `INSERT OR REPLACE INTO actions (uuid, message, position, label, icon, type, actions, bos)
        VALUES (?, ?, ?, ?, ?, ?, ?, ?)`,
      params: [uuid, message, position, label, icon, type, asText(actions), asText(bos)],
    }));
  }

  async getActionsByMessage(messageUuid: string) {
    return rowsOf<MessageAction>(
      await this.executeSQL('SELECT * FROM actions WHERE message = ? ORDER BY position', [messageUuid]),
    );
  }
}
