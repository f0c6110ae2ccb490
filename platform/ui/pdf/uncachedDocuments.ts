// Phone implementation. It uses the PDF library's own file access, since others may have another cache folder.
import BlobUtil from 'react-native-blob-util';
import { uncachedFolder } from './uncachedFolder';

/** A view deletes its document itself, but not if the app was killed meanwhile. */
export async function removeUncachedDocuments(): Promise<void> {
  const folder = `${BlobUtil.fs.dirs.CacheDir}/${uncachedFolder}`;
  if (await BlobUtil.fs.exists(folder)) await BlobUtil.fs.unlink(folder);
}
