// The demo churches and the content files that they have published.
import { DateTime } from 'luxon';
import { church as grace } from '@/server/churches/grace/church';
import { church as gracehill } from '@/server/churches/gracehill/church';
import { church as lighthouse } from '@/server/churches/lighthouse/church';
import { church as meadow } from '@/server/churches/meadow/church';
import { church as northgate } from '@/server/churches/northgate/church';
import { type ContentFileOptions, contentFile } from './contentFile';
import { nextContentFile } from './nextContentFile';
import { oddContentFile } from './oddContentFile';
import type { Church } from './source';

export const demoChurches: Church[] = [lighthouse, meadow, grace, gracehill, northgate];

/** Includes the day, since the content is dated from it: a phone that has an older one is offered this. */
export const versionOf = (name: string, now: Date) => `${name}-${DateTime.fromJSDate(now).toISODate()}`;

type Files = Record<string, typeof contentFile>;

const usual: Files = {
  1: contentFile,
  2: nextContentFile,
  /** Broken: no church is without this table. */
  3: (church, options) => contentFile(church, { ...options, without: ['campus'] }),
};

/** Lighthouse also has files that are hard to read. They count as version 1, or an app would replace them at once. */
const lighthouses: Files = {
  ...usual,
  /** As churches published them years ago. */
  old: (church, options) =>
    contentFile(church, {
      ...options,
      version: versionOf('1', options.now),
      without: [
        'containers.giving_link',
        'containers.images',
        'containers.url',
        'items.last_touched',
        'items.feed_guid',
      ],
    }),
  odd: (church, options) => oddContentFile(church, { ...options, version: versionOf('1', options.now) }),
  /** What a hotel's network answers until one has signed in. */
  none: () => Buffer.from('<!doctype html>\n<title>Welcome</title>\n<p>Sign in to use this network.</p>\n'),
};

/** Files are written when first asked for and go with the world whose present they were written in. */
const written = new WeakMap<Date, Map<string, Buffer>>();

const filesOf = (keyword: string) => (keyword === lighthouse.keyword ? lighthouses : usual);

export const hasPublished = (keyword: string, name: unknown) =>
  demoChurches.some(church => church.keyword === keyword) &&
  typeof name === 'string' &&
  Object.hasOwn(filesOf(keyword), name);

/** A content file by church and name, or nothing when there is none. */
export function publishedFile(
  keyword: string,
  name: string,
  { now, origin }: Pick<ContentFileOptions, 'now' | 'origin'>,
): Buffer | undefined {
  const church = demoChurches.find(it => it.keyword === keyword);
  if (!church || !hasPublished(keyword, name)) return undefined;
  const known = written.get(now) ?? new Map<string, Buffer>();
  written.set(now, known);
  const key = [keyword, name, origin].join('\n');
  const file =
    known.get(key) ?? filesOf(keyword)[name]!(church, { now, origin, version: versionOf(name, now) });
  known.set(key, file);
  return file;
}
