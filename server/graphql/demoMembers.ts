// The bookmarks and gifts that the demo's two members have from the start. Everybody else has none.
import { DateTime } from 'luxon';
import { chance } from '@/server/chance';
import { church as lighthouse } from '@/server/churches/lighthouse/church';
import { church as northgate } from '@/server/churches/northgate/church';
import { Addresses, idOf } from '@/server/content/addresses';
import type { Church, Item, List } from '@/server/content/source';
import { type BookmarkRecord, createBookmarkId } from './bookmarks';
import type { Gift } from './gifts';
import type { Membership } from './state';
import { publishedOn, statementsOf } from './statements';

/** What a member has from the start, by the church's keyword. */
export type FirstContents = Record<string, (now: Date) => Partial<Membership>>;

/**
 * The drafts lack a day and a key because both depend on the present moment: the makers set the
 * day, and `numbered` gives the keys once the gifts are sorted.
 */
type Draft = Omit<Gift, 'key' | 'givenOn'>;
type DatedDraft = Omit<Gift, 'key'>;
/** The day of the month first. Each keeps away from the month's ends, so that every time zone has it in the same period. */
type DraftOfMonth = [day: number, gift: Draft];

/**
 * Takes whole dollars and stores cents, so 150 becomes 15000. `more` is spread last and can
 * therefore override any of the other fields.
 */
const dollars = (amount: number, fund: string, method: Gift['method'], more?: Partial<Draft>): Draft => ({
  cents: amount * 100,
  fund,
  method,
  ...more,
});

/** By the calendar's month. */
const everyYear: Record<number, DraftOfMonth> = {
  3: [14, dollars(150, 'Roof', 'bank')],
  7: [11, dollars(85, 'Camp fee', 'card')],
  10: [18, dollars(200, 'Roof', 'cheque')],
  12: [20, dollars(40, 'Roof', 'cash')],
};

/** By how many months ago it was. */
const lately: Record<number, DraftOfMonth[]> = {
  1: [[22, dollars(20, 'New stove', 'cash')]],
  2: [[5, dollars(120, 'General', 'card', { status: 'FAILED', isScheduled: true })]],
  4: [
    [16, dollars(500, 'New stove', 'card', { wasRefunded: true })],
    [17, dollars(500, 'New stove', 'card', { isRefund: true })],
    [17, dollars(50, 'New stove', 'card')],
  ],
  6: [[21, dollars(75, 'New stove', 'cheque')]],
  8: [
    [
      13,
      dollars(180, 'General', 'goods', {
        description: 'A chest freezer for the Saturday Kitchen, hardly used',
      }),
    ],
  ],
};

/**
 * Seconds and milliseconds are fixed too, so that all the times are written in the same form.
 * `numbered` compares them as text.
 */
const timeOfDay = { hour: 15, minute: 20, second: 0, millisecond: 0 };

/** The days before the present one, the latest first, without those at the ends of a month. */
function* daysBefore(now: DateTime) {
  // The loop has no end, so callers must draw single values and never spread the generator.
  for (let day = now.set(timeOfDay).minus({ days: 1 }); ; day = day.minus({ days: 1 })) {
    // Days 4 to 26 pass. On 2 May the first value is therefore 26 April, not 1 May.
    if (day.day > 3 && day.day < 27) yield day.toISO()!;
  }
}

function giftsToLighthouse(now: DateTime): DatedDraft[] {
  // Index 0 is the present month. Its drafts may lie in the future, and `numbered` drops those.
  const months = Array.from({ length: 60 }, (_, monthsAgo) => {
    const month = now.startOf('month').minus({ months: monthsAgo });
    // The monthly gift rose from 95 to 120 dollars: 30 months ago it was still 95, 29 months ago
    // it was 120.
    const monthly = dollars(monthsAgo < 30 ? 120 : 95, 'General', 'card', { isScheduled: true });
    const drafts: (DraftOfMonth | undefined)[] = [
      // The one that failed was paid three days later.
      [monthsAgo === 2 ? 8 : 5, monthly],
      everyYear[month.month],
      ...(lately[monthsAgo] ?? []),
    ];
    // `everyYear` has no entry for most months, and the gap it leaves has to go before the pairs
    // are taken apart.
    return drafts
      .filter(draft => draft !== undefined)
      .map(([day, gift]) => ({ ...gift, givenOn: month.set({ day, ...timeOfDay }).toISO()! }));
  });
  const yesterday = daysBefore(now).next().value!;
  const latest = { ...dollars(60, 'New stove', 'bank', { status: 'PROCESSING' }), givenOn: yesterday };
  // The order of this list hardly matters, since `numbered` sorts by time. Only gifts of the same
  // moment keep the order they have here.
  return [latest, ...months.flat()];
}

function giftsToNorthgate(now: DateTime): DatedDraft[] {
  const random = chance('gifts to northgate');
  // Relies on `random` staying below its upper bound. A result equal to the length would pick
  // nothing, which the `!` hides from the compiler.
  const one = <T>(of: readonly T[]) => of[Math.floor(random(0, of.length))]!;
  const days = daysBefore(now);
  return Array.from({ length: 1000 }, () => {
    // Passes over one day, so that the gifts fall on every other day that the generator yields.
    // With 23 such days a month, 1000 gifts use 2000 of them and reach back about 87 months.
    days.next();
    // "General" is listed twice to make it twice as likely as each other fund.
    const fund = one(['General', 'General', 'City meals', 'Missions', 'Building']);
    // Rounded up to a multiple of five dollars: 12.3 becomes 13 and gives 65. The highest amount
    // is 250.
    const gift = dollars(5 * Math.ceil(random(0, 50)), fund, one(['card', 'bank', 'cheque']));
    return { ...gift, givenOn: days.next().value! };
  });
}

/**
 * Set in the previous calendar year, so that all three are in the past on whichever day the demo
 * runs.
 */
const giftsOfTobias = (now: DateTime): DatedDraft[] =>
  [
    { month: 2, day: 12, ...dollars(40, 'General', 'card') },
    { month: 6, day: 18, ...dollars(75, 'Roof', 'bank') },
    { month: 11, day: 9, ...dollars(30, 'General', 'cash') },
  ].map(({ month, day, ...gift }) => ({
    ...gift,
    givenOn: now.set({ year: now.year - 1, month, day, ...timeOfDay }).toISO()!,
  }));

function numbered(make: (now: DateTime) => DatedDraft[], now: Date): Gift[] {
  // Comparing text works because both sides are UTC times in the same ISO form, with milliseconds
  // and a final Z. In another zone the offset would break the comparison.
  const past = make(DateTime.fromJSDate(now, { zone: 'utc' })).filter(
    ({ givenOn }) => givenOn < now.toISOString(),
  );
  // The sort is stable, so of two gifts at the same moment the one drafted first stays ahead, as
  // with the refund and the 50 dollars four months ago.
  return past
    .sort((one, other) => other.givenOn.localeCompare(one.givenOn))
    .map((gift, index) => ({ ...gift, key: String(100_000 + past.length - index) }));
}

const isList = (entry: List | Item): entry is List => 'has' in entry;

/**
 * Searches depth first and returns the first match, so a list's name has to be unique in the
 * church for a later one to be found.
 */
function findList(lists: List[], name: string): List | undefined {
  for (const list of lists) {
    const found = list.name === name ? list : findList(list.has.filter(isList), name);
    if (found) return found;
  }
  return undefined;
}

/**
 * `itemUuid` takes the place of the id that is otherwise derived from the name. `isFeed` adds the
 * feed's guid, from which the bookmark's id is then made.
 */
type Bookmarked = Pick<Item, 'name' | 'under' | 'picture'> & { itemUuid?: string; isFeed?: boolean };

function bookmarkIn(church: Church, list: string, item: Bookmarked): Omit<BookmarkRecord, 'addedAt'> {
  const { keyword } = church;
  const { picture } = item;
  // The ids are derived from the names by `idOf`, without looking anything up. That is how a talk
  // which the church no longer has can still be bookmarked.
  const target = {
    containerUuid: idOf(keyword, 'list', list),
    itemUuid: item.itemUuid ?? idOf(keyword, 'item', item.name),
    itemFeedGuid: item.isFeed ? new Addresses(keyword).feedEntry(item.name) : null,
  };
  // The picture is a function because its address depends on the origin of the request. GraphQL's
  // default resolver calls it with the arguments and the context when the field is asked for.
  return {
    id: createBookmarkId(idOf(keyword), target),
    application: { id: idOf(keyword) },
    target,
    snapshot: {
      title: item.name,
      subtitle: item.under ?? null,
      image: picture
        ? (_, { origin }) => JSON.stringify([new Addresses(keyword, origin).picture(picture)])
        : null,
    },
  };
}

function inLighthouse(listName: string, itemName: string, changes?: Partial<Bookmarked>) {
  const item = findList(lighthouse.tabs, listName)?.has.find(({ name }) => name === itemName);
  // Stops with an error if a name here no longer matches the church's source, instead of leaving
  // the bookmark out. A list of that name is refused as well, since only items can be bookmarked
  // here.
  if (!item || isList(item)) throw new Error(`"${listName}" has no "${itemName}" to bookmark`);
  return bookmarkIn(lighthouse, listName, { ...item, ...changes });
}

/** Added a day apart, the first one last. */
const dated = (bookmarks: Omit<BookmarkRecord, 'addedAt'>[], now: Date): BookmarkRecord[] =>
  bookmarks
    .map((bookmark, index) => ({
      ...bookmark,
      addedAt: DateTime.fromJSDate(now, { zone: 'utc' })
        .minus({ days: index + 1 })
        .toISO()!,
    }))
    .toReversed();

function hannahInLighthouse(now: Date) {
  const membership = {
    church: lighthouse,
    gifts: numbered(giftsToLighthouse, now),
    hasQuarterlyStatements: true,
    downloads: new Map<string, string>(),
    bookmarks: dated(
      [
        inLighthouse('Room at the Table', 'A seating plan'),
        inLighthouse('This season', 'If you cook'),
        // Its feed has been set up anew since, which gave the entry another uuid.
        inLighthouse('Five minutes before sleep', 'Up to the neck', {
          isFeed: true,
          itemUuid: idOf(lighthouse.keyword, 'former item', 'Up to the neck'),
        }),
        // The church has withdrawn this talk.
        bookmarkIn(lighthouse, 'Plain Speech', {
          name: 'The weather glass',
          under: 'Everett Downey · James 4:13-17',
          picture: 'series-plain-speech',
        }),
        inLighthouse('Room at the Table', 'Paint over rot'),
        inLighthouse('Room at the Table', 'Martha’s pulse'),
      ],
      now,
    ),
  };
  // The statements are worked out from the membership, so it has to be complete with its gifts
  // first. Only then can `downloads` be filled in.
  const statements = statementsOf(membership, now);
  for (const statement of statements) {
    // Takes the first statement of each type as the newest, which depends on `statementsOf`
    // listing the latest first. That one stays without a download, and the older ones count as
    // downloaded on the day they were published.
    const isNewest = statement === statements.find(({ type }) => type === statement.type);
    if (!isNewest) membership.downloads.set(statement.period, publishedOn(statement).toISO()!);
  }
  return membership;
}

function hannahInNorthgate(now: Date) {
  const talks = findList(northgate.tabs, 'Talks')!.has.filter(entry => !isList(entry));
  // Takes every fifth talk from index 3 up to 299 * 5 + 3 = 1498, so the list needs at least 1499
  // talks. With fewer, `bookmarkIn` would be given undefined and throw.
  const bookmarked = Array.from({ length: 300 }, (_, index) => talks[index * 5 + 3]!);
  return {
    gifts: numbered(giftsToNorthgate, now),
    bookmarks: dated(
      bookmarked.map(talk => bookmarkIn(northgate, 'Talks', talk)),
      now,
    ),
  };
}

const tobiasInLighthouse = (now: Date) => ({
  gifts: numbered(giftsOfTobias, now),
  bookmarks: dated(
    [inLighthouse('This season', 'If you are the guest'), inLighthouse('This season', 'What people told us')],
    now,
  ),
});

/** By their mobile number. */
export const demoMembers: Record<string, FirstContents> = {
  '202 555 0101': { lighthouse: hannahInLighthouse, northgate: hannahInNorthgate },
  '202 555 0102': { lighthouse: tobiasInLighthouse },
};
