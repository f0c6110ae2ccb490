/*
 * Reads the campuses from the content database in the order of their `position`.
 */
import { PlatformDao } from '@/app/storage/sqlite/PlatformDao';
import { type Campus, readableRows } from './rows';

export class CampusDao extends PlatformDao {
  async getAll() {
    return readableRows<Campus>('campus', await this.executeSQL('SELECT * FROM campus ORDER BY position'));
  }
}
