// The demo churches and the content files that they have published.
import { type ContentFileOptions, contentFile } from './contentFile';
import type { Church } from './source';

/** A church is loaded when somebody asks for it. */
const sources: Record<string, () => Promise<{ church: Church }>> = {
  lighthouse: () => import('../churches/lighthouse/church'),
  meadow: () => import('../churches/meadow/church'),
  grace: () => import('../churches/grace/church'),
  gracehill: () => import('../churches/gracehill/church'),
  northgate: () => import('../churches/northgate/church'),
};

/** What sets a published file apart from what the source says today. */
const versions: Record<string, Pick<ContentFileOptions, 'without' | 'change'>> = { 1: {} };

export const churchKeywords = Object.keys(sources);

export async function churchOf(keyword: string): Promise<Church | undefined> {
  return Object.hasOwn(sources, keyword) ? (await sources[keyword]!()).church : undefined;
}

/** Files are written when first asked for and go with the world whose present they were written in. */
const written = new WeakMap<Date, Map<string, Promise<Buffer>>>();

/** A content file by church and version, or nothing when there is none. */
export async function publishedFile(
  keyword: string,
  version: string,
  { now, origin }: Pick<ContentFileOptions, 'now' | 'origin'>,
): Promise<Buffer | undefined> {
  const church = await churchOf(keyword);
  if (!church || !Object.hasOwn(versions, version)) return undefined;
  const files = written.get(now) ?? new Map<string, Promise<Buffer>>();
  written.set(now, files);
  const key = [keyword, version, origin].join('\n');
  const file =
    files.get(key) ??
    Promise.resolve().then(() => contentFile(church, { now, origin, version, ...versions[version] }));
  files.set(key, file);
  return file;
}
