import { migration } from '@/app/storage/userData/migration';

export const notes = migration(20151123185634, [
  `CREATE TABLE IF NOT EXISTS sermon_note_user (
    id INTEGER PRIMARY KEY UNIQUE NOT NULL, uuid TEXT, note TEXT, created_at datetime, updated_at datetime
  )`,
]);
