import { addColumns, migration } from '@/app/storage/userData/migration';

export const answerSelected = migration(
  20160316115000,
  addColumns('answers', { selected: 'integer default 0' }),
);
