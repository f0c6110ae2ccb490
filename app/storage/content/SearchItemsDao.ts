import { PlatformDao } from '@/app/storage/sqlite/PlatformDao';
import { campusBelow, isSeenIn } from './campusFilter';
import { readableRows, type SearchItem } from './rows';
import { unescapedColumn } from './unescapeEntities';

/** LIKE refuses patterns above 50,000 bytes; a letter takes up to three. */
const longestPattern = 16_000;

export class SearchItemsDao extends PlatformDao {
  /** Looks in the names below a container, with `bosSearch` in all texts. "%" and "_" are wildcards. */
  async search(parent: string, campus: string | null | undefined, searchData: string, bosSearch = false) {
    const holdsText = (column: string) =>
      searchData.length > longestPattern
        ? `instr(lower(${column}), lower(?)) > 0`
        : `${column} LIKE '%' || ? || '%'`;
    const columns = [unescapedColumn('found.name'), ...(bosSearch ? ['found.bos'] : [])];
    const result = await this.executeSQL(
      `SELECT found.parent, found.item AS uuid, item.images, item.icon, found.name, 'item' AS type
        FROM search_items found LEFT JOIN items item ON item.uuid = found.item
        WHERE found.parent = ? AND ${isSeenIn('found')} AND (${columns.map(holdsText).join(' OR ')})`,
      [parent, campusBelow(parent, campus), ...columns.map(() => searchData)],
    );
    return readableRows<SearchItem>('search_items', result);
  }
}
