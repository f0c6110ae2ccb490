import { addColumns, migration } from '@/app/storage/userData/migration';

export const readFlag = migration(20160126150600, addColumns('messages', { read: 'integer default 0' }));
