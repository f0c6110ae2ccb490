// Parses and renders PDFs with pdf.js. Its scripting sandbox is never loaded, so a document's scripts don't run.
import {
  GlobalWorkerOptions,
  getDocument,
  type PDFPageProxy,
  TextLayer,
} from 'pdfjs-dist/legacy/build/pdf.mjs';
import workerScript from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?raw';
import { getAssetUrl } from '@/platform/ui/assetUrl';

/** Lengths are in points. */
interface Size {
  width: number;
  height: number;
}

export interface PageLink extends Size {
  left: number;
  top: number;
  /** The text under the link. */
  label: string;
  /** A URL, or the index of a page of the document. */
  target: string | number;
}

export interface PdfPage extends Size {
  /** Gives the page's picture and its invisible, selectable text. Rejects when it is aborted. */
  render(scale: number, signal: AbortSignal): Promise<HTMLElement[]>;
  readLinks(): Promise<PageLink[]>;
}

export interface PdfDocument {
  pages: PdfPage[];
}

/** A file of a few hundred bytes can claim a hundred million, which would hang the tab. */
const MAX_PAGES = 5000;

/** Safari leaves a larger canvas blank. */
const MAX_CANVAS_PIXELS = 4096 * 4096;

/** The decoders of scanned pages. */
const decoders: Record<string, string> = {
  'jbig2.wasm': getAssetUrl(require('pdfjs-dist/wasm/jbig2.wasm')),
  'openjpeg.wasm': getAssetUrl(require('pdfjs-dist/wasm/openjpeg.wasm')),
};

/** pdf.js expects its files in one folder, but the bundlers rename them. */
class BundledFiles {
  async fetch({ filename }: { filename: string }): Promise<Uint8Array> {
    const url = decoders[filename];
    if (!url) throw new Error(`${filename} is not bundled`);
    return new Uint8Array(await (await fetch(url)).arrayBuffer());
  }
}

// Imported as text, the worker needs no support from either bundler.
GlobalWorkerOptions.workerSrc = URL.createObjectURL(new Blob([workerScript], { type: 'text/javascript' }));

async function renderPage(page: PDFPageProxy, scale: number, signal: AbortSignal) {
  const viewport = page.getViewport({ scale });
  const density = Math.min(
    devicePixelRatio,
    Math.sqrt(MAX_CANVAS_PIXELS / (viewport.width * viewport.height)),
  );
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(viewport.width * density);
  canvas.height = Math.round(viewport.height * density);
  const picture = page.render({ canvas, viewport: page.getViewport({ scale: scale * density }) });

  const container = document.createElement('div');
  container.className = 'pdf-text';
  container.style.setProperty('--total-scale-factor', String(scale * page.userUnit));
  const text = new TextLayer({ textContentSource: page.streamTextContent(), container, viewport });

  signal.addEventListener('abort', () => {
    picture.cancel();
    text.cancel();
    page.cleanup();
  });
  await Promise.all([picture.promise, text.render()]);
  return [canvas, container];
}

type Rect = [left: number, bottom: number, right: number, top: number];

interface Annotation {
  subtype: string;
  rect: Rect;
  /** Only set for the schemes that pdf.js holds to be safe. */
  url?: string;
  dest?: string | unknown[];
  overlaidText?: string;
}

type FindPage = (destination: NonNullable<Annotation['dest']>) => Promise<number | undefined>;

async function readLinks(page: PDFPageProxy, findPage: FindPage): Promise<PageLink[]> {
  const viewport = page.getViewport({ scale: 1 });
  const annotations: Annotation[] = await page.getAnnotations();
  const links: PageLink[] = [];
  for (const { subtype, rect, url, dest, overlaidText } of annotations) {
    if (subtype !== 'Link') continue;
    const target = url ?? (dest ? await findPage(dest) : undefined);
    if (target === undefined) continue;
    const [x1, y1] = viewport.convertToViewportPoint(rect[0], rect[1]);
    const [x2, y2] = viewport.convertToViewportPoint(rect[2], rect[3]);
    links.push({
      target,
      label: overlaidText || (typeof target === 'string' ? target : `Page ${target + 1}`),
      left: Math.min(x1, x2),
      top: Math.min(y1, y2),
      width: Math.abs(x2 - x1),
      height: Math.abs(y2 - y1),
    });
  }
  return links;
}

/** Rejects for a damaged, locked or endless file. The document and its worker live until the signal aborts. */
export async function openDocument(file: Blob, signal: AbortSignal): Promise<PdfDocument> {
  const data = await file.arrayBuffer();
  signal.throwIfAborted();
  const task = getDocument({ data, BinaryDataFactory: BundledFiles });
  signal.addEventListener('abort', () => void task.destroy());
  const pdf = await task.promise;
  if (pdf.numPages > MAX_PAGES) throw new Error(`The document has ${pdf.numPages} pages`);

  const findPage: FindPage = async destination => {
    const [page] =
      (typeof destination === 'string' ? await pdf.getDestination(destination) : destination) ?? [];
    if (typeof page === 'number') return page;
    // A link to a page that was removed costs only that link.
    return page ? pdf.getPageIndex(page).catch(() => undefined) : undefined;
  };
  const pages = await Promise.all(Array.from({ length: pdf.numPages }, (_, index) => pdf.getPage(index + 1)));
  return {
    pages: pages.map(page => {
      const { width, height } = page.getViewport({ scale: 1 });
      return {
        width,
        height,
        render: (scale, renderSignal) => renderPage(page, scale, renderSignal),
        readLinks: () => readLinks(page, findPage),
      };
    }),
  };
}
