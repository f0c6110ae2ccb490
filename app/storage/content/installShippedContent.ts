// Installs the content that an app for one church comes with.

import { FileSystem } from '@/platform/files';
import { getItemFromStorage, setItemInStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { sqlite } from '@/platform/sqlite';
import { activeFile } from './contentFiles';
import { delivery } from './delivery';

const path = `${FileSystem.documentsFolder}/${activeFile}`;

/** A phone that is restored from a backup has none. Opening it early may have made an empty file. */
const hasContent = () => FileSystem.size(path).then(Boolean, () => false);

/** Does nothing when there is content. An installation that fails is tried again at the next start. */
export async function installShippedContent(): Promise<void> {
  const isInstalled = await getItemFromStorage(Storage.APP_HAS_INITIALIZED);
  if (isInstalled && (await hasContent())) return;
  // A preloaded connection would go on reading the file that is replaced here.
  await sqlite.close(activeFile);
  // The stored version is that of the missing file.
  if (isInstalled) await delivery.forget();
  await FileSystem.copyShippedFile(activeFile, `${path}.part`);
  await FileSystem.move(`${path}.part`, path);
  await setItemInStorage(Storage.APP_HAS_INITIALIZED, 'true');
}
