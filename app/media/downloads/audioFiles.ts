// The folder of downloaded audio, and the files in it.
import { FileSystem } from '@/platform/files';
import type { AudioDownload } from './audioDownloads';

export const getAudioFilesDir = () => `${FileSystem.documentsFolder}/audio_files`;
export const getAudioFilesPath = (name: string) => `${getAudioFilesDir()}/${name}`;

/** The URL that plays a completed download from its file. */
export function getLocalFileUrl(download: AudioDownload | undefined): string | undefined {
  if (!download?.fileName || download.inProgress) return undefined;
  const path = getAudioFilesPath(download.fileName);
  // On phones, paths are file URLs already.
  return path.startsWith('file://') ? path : `file://${path}`;
}

export async function downloadFile(url: string, fileName: string, signal: AbortSignal) {
  await FileSystem.makeFolder(getAudioFilesDir());
  return FileSystem.downloadFile(url, getAudioFilesPath(fileName), { signal, inBackground: true });
}

export const listAudioFiles = async () =>
  (await FileSystem.exists(getAudioFilesDir())) ? FileSystem.list(getAudioFilesDir()) : [];

export const renameFile = (from: string, to: string) =>
  FileSystem.move(getAudioFilesPath(from), getAudioFilesPath(to));

export const getStat = async (name: string) => ({ size: await FileSystem.size(getAudioFilesPath(name)) });

/** Does nothing without a name, which would address the whole folder. */
export async function deleteAudioFile(name: string | undefined) {
  if (name) await FileSystem.remove(getAudioFilesPath(name));
}

export const deleteAllAudioFiles = () => FileSystem.remove(getAudioFilesDir());
