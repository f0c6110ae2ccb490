// The demo churches and the content files that they have published.
import { church as grace } from '../churches/grace/church';
import { church as gracehill } from '../churches/gracehill/church';
import { church as lighthouse } from '../churches/lighthouse/church';
import { church as meadow } from '../churches/meadow/church';
import { church as northgate } from '../churches/northgate/church';
import { type ContentFileOptions, contentFile } from './contentFile';
import type { Church } from './source';

export const demoChurches: Church[] = [lighthouse, meadow, grace, gracehill, northgate];

/** What sets a published file apart from what the source says today. */
const versions: Record<string, Pick<ContentFileOptions, 'without' | 'change'>> = { 1: {} };

/** Files are written when first asked for and go with the world whose present they were written in. */
const written = new WeakMap<Date, Map<string, Buffer>>();

/** A content file by church and version, or nothing when there is none. */
export function publishedFile(
  keyword: string,
  version: string,
  { now, origin }: Pick<ContentFileOptions, 'now' | 'origin'>,
): Buffer | undefined {
  const church = demoChurches.find(it => it.keyword === keyword);
  if (!church || !Object.hasOwn(versions, version)) return undefined;
  const files = written.get(now) ?? new Map<string, Buffer>();
  written.set(now, files);
  const key = [keyword, version, origin].join('\n');
  const file = files.get(key) ?? contentFile(church, { now, origin, version, ...versions[version] });
  files.set(key, file);
  return file;
}
