import { migration } from '@/app/storage/userData/migration';

export const givingCache = migration(20191014000000, [
  'CREATE TABLE IF NOT EXISTS apollo_cache (key CHAR(36) PRIMARY KEY NOT NULL, cache text)',
]);
