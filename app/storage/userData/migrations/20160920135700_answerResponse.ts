import { addColumns, migration } from '@/app/storage/userData/migration';

export const answerResponse = migration(20160920135700, addColumns('answers', { response: 'text' }));
