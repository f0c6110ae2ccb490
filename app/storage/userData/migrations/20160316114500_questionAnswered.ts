import { addColumns, migration } from '@/app/storage/userData/migration';

export const questionAnswered = migration(
  20160316114500,
  addColumns('questions', { answered: 'integer default 0' }),
);
