import { browserFolders } from './browserFolders';
import { listedFolders } from './listedFolders';

/** The page's files. Over plain http from another machine there is no disk for it. */
export const folders =
  'storage' in navigator && 'getDirectory' in navigator.storage ? browserFolders : listedFolders();
