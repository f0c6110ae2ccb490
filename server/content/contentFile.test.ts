/** @jest-environment node */
// Tests the invariants that the app relies on in each demo church's content file, and the generator's errors.
import Database from 'better-sqlite3';
import { church as meadow } from '@/server/churches/meadow/church';
import { contentFile } from './contentFile';
import { demoChurches, publishedFile, versionOf } from './demoChurches';
import { type Church, event, list, page, talk } from './source';
import { tableNames } from './tables';
import { cardKinds, rowLooks, screens } from './words';

/**
 * Kept as one object on purpose: publishedFile caches what it writes in a WeakMap keyed by the
 * Date itself, so tests that pass this one share the files, while an equal but new Date has them
 * written again.
 */
const now = new Date('2026-03-04T12:00:00Z');

/**
 * Opens a published file from its bytes, without a file on disk. The keyword must be that of a
 * demo church, or publishedFile answers undefined, which the "!" hides from the type checker.
 * Whoever calls this closes the database.
 */
const opened = (keyword: string, present = now) =>
  new Database(publishedFile(keyword, '1', { now: present })!);

/**
 * With pluck, each row is the bare value of its first column. The string type is only a cast:
 * nulls and numbers come through as they are.
 */
const column = (db: Database.Database, sql: string) => db.prepare(sql).pluck().all() as string[];

/** Each finds what breaks a rule; nothing may. */
const breaches: [rule: string, sql: string][] = [
  [
    'one link has the parent "*"',
    `select count(*) from container_children where parent = '*' having count(*) <> 1`,
  ],
  [
    'positions are unique within a parent',
    'select parent, position from container_children group by 1, 2 having count(*) > 1',
  ],
  [
    'child counts match the links',
    `select name from containers c where
       child_item_count <> (select count(*) from container_children where parent = c.uuid and type = 'item') or
       child_container_count <> (select count(*) from container_children where parent = c.uuid and type = 'container')`,
  ],
  [
    'links lead to what exists',
    `select child from container_children where child not in (select uuid from items union select uuid from containers)`,
  ],
  ...['containers', 'items', 'item_properties', 'campus', 'cards'].map((table): [string, string] => [
    `ids are unique in ${table}`,
    `select uuid from ${table} group by uuid having count(*) > 1`,
  ]),
  [
    'pictures are a list with one record of renditions',
    `select name from (select name, images from items union select name, images from containers)
       where images is not null and (json_array_length(images) <> 1 or json_extract(images, '$[0].sqr') not like '%/sqr.jpg')`,
  ],
  [
    'properties hold JSON',
    `select uuid from item_properties where not json_valid(bos) or not coalesce(json_valid(actions), 1)`,
  ],
  ['the bar of a page has at most four buttons', 'select item from item_properties where action_bar > 4'],
  [
    'a card has the id of its item, and a list that its campus sees holds it',
    `select title from cards join cards_by_campus on card_uuid = cards.uuid
       where cards.uuid <> item or not exists (
         select * from container_children join containers on containers.uuid = parent
         where child = cards.uuid and coalesce(campus, campus_uuid) = campus_uuid)`,
  ],
  [
    'all-day events start at midnight UTC',
    'select uuid from events where all_day and start_time % 86400 <> 0',
  ],
  ['events end after they start', 'select uuid from events where end_time < start_time'],
  [
    'settings are enabled and never empty',
    `select id from settings where not enabled or coalesce(val, '') = ''`,
  ],
];

describe.each(demoChurches)('the file of $keyword', ({ keyword }) => {
  let db: Database.Database;
  beforeAll(() => {
    db = opened(keyword);
  });
  // When opening fails in beforeAll, db is still undefined; the "?." keeps that first error from
  // being followed by a second one.
  afterAll(() => db?.close());

  test.each(breaches)('%s', (_, sql) => {
    // Comparing the rows with an empty list, rather than counting them, puts the offending names
    // or ids into the failure message.
    expect(db.prepare(sql).all()).toEqual([]);
  });

  test('has tabs, a next Sunday and its version', () => {
    // The root is the child of "*", and the tabs are the children of the root, so two steps lead
    // from "*" to them.
    const tabs = `select count(*) from container_children where parent =
      (select child from container_children where parent = '*')`;
    expect(db.prepare(tabs).pluck().get()).toBeGreaterThan(0);
    // Events store Unix seconds while getTime gives milliseconds, hence the division: the present
    // here is 1772625600.
    expect(column(db, `select uuid from events where start_time > ${now.getTime() / 1000}`)).not.toEqual([]);
    // The stored version carries the day as well as the name. Both sides get it from versionOf, so
    // the computer's time zone can't make them differ.
    expect(column(db, `select val from settings where id = 'app.db_version.packaged'`)).toEqual([
      versionOf('1', now),
    ]);
  });

  // Checks the query plans instead of measuring time, so the result doesn't depend on the speed of
  // the computer or the size of the church.
  test('answers what a press waits for from an index', () => {
    const questions = [
      'select * from container_children where parent = ? order by position',
      'select * from container_children where child = ?',
      'select * from item_properties where item = ?',
      'select * from events where parent = ?',
      'select * from places where parent = ?',
      'select * from search_items where parent = ?',
    ];
    for (const question of questions) {
      // The plan is made without running the question, so "x" need not exist; it is there because
      // a statement with a placeholder must have a value bound.
      const plan = db.prepare(`explain query plan ${question}`).all('x') as { detail: string }[];
      // A plan that reads the whole table starts with SCAN and fails. So does one that sorts
      // separately: its extra step is joined on after the closing bracket, where the pattern wants
      // the end. The index must therefore deliver the order by position too.
      expect(plan.map(({ detail }) => detail).join()).toMatch(/^SEARCH .* USING INDEX \w+ \([^)]+\)$/);
    }
  });
});

/**
 * Compared with item_properties.type as stored. A type that is added to the generator is checked
 * here only once it is listed.
 */
const propertyTypes = [
  ...[
    'address',
    'add_to_contacts',
    'audio',
    'blankify',
    'default',
    'key_metrics',
    'share',
    'text',
    'text_html',
  ],
  ...['timeframe', 'user_note', 'video', 'website', 'carousel', 'app_link', 'sms', 'call_to_action', 'give'],
];

const clicks = [
  ...['add_to_contacts', 'play_audio', 'open_url', 'call', 'share', 'app_link', 'directions', 'facetime'],
  ...['send_email', 'add_to_calendar', 'play_video'],
];

test('Lighthouse shows everything that a church can use', () => {
  const db = opened('lighthouse');
  // Returns the wanted words that the query doesn't find, so a failure names them. Words that are
  // found but not wanted are ignored.
  const missing = (wanted: readonly string[], sql: string) => {
    const found = column(db, sql);
    return wanted.filter(it => !found.includes(it));
  };
  // One comparison for all five lists, so a single run shows every gap instead of stopping at the
  // first.
  expect({
    containers: missing(
      ['default', 'events', 'places', 'map', ...Object.values(screens)],
      'select distinct type from containers',
    ),
    rows: missing(Object.values(rowLooks), 'select distinct template from containers'),
    cards: missing(Object.values(cardKinds), 'select distinct preferred_card_type from cards'),
    properties: missing(propertyTypes, 'select distinct type from item_properties'),
    clicks: missing(clicks, `select distinct actions ->> 'click' from item_properties`),
  }).toEqual({ containers: [], rows: [], cards: [], properties: [], clicks: [] });

  // Takes all that follows "from", so that a condition or a join can be part of it.
  const has = (sql: string) => db.prepare(`select count(*) from ${sql}`).pluck().get();
  expect(has('containers where campus is not null')).toBeGreaterThan(0);
  // A list whose only child is one item, which the app may meet as a special case of a list.
  expect(has('containers where child_item_count = 1 and child_container_count = 0')).toBeGreaterThan(0);
  expect(has('places where latitude is null')).toBeGreaterThan(0);
  // Both sides must hold at once: the item has a feed id, and a list that links to it is a feed.
  expect(
    has(`container_children join items on uuid = child
      where feed_guid is not null and parent in (select uuid from containers where is_feed)`),
  ).toBeGreaterThan(0);
  // Talks are stored under the type "podcast".
  expect(has(`items where type = 'podcast'`)).toBeGreaterThanOrEqual(260);
  db.close();
});

describe.each(demoChurches)('what $keyword publishes next', ({ keyword }) => {
  const open = (name: string) => new Database(publishedFile(keyword, name, { now })!);
  // Names of the tabs in the order of their positions; the comparison below depends on that order.
  const tabs = `select name from containers join container_children on child = uuid where parent =
    (select child from container_children where parent = '*') order by position`;
  const colour = `select val from settings where id = 'ui.color.primary'`;
  const items = 'select distinct name from items';

  test('keeps the rules, has another colour, a second tab of its own and one entry less', () => {
    // These databases shadow the Date called now, but only within this test: open was defined
    // outside it and still passes the Date.
    const [now, next] = [open('1'), open('2')];
    // Keeps the rules that are broken, so the failure shows each rule's name with its query.
    expect(breaches.filter(([, sql]) => next.prepare(sql).all().length)).toEqual([]);
    expect(column(next, colour)).not.toEqual(column(now, colour));
    // Takes the second tab out of a copy and expects the rest unchanged and in order: A, X, B must
    // become the A, B of version 1.
    expect(column(next, tabs).toSpliced(1, 1)).toEqual(column(now, tabs));
    const [before, after] = [column(now, items), column(next, items)];
    // Counts names rather than rows, since the dates of a recurring event share a name. Entries
    // that are new in version 2 don't matter here.
    expect(before.filter(name => !after.includes(name))).toHaveLength(1);
    expect(column(next, `select name from pragma_table_info('containers')`)).not.toContain('giving_link');
  });

  test('is broken after that', () => {
    // The file itself opens; preparing the query is what throws, because SQLite looks up the table
    // when it compiles the statement.
    expect(() => open('3').prepare('select * from campus')).toThrow('no such table');
  });
});

test('Northgate is as large as lists can get', () => {
  const db = opened('northgate');
  const count = (from: string) => db.prepare(`select count(*) from ${from}`).pluck().get();
  // The items include one row for each date of a recurring event, not one for each entry in the
  // source.
  expect([count('items'), count('events'), count('places')]).toEqual([20_000, 2_000, 1_000]);
  expect(db.prepare('select max(child_item_count) from containers').pluck().get()).toBe(8_000);
  db.close();
});

// Links and notes refer to ids, so an id of today must still exist in the file that is written a
// day later.
test('yesterday’s links and notes still fit', () => {
  const [today, tomorrow] = [opened('meadow'), opened('meadow', new Date('2026-03-05T12:00:00Z'))];
  for (const table of ['containers', 'items', 'item_properties']) {
    const known = column(tomorrow, `select uuid from ${table}`);
    // Looks in one direction only: tomorrow's file may add ids but not lose any.
    expect(column(today, `select uuid from ${table}`).filter(uuid => !known.includes(uuid))).toEqual([]);
  }
});

describe('a source with a mistake', () => {
  // Puts the entries into an extra last tab of a copy, so the shared church stays as it is for the
  // other cases.
  const withTab = (...has: Parameters<typeof list>[2]): Church => ({
    ...meadow,
    tabs: [...meadow.tabs, list('Another tab', {}, has)],
  });

  // Mistakes that the type checker would refuse are cast past it, since the generator must catch
  // them at run time too. The first pattern also requires the source file and line at the start of
  // the message.
  test.each([
    [
      'a name used twice',
      talk(1, 'Hanne Larkin', '', ''),
      /^server\/churches\/meadow\/church\.ts:\d+.*"Hanne Larkin" is the name of two/,
    ],
    ['a missing picture', page('Attic', { picture: 'attic' }), /"Attic" has the missing picture "attic"/],
    [
      'an unreadable time',
      event('Walk', 'next Sonday 10:00', {}),
      /"Walk" can't read the time "next Sonday 10:00"/,
    ],
    ['an unknown part', page('Attic', { txet: 'Dark.' } as object), /"Attic" has the unknown part "txet"/],
    [
      'an unknown list',
      { name: 'Attic', shows: 'atics', has: [] } as never,
      /"Attic" has the unknown word "atics"/,
    ],
    ['an unknown campus', list('Attic', { campus: 'Roof' }, []), /"Attic" names the unknown campus "Roof"/],
  ])('%s stops with the file and the entry', (_, entry, message) => {
    expect(() => contentFile(withTab(entry), { now })).toThrow(message);
  });
});

test('older and odd files lack tables and columns or hold changed rows', () => {
  // Leaving out search_items.parent also covers the indices: one that needs a missing column has
  // to be skipped, or creating it would throw.
  const db = new Database(
    contentFile(meadow, {
      now,
      version: 'old',
      without: ['cards', 'containers.giving_link', 'search_items.parent'],
      // Runs on the finished rows just before they are written, so counts and links that were
      // derived earlier keep their old values.
      change: rows => {
        rows.items.length = 1;
        rows.items[0]!.images = 'not JSON';
      },
    }),
  );
  const tables = column(db, `select name from sqlite_master where type = 'table'`);
  // Only the whole table that was named is gone; naming a column leaves its table in place.
  expect(tableNames.filter(name => !tables.includes(name))).toEqual(['cards']);
  expect(column(db, `select name from pragma_table_info('containers')`)).not.toContain('giving_link');
  expect(column(db, 'select images from items')).toEqual(['not JSON']);
});
