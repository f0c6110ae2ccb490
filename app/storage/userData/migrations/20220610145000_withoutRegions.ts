import { migration } from '../migration';

export const withoutRegions = migration(20220610145000, ['DROP TABLE IF EXISTS regions']);
