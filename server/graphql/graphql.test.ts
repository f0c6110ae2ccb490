// Tests the GraphQL API and the statements over HTTP.
import { decodePDFRawStream, type PDFArray, PDFDocument, type PDFRawStream } from '@cantoo/pdf-lib';
import Database from 'better-sqlite3';
import { idOf } from '@/server/content/addresses';
import { createIdentity, findByNumber, type Identity } from '@/server/identity/state';
import { issueTokens } from '@/server/identity/tokens';
import { type RunningServer, startServer } from '@/server/startServer';
import type { Switches } from '@/server/world';

const lighthouse = idOf('lighthouse');
const northgate = idOf('northgate');

let server: RunningServer;
let hannah: string;
let tobias: string;
let anonymous: string;

// Every test gets a server of its own, so what one test changes doesn't reach the next. Port 0
// lets the system pick a free port. The fixed `now` decides which statements exist, whereas links
// and new gifts go by `Date.now()`. Some tests mock that, which works because the server runs in
// their own process.
beforeEach(async () => {
  server = await startServer({ port: 0, now: new Date('2026-03-11T10:00:00Z') });
  const { identity } = server.world;
  const signIn = (who: Identity) => {
    identity.identities.set(who.key, who);
    who.church = lighthouse;
    return issueTokens(identity, who, 600).access_token;
  };
  const member = (number: string) => findByNumber(identity, { country_code: 'USA', number })!;
  anonymous = signIn(createIdentity({ is_anonymous: true }));
  tobias = signIn(member('202 555 0102'));
  hannah = signIn(member('202 555 0101'));
});
// Without the restore, a mocked clock would carry over into the next test and its tokens.
// Returning the promise makes Jest wait until the server has stopped.
afterEach(() => {
  jest.restoreAllMocks();
  return server.stop();
});

const send = (token: string, query: string, variables: object = {}) =>
  fetch(`${server.url}/graphql`, {
    method: 'POST',
    headers: { authorization: `Bearer ${token}` },
    body: JSON.stringify({ query, variables }),
  });

const ask = async (token: string, query: string, variables?: object) =>
  (await send(token, query, variables)).json();

const switchTo = (graphql: Switches['graphql']) =>
  fetch(`${server.url}/demo/switches`, { method: 'PUT', body: JSON.stringify({ graphql }) });

const listBookmarks = `query ($church: GUID!) {
  getAllBookmarksForAppIdentity(applicationUuid: $church) {
    id target { itemUuid containerUuid itemFeedGuid } snapshot { title image }
  }
}`;
const addBookmark =
  'mutation AddBookmark($bookmark: BookmarkInput!) { createBookmark(bookmark: $bookmark) { id } }';
const removeBookmark =
  'mutation RemoveBookmark($id: String!) { deleteBookmark(id: $id) { ... on Bookmark { id } removed } }';
const listStatements = `query ($keys: [String!]!, $size: Int!) {
  givingStatements(organizationKeys: $keys, paging: { size: $size }) {
    __typename
    ... on CursorPagedOutputOfGivingStatementResult {
      totals { unreadCount }
      items { givingStatementKey firstDownloadedOn givingStatementRun { name periodFrom periodType } }
    }
  }
}`;
/**
 * `viewUri` is selected on success alone, so a failure comes back as nothing but its `__typename`,
 * which is what the tests compare.
 */
const requestDownload = `mutation ($key: String!, $church: String!) {
  generateGivingStatementDownloadUriForUser(givingStatementKey: $key, organizationKey: $church) {
    __typename
    ... on GivingStatementDownloadSuccess { viewUri }
  }
}`;
const listGifts = `query ($size: Int!, $after: String) {
  individual(organizationKey: "lighthouse") {
    givingTransactions(cursor: { size: $size, after: $after }) {
      items { donorPlatformId }
      paging { last hasNextPage totalItemCount }
    }
  }
}`;
const getTotals = `query ($zone: String!, $years: [Int]!) {
  individual(organizationKey: "lighthouse") {
    givingAnnualTotals(olsonTimezoneId: $zone, years: $years) { totalsByYear { year amounts { amount currency } } }
  }
}`;

interface StatementPage {
  totals: { unreadCount: number };
  items: {
    givingStatementKey: string;
    firstDownloadedOn: string | null;
    givingStatementRun: { name: string; periodFrom: string; periodType: string };
  }[];
}

interface GiftPage {
  items: { donorPlatformId: string }[];
  paging: { last: string; hasNextPage: boolean; totalItemCount: number };
}

const bookmarksOf = async (token: string, church = lighthouse) =>
  (await ask(token, listBookmarks, { church })).data.getAllBookmarksForAppIdentity;
const statementsOf = async (token: string): Promise<StatementPage> =>
  (await ask(token, listStatements, { keys: ['lighthouse'], size: 50 })).data.givingStatements;
const downloadUrl = async (token: string, key: string, church = 'lighthouse') =>
  (await ask(token, requestDownload, { key, church })).data.generateGivingStatementDownloadUriForUser;
const totalsOf = async (token: string, zone: string, years: number[]) =>
  (await ask(token, getTotals, { zone, years })).data.individual.givingAnnualTotals.totalsByYear;

describe('statements', () => {
  // Gets the texts of a PDF in the order in which they are drawn. It expects each page to hold an
  // array of content streams, with the texts in the first one as hexadecimal strings before the
  // operator `Tj`. Each pair of digits is one byte and becomes one character: `<546F74616C> Tj`
  // gives 'Total'. A font with two-byte codes would come out garbled.
  async function readTexts(url: string): Promise<string[]> {
    const pdf = await PDFDocument.load(await (await fetch(url)).arrayBuffer());
    return pdf.getPages().flatMap(({ node }) => {
      const content = (node.Contents() as PDFArray).lookup(0) as PDFRawStream;
      const operators = Buffer.from(decodePDFRawStream(content).decode()).toString('latin1');
      return [...operators.matchAll(/<([\dA-F]+)> Tj/g)].map(([, hex]) =>
        Buffer.from(hex!, 'hex').toString('latin1'),
      );
    });
  }

  // Rounds because the product may miss the whole number: 19.99 * 100 is 1998.9999999999998.
  // '$1,234.50' becomes 123450.
  const centsOf = (amount: string) => Math.round(Number(amount.replace(/[$,]/g, '')) * 100);
  const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

  // Takes the figures from the finished PDFs, so the tests check what a reader sees. It marks each
  // statement as read on the way.
  async function read(token: string) {
    const { items } = await statementsOf(token);
    return Promise.all(
      items.map(async ({ givingStatementKey, givingStatementRun: run }) => {
        const texts = await readTexts((await downloadUrl(token, givingStatementKey)).viewUri);
        // Relies on the order of drawing: an amount comes right after its label.
        const amountAfter = (label: string) => centsOf(texts[texts.indexOf(label) + 1]!);
        // A gift's row begins with a text such as '05 Mar 2025 · ', and the text after it is the
        // amount. So a match at `index` yields `index + 1`, and other texts yield nothing.
        const rows = texts.flatMap((text, index) => (/^\d\d \w{3} \d{4} · /.test(text) ? index + 1 : []));
        return {
          year: Number(run.periodFrom.slice(0, 4)),
          isAnnual: run.periodType === 'ANNUAL',
          texts,
          rows: sum(rows.map(row => centsOf(texts[row]!))),
          subtotals: amountAfter('Tax-deductible funds') + amountAfter('Other funds'),
          total: amountAfter('Total'),
        };
      }),
    );
  }

  // The tokens are wrapped in functions because Jest reads this table while it collects the tests,
  // before `beforeEach` has set `hannah` and `tobias`. Read directly, they would be undefined.
  test.each([
    ['Hannah', () => hannah, 24],
    ['Tobias', () => tobias, 1],
  ])(
    'each of %s’s PDFs adds up, like quarters to their year and a year to its total',
    async (_, token, count) => {
      const statements = await read(token());
      expect(statements).toHaveLength(count);
      for (const { texts, rows, subtotals, total } of statements) {
        // The first text stands on both sides only so that a failure shows which statement it was.
        expect([texts[0], rows, subtotals]).toEqual([texts[0], total, total]);
        expect(texts).toContain('This is a sample and no tax receipt.');
      }
      for (const { year, total } of statements.filter(({ isAnnual }) => isAnnual)) {
        const quarters = statements.filter(it => it.year === year && !it.isAnnual);
        if (quarters.length > 0) expect([year, sum(quarters.map(it => it.total))]).toEqual([year, total]);
        // In the first zone a year begins 14 hours before it does in UTC, in the second 11 hours
        // after. A demo gift within those 25 hours would count in one zone and not in the other,
        // while the statement's total has to match both.
        for (const zone of ['Pacific/Kiritimati', 'Pacific/Pago_Pago']) {
          const [{ amounts }] = await totalsOf(token(), zone, [year]);
          expect(amounts).toEqual([{ amount: (total / 100).toFixed(2), currency: 'CAD' }]);
        }
      }
    },
  );

  test('a statement is read once it has been downloaded, at a URL that soon expires', async () => {
    const { totals, items } = await statementsOf(hannah);
    const unread = items.filter(({ firstDownloadedOn }) => !firstDownloadedOn);
    expect([totals.unreadCount, unread.map(it => it.givingStatementRun.name)]).toEqual([
      2,
      ['Annual Statement 2025', 'Quarterly Statement Q4 2025'],
    ]);
    const { viewUri } = await downloadUrl(hannah, unread[0]!.givingStatementKey);
    // With this cookie the request fails altogether. Neither that nor asking for the URL counts as
    // a download, so two statements are still unread, and only the completed GET below brings the
    // count to 1.
    await expect(fetch(viewUri, { headers: { cookie: 'phone=offline' } })).rejects.toThrow();
    expect((await statementsOf(hannah)).totals.unreadCount).toBe(2);
    expect((await fetch(viewUri)).headers.get('cache-control')).toBe('no-store');
    expect((await statementsOf(hannah)).totals.unreadCount).toBe(1);

    // The inner `Date.now()` already runs on the spy, which still passes the call to the real
    // clock. A link lasts five minutes and expires only once its time is past, so the extra
    // millisecond matters if none has gone by since it was issued.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5 * 60_000 + 1);
    expect((await fetch(viewUri)).status).toBe(404);
  });

  test('nobody gets another’s statement, or one by another church’s name', async () => {
    const { givingStatementKey: key } = (await statementsOf(hannah)).items[0]!;
    const failure = { __typename: 'GivingStatementDownloadFailure' };
    expect(await downloadUrl(tobias, key)).toEqual(failure);
    // Fails for another reason than the line before: `key` isn't among the statements of `tobias`,
    // whereas Northgate has no statements, so the key isn't even looked up.
    expect(await downloadUrl(hannah, key, 'northgate')).toEqual(failure);
    expect(
      (await ask(hannah, listStatements, { keys: ['northgate'], size: 1 })).data.givingStatements,
    ).toEqual({
      __typename: 'GivingStatementFailure',
    });
  });
});

describe('authorization', () => {
  const supported = (church: string) => `{ isGivingStatementsSupported(organizationKey: "${church}") }`;
  const individual = (church: string) => `{ individual(organizationKey: "${church}") { identityKey } }`;

  test('a token that is missing, forged or expired gets 401', async () => {
    expect((await send('', supported('lighthouse'))).status).toBe(401);
    expect((await send(`${hannah}x`, supported('lighthouse'))).status).toBe(401);
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 601_000);
    expect((await send(hannah, supported('lighthouse'))).status).toBe(401);
  });

  // An expected `undefined` stands for a refusal with one error, and any other value for an answer
  // without errors. The anonymous identity may ask for support, as that question is about the
  // church and not about a member.
  test.each<[string, () => string, string, object | undefined, unknown]>([
    ['an anonymous identity asks for support', () => anonymous, supported('lighthouse'), {}, true],
    ['Northgate has no statements', () => hannah, supported('northgate'), {}, false],
    [
      'an anonymous identity lists bookmarks',
      () => anonymous,
      listBookmarks,
      { church: lighthouse },
      undefined,
    ],
    ['an anonymous identity removes one', () => anonymous, removeBookmark, { id: 'x' }, undefined],
    ['an anonymous identity asks for gifts', () => anonymous, individual('lighthouse'), {}, undefined],
    ['a church isn’t entitled to giving', () => hannah, individual('grace'), {}, undefined],
    [
      'a church isn’t entitled to bookmarks',
      () => hannah,
      listBookmarks,
      { church: idOf('meadow') },
      undefined,
    ],
    ['a church is unknown', () => hannah, supported('nowhere'), {}, undefined],
  ])('%s', async (_, token, query, variables, expected) => {
    const { data, errors } = await ask(token(), query, variables);
    const answer = Object.values(data ?? {})[0] ?? undefined;
    expect([answer, errors?.length]).toEqual([expected, expected === undefined ? 1 : undefined]);
  });
});

describe('bookmarks', () => {
  // The id begins with the church's id. A removal sends nothing else, so the server finds the
  // church through it.
  const bookmark = {
    id: `${lighthouse}úI:${idOf('talk')}`,
    applicationUuid: lighthouse,
    addedAt: '2026-03-11T09:00:00.000Z',
    target: { containerUuid: idOf('list'), itemUuid: idOf('talk') },
    snapshot: { title: 'A talk' },
  };

  test('a change that is sent twice is made once, for its user and church alone', async () => {
    for (const _ of ['first', 'again']) await ask(hannah, addBookmark, { bookmark });
    const counts = async () =>
      Promise.all([bookmarksOf(hannah), bookmarksOf(hannah, northgate), bookmarksOf(tobias)]).then(lists =>
        lists.map(({ length }) => length),
      );
    // Though sent twice, the bookmark adds just one to the 6 that the demo starts with.
    // Northgate's 300 and the 2 of `tobias` stay as they are.
    expect(await counts()).toEqual([7, 300, 2]);
    for (const _ of ['first', 'again']) {
      // The second removal finds nothing to remove and still answers `removed: true`, so a client
      // may repeat a change whose answer it has lost.
      const { data } = await ask(hannah, removeBookmark, { id: bookmark.id });
      expect(data.deleteBookmark).toEqual({ id: bookmark.id, removed: true });
    }
    expect(await counts()).toEqual([6, 300, 2]);
    expect(server.world.recorder.operations).toMatchObject(
      expect.arrayContaining([expect.objectContaining({ name: 'AddBookmark', user: 'Hannah Marsh' })]),
    );
  });

  test('the demo’s are of entries that exist, but for one that is gone and one with a new uuid', async () => {
    const missing: unknown[] = [];
    for (const [church, keyword] of [
      [lighthouse, 'lighthouse'],
      [northgate, 'northgate'],
    ] as const) {
      const file = await fetch(`${server.url}/content/${keyword}/1`);
      // better-sqlite3 opens the downloaded file straight from memory. `pluck` makes `get` return
      // the first column instead of a row, so the queries below give 1 or undefined.
      const content = new Database(Buffer.from(await file.bytes()));
      const isThere = content
        .prepare('select 1 from container_children where parent = ? and child = ?')
        .pluck();
      const isInFeed = content.prepare('select 1 from items where feed_guid = ?').pluck();
      const all = [...(await bookmarksOf(hannah, church)), ...(await bookmarksOf(tobias, church))];
      for (const { target, snapshot } of all) {
        if (snapshot.image) expect((await fetch(JSON.parse(snapshot.image)[0].sqr)).status).toBe(200);
        // A bookmark is in order if its container still lists its item. For the rest, the feed
        // guid tells two cases apart: 1 means that the item lives on under a new uuid, undefined
        // that it is gone.
        if (isThere.get(target.containerUuid, target.itemUuid)) continue;
        missing.push([snapshot.title, isInFeed.get(target.itemFeedGuid)]);
      }
      content.close();
    }
    expect(missing).toEqual([
      ['The weather glass', undefined],
      ['Up to the neck', 1],
    ]);
  });
});

test('a gift that arrives comes first, shifts no page and counts', async () => {
  const pageAfter = async (after?: string): Promise<GiftPage> =>
    (await ask(hannah, listGifts, { size: 20, after })).data.individual.givingTransactions;
  const idsOf = ({ items }: GiftPage) => items.map(it => it.donorPlatformId);
  // In whatever year the test runs, the new gift follows the newest one of the demo.
  jest.spyOn(Date, 'now').mockReturnValue(0);
  const [before] = await totalsOf(hannah, 'UTC', [2026]);
  // The first page is read before the gift arrives and the others after it. If paging went by
  // offset, the gift would push each item back by one, and the last of a page would turn up again
  // on the next.
  let page = await pageAfter();
  const ids = idsOf(page);
  expect((await fetch(`${server.url}/demo/gifts`, { method: 'POST' })).status).toBe(200);
  while (page.paging.hasNextPage) {
    page = await pageAfter(page.paging.last);
    ids.push(...idsOf(page));
  }
  // No id came twice, and the only gift not seen is the new one: the last page's total was counted
  // after it arrived, hence the + 1. This needs a member with more than one page of 20 gifts.
  expect([new Set(ids).size, ids.length + 1]).toEqual([ids.length, page.paging.totalItemCount]);
  expect(ids).not.toContain(idsOf(await pageAfter())[0]);
  const [after] = await totalsOf(hannah, 'UTC', [2026]);
  expect(Number(after.amounts[0].amount) - Number(before.amounts[0]?.amount ?? 0)).toBe(25);
});

test('the switch makes calls, bookmark changes or statements fail, and nothing else', async () => {
  const answers = async () => {
    // A change, a call for statements and a plain read, in the order of the answers in `expected`.
    // The id 'x' belongs to no church, which a removal accepts, so the calls leave the bookmarks
    // as they are.
    const replies = [
      await send(hannah, removeBookmark, { id: 'x' }),
      await send(hannah, listStatements, { keys: ['lighthouse'], size: 1 }),
      await send(hannah, listGifts, { size: 1 }),
    ];
    return Promise.all(
      replies.map(async reply => {
        const { data, errors } = await reply.json();
        if (!reply.ok) return reply.status;
        return errors ? 'error' : (data.givingStatements?.__typename ?? 'data');
      }),
    );
  };
  const page = 'CursorPagedOutputOfGivingStatementResult';
  const expected = {
    failCalls: [503, 503, 503],
    refuseWrites: ['error', page, 'data'],
    failStatements: ['data', 'GivingStatementFailure', 'data'],
  };
  for (const name of Object.keys(expected) as (keyof typeof expected)[]) {
    await switchTo(name);
    expect([name, await answers()]).toEqual([name, expected[name]]);
  }
  await switchTo(null);
  expect(await answers()).toEqual(['data', page, 'data']);
});

// These are mistakes of the caller and get 400, unlike an unknown church, which is refused with a
// GraphQL error. 'lighthouse' is malformed here because bookmarks take a church's id and not its
// keyword.
test.each([
  ['text that is no GraphQL', 'query {', {}],
  ['an unknown field', '{ getBookmark }', {}],
  ['a missing variable', listBookmarks, {}],
  ['a malformed id', listBookmarks, { church: 'lighthouse' }],
  ['an unknown time zone', getTotals, { zone: 'Mars/Olympus', years: [2025] }],
  ['an unknown cursor', listGifts, { size: 5, after: 'x' }],
])('%s is reported as a wrong call', async (_, query, variables) => {
  expect((await send(hannah, query, variables)).status).toBe(400);
  expect(server.world.recorder.wrongCalls).toMatchObject([{ call: 'POST /graphql' }]);
});
