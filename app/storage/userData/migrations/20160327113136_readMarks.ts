import { migration } from '@/app/storage/userData/migration';

/** Read marks move into a table of their own, where they outlive the messages. */
export const readMarks = migration(20160327113136, [
  'CREATE TABLE IF NOT EXISTS messages_read (message_uuid text primary key, read_at datetime)',
  `INSERT OR IGNORE INTO messages_read (message_uuid, read_at)
    SELECT uuid, CURRENT_TIMESTAMP FROM messages WHERE read = 1`,
]);
