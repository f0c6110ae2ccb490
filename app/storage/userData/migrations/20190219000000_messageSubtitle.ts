import { addColumns, migration } from '@/app/storage/userData/migration';

export const messageSubtitle = migration(
  20190219000000,
  addColumns('messages', { subtitle: 'text', image_url: 'text' }),
);
