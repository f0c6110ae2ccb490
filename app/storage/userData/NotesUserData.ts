import { rowsOf } from './rowsOf';
import { UserDataDatabase } from './UserDataDatabase';

/** What the user has written on an item. */
export interface Note {
  id: number;
  /** The item's property that it belongs to. */
  uuid: string;
  text: string | null;
  /** Milliseconds since 1970, like `updated_at`. */
  created_at: number;
  updated_at: number;
}

type NoteText = Pick<Note, 'uuid' | 'text'>;

/** Far above the numbers of earlier versions, or a new note would also be found by the number of an old one. */
const nextId = '(SELECT max(ifnull(max(id), 0), 1000000000000) + 1 FROM sermon_note_user)';

export class NotesUserData extends UserDataDatabase {
  /** Earlier versions of the app numbered their notes: such a one is found by its number, and comes last. */
  async get(uuid: string, legacyId?: number | string | null) {
    return rowsOf<Note>(
      await this.executeSQL(
        `SELECT id, uuid, note AS text, created_at, updated_at FROM sermon_note_user
          WHERE uuid = ? OR id = ? ORDER BY uuid IS ? DESC, id`,
        [uuid, legacyId, uuid],
      ),
    );
  }

  create({ uuid, text }: NoteText) {
    const now = Date.now();
    return this.executeSQL(
      `INSERT INTO sermon_note_user (id, uuid, note, created_at, updated_at) VALUES (${nextId}, ?, ?, ?, ?)`,
      [uuid, text, now, now],
    );
  }

  /** A note that was found by its number has no row with this uuid yet, and gets one. */
  update({ uuid, text }: NoteText) {
    const now = Date.now();
    return this.executeBatchSQL([
      {
        statement: 'UPDATE sermon_note_user SET note = ?, updated_at = ? WHERE uuid = ?',
        params: [text, now, uuid],
      },
      {
        statement: `INSERT INTO sermon_note_user (id, uuid, note, created_at, updated_at)
          SELECT ${nextId}, ?, ?, ?, ? WHERE NOT EXISTS (SELECT 1 FROM sermon_note_user WHERE uuid = ?)`,
        params: [uuid, text, now, now, uuid],
      },
    ]);
  }

  delete({ id }: Pick<Note, 'id'>) {
    return this.executeSQL('DELETE FROM sermon_note_user WHERE id = ?', [id]);
  }
}
