import { rowsOf } from './rowsOf';
import { UserDataDatabase } from './UserDataDatabase';

/** What the user has filled into a blank of a notes page. */
export interface FilledBlank {
  id: number;
  item_uuid: string;
  key: string;
  value: string | null;
  /** Milliseconds since 1970, like `updated_at`. */
  created_at: number;
  updated_at: number;
}

export class BlankifyItemsUserData extends UserDataDatabase {
  async getAllByItemUuid(itemUuid: string) {
    return rowsOf<FilledBlank>(
      await this.executeSQL('SELECT * FROM blankify_item WHERE item_uuid = ? ORDER BY updated_at', [
        itemUuid,
      ]),
    );
  }

  async getAllByKeyAndItemUuid(key: string, itemUuid: string) {
    return rowsOf<FilledBlank>(
      await this.executeSQL(
        'SELECT * FROM blankify_item WHERE key = ? AND item_uuid = ? ORDER BY updated_at',
        [key, itemUuid],
      ),
    );
  }

  create({ key, value, item_uuid }: Pick<FilledBlank, 'key' | 'value' | 'item_uuid'>) {
    const now = String(Date.now());
    return this.executeSQL(
      'INSERT INTO blankify_item (key, value, item_uuid, created_at, updated_at) VALUES (?, ?, ?, ?, ?)',
      [key, value, item_uuid, now, now],
    );
  }

  update({ id, value }: Pick<FilledBlank, 'id' | 'value'>) {
    return this.executeSQL('UPDATE blankify_item SET value = ?, updated_at = ? WHERE id = ?', [
      value,
      String(Date.now()),
      id,
    ]);
  }
}
