// Native implementation of the key-value store.
import { openDatabaseSync } from 'expo-sqlite';
import { repairs } from '@/platform/sqlite';
import { storeIn } from './databaseStore';
import { forgiving } from './forgiving';

export const keyValue = storeIn(() => openDatabaseSync('ExpoSQLiteStorage'), repairs);

export const { getItemFromStorage, setItemInStorage, removeItemFromStorage } = forgiving(keyValue);
