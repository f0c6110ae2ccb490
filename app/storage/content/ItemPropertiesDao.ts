import { PlatformDao } from '@/app/storage/sqlite/PlatformDao';
import { placeholders } from '@/app/storage/sqlite/sqlBuilder';
import type { Value } from '@/platform/sqlite/types';
import { type ItemProperty, readableRows } from './rows';

export type Media = Pick<ItemProperty, 'uuid' | 'item' | 'type' | 'bos'>;

export class ItemPropertiesDao extends PlatformDao {
  getProperties(itemUuid: string) {
    return this.select('ORDER BY position', itemUuid);
  }

  /** The properties of many items in one read, without their texts, which can be long. */
  async getPropertiesOfItems(itemUuids: string[]) {
    const result = await this.executeSQL(
      `SELECT * FROM item_properties WHERE item IN (${placeholders(itemUuids)})
        AND type NOT IN ('text', 'text_html') ORDER BY position`,
      itemUuids,
    );
    return readableRows<ItemProperty>('item_properties', result);
  }

  /** With its data parsed. Rejects when that is no JSON. */
  async getFirstPropertyByType(itemUuid: string, type: string) {
    const [property] = (await this.select('AND type = ? ORDER BY position LIMIT 1', itemUuid, type)) ?? [];
    return property ? { ...property, bos: JSON.parse(property.bos ?? 'null') as unknown } : null;
  }

  /** What a press reaches at the top of the item's page. */
  getActionBarProperties(itemUuid: string) {
    return this.select('AND action_bar <> 0 ORDER BY action_bar LIMIT 4', itemUuid);
  }

  /** The videos and recordings of many items in one read. */
  async getMedia(itemUuids: string[]) {
    const result = await this.executeSQL(
      `SELECT uuid, item, type, bos FROM item_properties WHERE item IN (${placeholders(itemUuids)})
        AND type IN ('video', 'audio') ORDER BY position`,
      itemUuids,
    );
    return readableRows<Media>('item_properties', result);
  }

  private async select(which: string, ...params: Value[]) {
    const result = await this.executeSQL(`SELECT * FROM item_properties WHERE item = ? ${which}`, params);
    return readableRows<ItemProperty>('item_properties', result);
  }
}
