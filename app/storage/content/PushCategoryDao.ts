import { PlatformDao } from '@/app/storage/sqlite/PlatformDao';
import { type PushCategory, readableRows } from './rows';

export class PushCategoryDao extends PlatformDao {
  async getPushCategories() {
    const result = await this.executeSQL('SELECT * FROM push_category ORDER BY position');
    return readableRows<PushCategory>('push_category', result);
  }
}
