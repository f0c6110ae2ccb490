// Base class of the content DAOs. Older content files lack some columns.
import { activeFile } from '@/app/storage/content/contentFiles';
import { sharePromise } from '@/lib/async/sharePromise';
import { SqlExecutor } from './SqlExecutor';
import { tableSchemaCache } from './tableSchemaCache';

/** The first screen asks for several columns of a table at once. */
const reading = new Map<string, Promise<void>>();

export class PlatformDao extends SqlExecutor {
  constructor(dbName = activeFile) {
    super(dbName);
  }

  /** The name goes into the statement as it is, so it must never come from outside. */
  async setTableSchema(table: string): Promise<void> {
    const columns = await this.executeSQL(`PRAGMA table_info(${table})`);
    if (Array.isArray(columns)) tableSchemaCache.addTableSchema(table, columns);
  }

  async checkColumnExistence(table: string, column: string): Promise<boolean> {
    // New content that is waiting takes its place now, not between this answer and the statement made from it.
    await this.sqlDriver.open();
    if (!tableSchemaCache.getTableSchema(table)) {
      await sharePromise(
        () => this.setTableSchema(table),
        () => reading.get(table),
        pending => (pending ? reading.set(table, pending) : reading.delete(table)),
      );
    }
    return tableSchemaCache.hasColumn(table, column);
  }
}
