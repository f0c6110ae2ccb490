import { featureFlags } from '@/app/core/config/flags';
import { PlatformDao } from '@/app/storage/sqlite/PlatformDao';
import { type Item, readableRows } from './rows';

export class ItemDao extends PlatformDao {
  /** An entry of a feed may be there several times, under different containers. */
  async getItem(uuid: string, feedGuid?: string | null) {
    const isInFeed = feedGuid && (await this.checkColumnExistence('items', 'feed_guid'));
    const limit = isInFeed && featureFlags.DEEP_LINK_DUPLICATE_FEEDS() ? '' : 'LIMIT 1';
    const result = await this.executeSQL(
      `SELECT * FROM items WHERE uuid = ? ${isInFeed ? 'OR feed_guid = ?' : ''} ${limit}`,
      isInFeed ? [uuid, feedGuid] : [uuid],
    );
    return readableRows<Item>('items', result);
  }
}
