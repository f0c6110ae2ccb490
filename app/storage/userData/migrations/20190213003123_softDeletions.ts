import { migration } from '@/app/storage/userData/migration';

export const softDeletions = migration(20190213003123, [
  'CREATE TABLE IF NOT EXISTS messages_soft_deleted (message_uuid text primary key, deleted_at datetime)',
]);
