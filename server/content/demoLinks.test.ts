// Tests the demo deep links.
import Database from 'better-sqlite3';
import { publishedFile } from './demoChurches';
import { demoLinks } from './demoLinks';

const now = new Date('2026-03-04T12:00:00Z');
const file = (version: string) => publishedFile('lighthouse', version, { now })!;

test('lead into the tabs, under More, to a feed, to what is new, and nowhere', () => {
  const links = demoLinks(file('1'), file('2'));
  const stands = ['1', '2'].map(version => {
    const db = new Database(file(version));
    // With no item in the link, the id is null and any child of the list will do. The left join
    // keeps children that are lists, which have no row in items.
    const find = db.prepare(`select count(*) from container_children left join items on uuid = child
      where parent = ? and (? is null or child = ? or feed_guid = ?)`);
    return links.map(({ url }) => {
      const [, list, item = null] = url.match(/^app:\/\/content\/container\/([^/]+)(?:\/item\/(.+))?$/)!;
      // Undoes the encoding that linkTo applies; the result may be an item's id or its feed id.
      const id = item && decodeURIComponent(item);
      return find.pluck().get(list, id, id, id) !== 0;
    });
  });
  expect(stands).toEqual([
    [true, true, true, false, false],
    [true, true, true, true, false],
  ]);
});
