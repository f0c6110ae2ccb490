// Sends a photo to the server, which gives it an id that a message or comment can name.
import type { FileRecord, UploadLink } from '@/hmt/core/apiTypes/groupRecords';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { FileSystem } from '@/platform/files';
import { http } from '@/platform/http';
import { fileModule } from './messageModules';

const TIMEOUT_MS = 60_000;

async function getExtension(uri: string): Promise<string> {
  // A browser's addresses have none.
  if (/^(blob|data):/.test(uri)) return (await FileSystem.mimeType(uri)).split('/').pop()!;
  return uri.split('.').pop()!;
}

/** Without the module's tokens, which are no business of whoever stores the files. */
async function sendBytes(url: string, uri: string, type: string): Promise<boolean> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), TIMEOUT_MS);
  try {
    const headers = { 'content-type': type };
    const { status } = await http(url, { method: 'PUT', headers, file: uri, signal: controller.signal });
    return status >= 200 && status < 300;
  } finally {
    clearTimeout(timer);
  }
}

/** Takes the photo's local URI. Resolves to the file's id, or to null on any failure. */
export const uploadImage =
  (uri: string): ModuleThunk<Promise<number | null>> =>
  async (dispatch, _getState, api) => {
    try {
      const extension = await getExtension(uri);
      const type = `image/${extension}`;
      const size = await FileSystem.size(uri);
      const link = await api.post<UploadLink>('files/link', {
        data: { name: `image.${extension}`, type, size },
      });
      if (link.error || !link.data) return null;
      if (!(await sendBytes(link.data.url, uri, type))) return null;
      const file = await dispatch(fileModule.getFile.execute, { id: link.data.docId });
      return file.error ? null : ((file.data as FileRecord | undefined)?.id ?? null);
    } catch {
      // The photo is gone from the phone, or the connection broke.
      return null;
    }
  };
