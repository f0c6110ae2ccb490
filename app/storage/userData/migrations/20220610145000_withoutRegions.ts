import { migration } from '@/app/storage/userData/migration';

export const withoutRegions = migration(20220610145000, ['DROP TABLE IF EXISTS regions']);
