import { migration } from '@/app/storage/userData/migration';

/** Its number has a digit too many, and so it comes last: new files keep this table. */
export const regions = migration(201602181506000, [
  `CREATE TABLE IF NOT EXISTS regions (
    uuid text primary key, application text, type text, latitude text, longitude text, radius text
  )`,
]);
