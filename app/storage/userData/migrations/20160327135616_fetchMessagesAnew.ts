import { migration } from '@/app/storage/userData/migration';

export const fetchMessagesAnew = migration(
  20160327135616,
  ['messages', 'channels', 'actions'].map(table => `DELETE FROM ${table}`),
);
