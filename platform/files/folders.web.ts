import { browserFolders } from './browserFolders';
import { memoryFolders } from './memoryFolders';

/** The page's files. Over plain http from another machine there is no disk for it. */
export const folders =
  'storage' in navigator && 'getDirectory' in navigator.storage ? browserFolders : memoryFolders();
