// Generates content with a list of 8,000 entries, and a short one as the baseline.
import Database from 'better-sqlite3';
import { publishedFile } from '@/server/content/demoChurches';

/** Northgate's content with its talks as the list "long", and some of them as the list "short". */
export function contentWithLists(shortLength: number): Buffer {
  const file = new Database(publishedFile('northgate', '1', { now: new Date() })!);
  const longest = file
    .prepare('SELECT parent FROM container_children GROUP BY parent ORDER BY count(*) DESC LIMIT 1')
    .pluck()
    .get();
  file.prepare("UPDATE container_children SET parent = 'long' WHERE parent = ?").run(longest);
  file
    .prepare(`INSERT INTO container_children (parent, child, type, position)
      SELECT 'short', child, type, position FROM container_children WHERE parent = 'long' LIMIT ?`)
    .run(shortLength);
  return file.serialize();
}
