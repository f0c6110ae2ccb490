import { PlatformDao } from '@/app/storage/sqlite/PlatformDao';
import type { Value } from '@/platform/sqlite/types';
import { type Container, readableRows } from './rows';

/** DAO for single containers. Each read returns an array with the container, or an empty one. */
export class ContainerDao extends PlatformDao {
  getContainer(uuid: string) {
    return this.first('uuid = ?', uuid);
  }

  getContainerByType(type: string) {
    return this.first('uuid IS NOT NULL AND type = ?', type);
  }

  existsPlaces() {
    return this.first(`uuid IS NOT NULL AND (type = 'places' OR nav_action = 'map')`);
  }

  findCampusSelectionContainer() {
    return this.first(`uuid IS NOT NULL AND type = 'select_campus' ORDER BY name`);
  }

  async isFeed(uuid: string): Promise<boolean> {
    const result = await this.executeSQL('SELECT is_feed FROM containers WHERE uuid = ? LIMIT 1', [uuid]);
    return Array.isArray(result) && Boolean(result[0]?.is_feed);
  }

  private async first(which: string, ...params: Value[]) {
    const result = await this.executeSQL(`SELECT * FROM containers WHERE ${which} LIMIT 1`, params);
    return readableRows<Container>('containers', result);
  }
}
