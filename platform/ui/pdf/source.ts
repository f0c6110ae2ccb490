// What both implementations derive from a document's source: whether it may be loaded, and its file's name.
import { isWebUrl } from '@/platform/ui/webView/webUrl';
import type { PdfSource } from './types';
import { uncachedFolder } from './uncachedFolder';

/** URLs come from church content, which must not be able to open the app's own files. */
export const findSourceError = ({ uri }: PdfSource) =>
  isWebUrl(uri) ? undefined : new Error('Only http and https documents can be loaded');

/** 64-bit FNV-1a. */
function hash(text: string): string {
  let value = 0xcbf29ce484222325n;
  for (const character of text) {
    value = BigInt.asUintN(64, (value ^ BigInt(character.charCodeAt(0))) * 0x100000001b3n);
  }
  return value.toString(16);
}

/** Below the cache's folder. Views of one cached document share its file; any other view deletes its own. */
export const makeFileName = ({ uri, cache }: PdfSource) =>
  cache ? `document-${hash(uri)}.pdf` : `${uncachedFolder}/document-${hash(`${uri} ${Math.random()}`)}.pdf`;

/** A view with this `key` starts afresh for another source. */
export const getSourceKey = ({ uri, cache = false }: PdfSource) => `${cache} ${uri}`;
