// Validates what rich-text and fill-in-the-blank pages post. A church's scripts can post anything.
import { readRecord } from '@/app/storage/content/readJson';

export interface BlankReport {
  /** The blank's id. */
  key: string;
  value: string;
  hasChanged: boolean;
  /** The blank's field is still open. */
  isDraft: boolean;
}

interface PageMessage {
  height?: number;
  blank?: BlankReport;
}

export const blankScheme = 'blankify://';

export const changeFlags = { changed: 'HAS-CHANGED', unchanged: 'NONE' } as const;

function readBlank(message: Record<string, unknown>): BlankReport | undefined {
  const { blankifyHash: address, hasChanged: flag, isDraft } = message;
  if (typeof address !== 'string' || !address.startsWith(blankScheme)) return undefined;
  try {
    const { key, value } = readRecord(decodeURIComponent(address.slice(blankScheme.length)));
    if (typeof key !== 'string' || typeof value !== 'string') return undefined;
    return { key, value, hasChanged: flag === changeFlags.changed, isDraft: isDraft === true };
  } catch {
    // A malformed percent escape.
    return undefined;
  }
}

export function readPageMessage(data: string): PageMessage {
  const message = readRecord(data);
  const height = message.webViewHeight;
  const isHeight = typeof height === 'number' && Number.isFinite(height) && height >= 0;
  return { height: isHeight ? Math.trunc(height) : undefined, blank: readBlank(message) };
}
