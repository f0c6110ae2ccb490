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
