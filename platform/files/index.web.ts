// A browser's files. Its package is the web build, which holds no loose files.
import { phone } from '../playedPhone/phone';
import { contentFiles, type Disk, Refused } from './contentFiles';
import { folders } from './folders';

const documentsFolder = '/documents';
const packageFolder = '/package';

const disk: Disk = {
  ...folders,
  documentsFolder,
  packageFolder,
  list: async folder => (folder.startsWith(packageFolder) ? [] : folders.list(folder)),
  async download(url, path, onBytes) {
    const response = await fetch(url, { cache: 'no-store' });
    if (response.status !== 200 || !response.body) throw new Refused(response.status);
    let written = 0;
    const counting = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
      transform(piece, controller) {
        written += piece.byteLength;
        onBytes(written);
        controller.enqueue(piece);
      },
    });
    await folders.write(path, response.body.pipeThrough(counting));
    // Packed on the way, a file is larger than what was announced, never smaller.
    const announced = Number(response.headers.get('content-length'));
    if (written < announced) throw new Error(`Of ${announced} bytes only ${written} have arrived`);
  },
  copyShippedDatabase: (_, path) => {
    const church = process.env.EXPO_PUBLIC_SHIPPED_CHURCH ?? 'lighthouse';
    return disk.download(`/content/${church}/${phone.state.shippedContent}`, path, () => {});
  },
};

export const FileSystem = contentFiles(disk);
