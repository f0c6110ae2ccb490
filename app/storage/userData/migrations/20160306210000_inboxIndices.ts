import { migration } from '@/app/storage/userData/migration';

export const inboxIndices = migration(20160306210000, [
  'CREATE INDEX IF NOT EXISTS messages_deleted ON messages (deleted)',
  'CREATE INDEX IF NOT EXISTS message_segments_uuid ON message_segments (message_uuid)',
  'CREATE INDEX IF NOT EXISTS channels_type ON channels (type)',
]);
