// PDFs: react-native-pdf shows what react-native-blob-util has downloaded.
import * as fs from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { PDFDocument } from '@cantoo/pdf-lib';
import type { Any, AnyFunction, Subject } from '@/phones/types';

/**
 * Downloads files for the app and reports on the PDFs that it shows. A download fetches the whole
 * body, writes it to the path that the app named and calls back with that path. When a PDF view
 * mounts, the file at its path is parsed and the view gets the messages that tell its size and
 * pages. The two halves meet in the phone's file system alone, so a download must have ended
 * before a view can show its file.
 */
declare module '@/phones/types' {
  interface Controls {
    /** How many pages the PDF has that was shown last. 0 for one that can't be read. */
    countPdfPages(): number;
  }
}

/** As the view tells it: `PdfView.java`, `RNPDFPdfView.mm`. */
async function readDocument(path: string): Promise<string[]> {
  // A file that is missing fails here just like one that can't be parsed, and both end as the one
  // error message.
  try {
    const document = await PDFDocument.load(fs.readFileSync(path));
    const { width, height } = document.getPage(0).getSize();
    const pages = document.getPageCount();
    // Bars separate the fields, and the mount handler reads the page count back from the second
    // one. Three pages of 595 by 842 give "loadComplete|3|595|842|[]" and "pageChanged|1|3".
    return [`loadComplete|${pages}|${width}|${height}|[]`, `pageChanged|1|${pages}`];
  } catch {
    return [`error|Load pdf failed. path=${path}`];
  }
}

export const pdf: Subject = ({ os, folder, network, emit, views }) => {
  const isAndroid = os === 'android';
  const running = new Map<string, AbortController>();
  const reporting = new Set<string>();
  let pages = 0;

  views.onMount('RNPDFPdfView', async node => {
    const messages = await readDocument(node.props.path);
    // For an error the second field is text, which Number turns into NaN, and so the count falls
    // back to 0.
    pages = Number(messages[0]!.split('|')[1]) || 0;
    for (const message of messages) views.send(node, 'topChange', { message });
  });

  async function download(id: string, path: string, url: string, options: RequestInit) {
    const controller = new AbortController();
    // Registered before the fetch starts, so that cancelRequest finds the controller while the
    // answer is still awaited.
    running.set(id, controller);
    try {
      const response = await network.fetch(url, { ...options, signal: controller.signal });
      const file = Buffer.from(await response.arrayBuffer());
      fs.mkdirSync(dirname(path), { recursive: true });
      fs.writeFileSync(path, file);
      // Asked after the file is written, so there is one report, with written equal to total.
      if (reporting.has(id))
        emit('ReactNativeBlobUtilProgress', { taskId: id, written: file.length, total: file.length });
      const headers = Object.fromEntries(response.headers);
      return { status: response.status, headers, state: '2', taskId: id, timeout: false, redirects: [url] };
    } finally {
      // Runs after a failure too, so a later cancelRequest for this id finds nothing to abort.
      running.delete(id);
      reporting.delete(id);
    }
  }

  /** Calls back with an error's text, or with null and the result. */
  const answer = (receive: AnyFunction, run: () => unknown) => {
    try {
      receive(null, run());
    } catch (error) {
      receive((error as Error).message, false);
    }
  };

  return {
    controls: { countPdfPages: () => pages },
    reactNative: {
      ReactNativeBlobUtil: {
        getConstants: () => ({ CacheDir: join(folder, 'cache'), DocumentDir: join(folder, 'files') }),
        fetchBlob(
          { path }: Any,
          id: string,
          method: string,
          url: string,
          headers: Record<string, string>,
          body: string,
          receive: AnyFunction,
        ) {
          // An empty body becomes undefined, because fetch refuses a GET that has a body, even an
          // empty one.
          download(id, path, url, { method, headers, body: body || undefined }).then(
            info => receive(null, 'path', path, { ...info, respType: 'blob' }),
            error => receive(error.message, null, null, null),
          );
        },
        enableProgressReport: (id: string) => void reporting.add(id),
        cancelRequest(id: string, receive: AnyFunction) {
          running.get(id)?.abort();
          receive(null, id);
        },
        // The callback has no place for an error: it gets whether the path exists and whether it
        // is a folder. statSync would throw for a missing path, hence the check before it.
        exists: (path: string, receive: AnyFunction) =>
          receive(fs.existsSync(path), fs.existsSync(path) && fs.statSync(path).isDirectory()),
        // Only Android fails when there is nothing: `ReactNativeBlobUtilFS.java`, `ReactNativeBlobUtil.mm`.
        unlink: (path: string, receive: AnyFunction) =>
          answer(receive, () => fs.rmSync(path, { recursive: true, force: !isAndroid })),
        // copyFileSync returns undefined, so the app gets true.
        cp: (from: string, to: string, receive: AnyFunction) =>
          answer(receive, () => fs.copyFileSync(from, to) ?? true),
        stat: (path: string, receive: AnyFunction) =>
          answer(receive, () => {
            const { size, mtimeMs } = fs.statSync(path);
            return {
              filename: basename(path),
              path,
              type: fs.statSync(path).isDirectory() ? 'directory' : 'file',
              size: isAndroid ? String(size) : size,
              lastModified: isAndroid ? String(mtimeMs) : mtimeMs,
            };
          }),
      },
    },
  };
};
