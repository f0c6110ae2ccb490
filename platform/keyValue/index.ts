// Native implementation of the key-value store.
import { openDatabaseSync } from 'expo-sqlite';
import { storeIn } from './databaseStore';
import { forgiving } from './forgiving';

export const keyValue = storeIn(() => openDatabaseSync('ExpoSQLiteStorage'));

export const { getItemFromStorage, setItemInStorage, removeItemFromStorage } = forgiving(keyValue);
