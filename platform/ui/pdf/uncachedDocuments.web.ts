// Web implementation.
import { folders } from '@/platform/files/folders';
import { uncachedFolder } from './uncachedFolder';

export const cacheFolder = '/cache';

export const removeUncachedDocuments = () => folders.remove(`${cacheFolder}/${uncachedFolder}`);
