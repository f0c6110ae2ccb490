import { migration } from '@/app/storage/userData/migration';

export const blanks = migration(20151125142527, [
  `CREATE TABLE IF NOT EXISTS blankify_item (
    id integer primary key, uuid text, note_id text, key text, value text,
    created_at datetime, updated_at datetime
  )`,
]);
