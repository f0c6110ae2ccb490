import { rowsOf } from './rowsOf';
import { UserDataDatabase } from './UserDataDatabase';

interface CacheRow {
  key: string;
  cache: string | null;
}

/** Stores the GraphQL client's cache as one JSON text. */
export class GraphqlCacheDao extends UserDataDatabase {
  async get(key: string) {
    return rowsOf<CacheRow>(await this.executeSQL('SELECT * FROM apollo_cache WHERE key = ?', [key]));
  }

  set(key: string, cache: string) {
    return this.executeSQL('INSERT OR REPLACE INTO apollo_cache (key, cache) VALUES (?, ?)', [key, cache]);
  }
}
