// Web implementation of the file system. The web build has no bundled files.
import { phone } from '@/platform/simulated/phone';
import { createFileSystem, type Disk } from './createFileSystem';
import { failWhenStalled } from './failWhenStalled';
import { folders } from './folders';

const documentsFolder = '/documents';
const packageFolder = '/package';

/** The browser collects the bytes itself; JavaScript only gets their number. */
const load = (url: string, onBytes: (written: number) => void, signal: AbortSignal) =>
  new Promise<XMLHttpRequest>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.responseType = 'blob';
    request.onprogress = ({ loaded }) => onBytes(loaded);
    request.onload = () => resolve(request);
    request.onerror = () => reject(new Error('The connection broke off'));
    request.onabort = () => reject(new Error('The download was aborted'));
    signal.addEventListener('abort', () => request.abort());
    request.open('GET', url);
    request.send();
  });

function readHeaders(request: XMLHttpRequest) {
  const lines = request.getAllResponseHeaders().matchAll(/^([^:\s]+): (.*)$/gm);
  return Object.fromEntries([...lines].map(([, name, value]) => [name, value]));
}

/** A stored file, or a picked one, whose URI starts with "blob:" or another scheme. */
async function open(path: string): Promise<Blob> {
  if (path.startsWith('/')) return folders.open(path);
  const response = await fetch(path);
  if (!response.ok) throw new Error(`There is no file at ${path}`);
  return response.blob();
}

const disk: Disk = {
  ...folders,
  documentsFolder,
  packageFolder,
  list: async folder => (folder.startsWith(packageFolder) ? [] : folders.list(folder)),
  size: async path => (await open(path)).size,
  mimeType: async path => (await open(path)).type,
  async download(url, path, onBytes, signal) {
    const request = await load(url, onBytes, signal);
    await folders.write(path, request.response);
    return { status: request.status, headers: readHeaders(request) };
  },
  // What ships with an app for one church is its content.
  async copyShippedFile(_, path) {
    const church = process.env.EXPO_PUBLIC_SHIPPED_CHURCH ?? 'lighthouse';
    const url = `/content/${church}/${phone.state.shippedContent}`;
    const { status } = await failWhenStalled((onBytes, signal) => disk.download(url, path, onBytes, signal));
    if (status !== 200) throw new Error(`The server answered with status ${status}`);
  },
};

export const FileSystem = createFileSystem(disk);
