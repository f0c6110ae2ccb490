import { migration } from '@/app/storage/userData/migration';

export const favorites = migration(20151125144427, [
  `CREATE TABLE IF NOT EXISTS favorites (
    id INTEGER PRIMARY KEY UNIQUE NOT NULL, item_uuid TEXT, item_type TEXT, index_id INTEGER,
    created_at INTEGER, updated_at INTEGER
  )`,
]);
