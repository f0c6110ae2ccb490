import { addColumns, migration } from '@/app/storage/userData/migration';

export const questionAnsweredAt = migration(20160316132800, addColumns('questions', { answered_at: 'text' }));
