import { browserFolders } from './browserFolders';
import { listedFolders } from './listedFolders';

/** The web file system's storage. Over plain HTTP from another machine there is no OPFS. */
export const folders =
  'storage' in navigator && 'getDirectory' in navigator.storage ? browserFolders : listedFolders();
