import { addColumns, migration } from '@/app/storage/userData/migration';

export const answerPosition = migration(20160314123200, addColumns('answers', { position: 'integer' }));
