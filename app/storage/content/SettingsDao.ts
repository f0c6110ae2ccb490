import { type ContentSetting, Settings } from '@/app/design/church/settings';
import { PlatformDao } from '@/app/storage/sqlite/PlatformDao';
import { readableRows } from './rows';

export class SettingsDao extends PlatformDao {
  getAll() {
    return this.select('');
  }

  async get(id: string) {
    return (await this.settingsOf(id)).get(id);
  }

  async getRaw(id: string) {
    return (await this.settingsOf(id)).getRaw(id);
  }

  async getEnabled(id: string) {
    return (await this.settingsOf(id)).getEnabled(id);
  }

  /** Without the row, the built-in defaults answer. */
  private async settingsOf(id: string) {
    const rows = (await this.select('WHERE id = ? LIMIT 1', id)) ?? [];
    return new Settings(new Map(rows.map(row => [row.id, row])));
  }

  private async select(which: string, ...ids: string[]) {
    const result = await this.executeSQL(`SELECT id, val, val_type, enabled FROM settings ${which}`, ids);
    return readableRows<ContentSetting>('settings', result, 'id');
  }
}
