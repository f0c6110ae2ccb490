// What the browser needs of the database engine, as a chunk of its own.
export {
  backupDatabaseAsync,
  deleteDatabaseAsync,
  deserializeDatabaseAsync,
  openDatabaseAsync,
} from 'expo-sqlite';
export { readRows } from './readRows.web';
