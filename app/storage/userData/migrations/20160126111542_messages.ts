import { migration } from '@/app/storage/userData/migration';

export const messages = migration(20160126111542, [
  ...['messages', 'channels', 'actions', 'message_segments'].map(table => `DROP TABLE IF EXISTS ${table}`),
  `CREATE TABLE IF NOT EXISTS messages (
    uuid text primary key, title text, body text, created_at text, updated_at text,
    created_by text, updated_by text, application_id text, deleted integer
  )`,
  `CREATE TABLE IF NOT EXISTS channels (
    uuid text primary key, message text, type text, status text, scheduled_at text, scheduled_by text, data text
  )`,
  `CREATE TABLE IF NOT EXISTS actions (
    uuid text primary key, message text, position integer, label text, icon text, type text,
    actions text, bos text
  )`,
  'CREATE TABLE IF NOT EXISTS message_segments (message_uuid text, segment_uuid text)',
]);
