// Tests groups' people, search and messages over HTTP.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { GroupMessage, IndividualGroup, MembershipChange } from '@/hmt/core/apiTypes/groupRecords';
import { type Client, groupNamed, type Member, signInAs } from '@/server/hmt/testClient';
import { type RunningServer, startServer } from '@/server/startServer';

/**
 * Replaced before each test, so the helpers below can be called only while a test runs. The tables
 * therefore hold names, and ids are looked up inside the tests.
 */
let server: RunningServer;
// A new server for each test keeps memberships, messages and changed limits from reaching the next
// one. Port 0 lets the system choose a free port, and the fixed time keeps what depends on the
// date the same in every run.
beforeEach(async () => {
  server = await startServer({ port: 0, now: new Date('2026-03-11T15:00:00Z') });
});
afterEach(() => server.stop());

type Who = Member | 'visitor';
const signIn = (who: Who) => signInAs(server, 'lighthouse', who);
const idOf = (name: string) => groupNamed(server, name).id;

/**
 * A visitor has no record of their own, so the missing id becomes 0, which is also the id that the
 * paths expect for them.
 */
const personOf = async (client: Client): Promise<number> => (await client('GET me')).body?.id ?? 0;

/**
 * Built from the client's own id, so a refusal in the table below isn't due to asking for somebody
 * else.
 */
async function membershipPath(client: Client, group: string) {
  return `individuals/${await personOf(client)}/groups/${idOf(group)}`;
}

describe('one’s own membership', () => {
  // The last column is the standing in the reply: null after leaving or declining, and undefined
  // where the request is refused and the reply has no standing. Rows don't build on each other:
  // Hannah's DELETE for Mending Circle starts from the same state as her POST.
  test.each<[Who, string, 'POST' | 'DELETE', number, string | null | undefined]>([
    ['hannah', 'Mending Circle', 'POST', 200, 'MEMBER'],
    ['tobias', 'Saturday Walkers', 'POST', 200, 'MEMBER'],
    ['tobias', 'Chart Room Readers', 'POST', 200, 'REQUESTING'],
    ['tobias', 'The Boat Shed', 'POST', 409, undefined],
    ['miriam', 'Breakwater Table', 'POST', 403, undefined],
    ['visitor', 'Saturday Walkers', 'POST', 403, undefined],
    ['hannah', 'Mending Circle', 'DELETE', 200, null],
    ['miriam', 'Breakwater Table', 'DELETE', 200, null],
    ['hannah', 'Breakwater Table', 'DELETE', 403, undefined],
  ])('%s, "%s": %s gives status %i and %s', async (who, group, method, status, standing) => {
    const client = await signIn(who);
    const path = await membershipPath(client, group);
    const reply = await client(`${method} ${path}`);
    expect([reply.status, reply.body.status]).toEqual([status, standing]);
    // Reading it again must give the very same record, which shows that the change was kept and
    // not just echoed.
    if (status === 200) expect((await client(`GET ${path}`)).body).toEqual(reply.body);
  });

  test('joining gives the new rights at once, and an unanswered request can be withdrawn', async () => {
    const tobias = await signIn('tobias');
    // The rights are read from the reply to the POST itself, so they have to be worked out after
    // the joining, not before.
    const walkers = (await tobias(`POST ${await membershipPath(tobias, 'Saturday Walkers')}`)).body;
    expect(walkers.group).toMatchObject({
      memberCount: 16,
      actions: { canViewGroupMessages: { allowed: true }, canJoinGroup: { allowed: false } },
    });
    const readers = await membershipPath(tobias, 'Chart Room Readers');
    await tobias(`POST ${readers}`);
    // While a request waits, asking again is refused. Withdrawing it makes joining possible again,
    // as the next reply must already say.
    expect((await tobias(`POST ${readers}`)).status).toBe(403);
    expect((await tobias(`DELETE ${readers}`)).body.group.actions.canJoinGroup.allowed).toBe(true);
  });

  test('nobody reads or changes somebody else’s, and a visitor has the id 0', async () => {
    const [tobias, visitor] = [await signIn('tobias'), await signIn('visitor')];
    const group = idOf('Breakwater Table');
    for (const method of ['GET', 'POST', 'DELETE']) {
      // 1 is the id of somebody other than Tobias. Reading is refused like changing, whatever the
      // group.
      expect((await tobias(`${method} individuals/1/groups/${group}`)).status).toBe(403);
    }
    // The record's id joins the person's and the group's, so a visitor's begins with 0. There is a
    // record even without a person, but its `individual` is left out altogether.
    const { body } = await visitor(`GET individuals/0/groups/${group}`);
    expect(body).toMatchObject({ id: `0:${group}`, individualId: 0, status: null });
    expect(body).not.toHaveProperty('individual');
  });
});

describe('members', () => {
  const names = ({ body }: { body: IndividualGroup[] }) => body.map(({ individual }) => individual?.name);

  // Hannah leads the group and Tobias isn't in it: he sees its leaders, but neither its members
  // nor the requests. 'mar' finds both a first and a last name, regardless of case, and the status
  // filter then drops Hannah, who isn't a plain member.
  test('the lists of people are sorted by name, and show to those who may see them', async () => {
    const [hannah, tobias] = [await signIn('hannah'), await signIn('tobias')];
    const list = (client: Client, path: string) => client(`GET groups/${idOf('Breakwater Table')}/${path}`);
    expect(names(await list(hannah, 'leaders'))).toEqual(['Beth Langille', 'Hannah Marsh']);
    expect(names(await list(hannah, 'requesting'))).toEqual(['Denise Amirault', 'Kofi Asante']);
    expect(names(await list(hannah, 'members?name=mar'))).toEqual(['Hannah Marsh', 'Marion Swinimer']);
    expect(names(await list(hannah, 'members?status=member&name=mar'))).toEqual(['Marion Swinimer']);
    expect(names(await list(tobias, 'leaders'))).toHaveLength(2);
    expect([(await list(tobias, 'members')).status, (await list(tobias, 'requesting')).status]).toEqual([
      403, 403,
    ]);
  });

  // Returns a function with the same parameters as `add` and `remove`, so that a row of the table
  // can hold any of the three.
  const change = (status: string) => (client: Client, group: number, id: number) =>
    client(`PUT groups/${group}/members`, { ids: [id], status });
  const add = (client: Client, group: number, id: number) =>
    client(`POST groups/${group}/members`, { ids: [id] });
  const remove = (client: Client, group: number, id: number) =>
    client(`DELETE groups/${group}/members?ids[]=${id}`);

  // The fourth column is the standing afterwards. If the change is refused, it is the one from
  // before: Clarence stays MEMBER, and Tobias, who isn't in the group, has null. The second column
  // serves just the title.
  test.each([
    ['Miriam Corkum', 'made a leader', change('LEADER'), 'LEADER', undefined],
    ['Beth Langille', 'made a member', change('MEMBER'), 'MEMBER', undefined],
    ['Denise Amirault', 'accepted', change('MEMBER'), 'MEMBER', undefined],
    ['Denise Amirault', 'declined', remove, null, undefined],
    ['Tobias Lund', 'added', add, 'MEMBER', undefined],
    ['Miriam Corkum', 'removed', remove, null, undefined],
    ['Clarence Mosher', 'made a leader', change('LEADER'), 'MEMBER', 'needs an email address'],
    ['Tobias Lund', 'accepted', change('MEMBER'), null, 'no longer in this group'],
    ['Miriam Corkum', 'added', add, 'MEMBER', 'already in this group'],
    ['Hannah Marsh', 'removed', remove, 'MAIN_LEADER', 'is the owner'],
    ['Hannah Marsh', 'made a member', change('MEMBER'), 'MAIN_LEADER', 'is the owner'],
  ])('%s, %s', async (name, _, act, status, reason) => {
    const hannah = await signIn('hannah');
    const [person] = (await hannah(`GET individuals?name=${encodeURIComponent(name)}`)).body;
    // The reply has an entry for each id sent, here one. A refusal for one person comes as an
    // ERROR message in that entry, so that others in the same request can still succeed.
    const [result] = (await act(hannah, idOf('Breakwater Table'), person.id)).body as MembershipChange[];
    expect(result).toMatchObject({ individualId: person.id, status });
    expect(result!.messages).toEqual(
      reason ? [{ type: 'ERROR', text: expect.stringContaining(reason) }] : [],
    );
  });

  test('children don’t lead, a full group takes nobody, and members change nobody', async () => {
    const [hannah, miriam] = [await signIn('hannah'), await signIn('miriam')];
    const group = groupNamed(server, 'Breakwater Table');
    const [ivy] = (await hannah('GET individuals?name=Ivy%20Marsh')).body;
    // She has to be in the group first; otherwise the next change would fail for that reason and
    // not for her age.
    await add(hannah, group.id, ivy.id);
    expect((await change('LEADER')(hannah, group.id, ivy.id)).body[0]).toMatchObject({
      actions: { canBecomeGroupLeader: { allowed: false } },
      messages: [{ text: expect.stringContaining('too young') }],
    });
    // Set directly in the server's state, which the next request sees. It has to come after Ivy is
    // added, as she takes a place too. One place is then left for the two who asked, so the first
    // is accepted and the second stays REQUESTING.
    group.places = 16;
    const requesting = (await hannah(`GET groups/${group.id}/requesting`)).body as IndividualGroup[];
    const ids = requesting.map(({ individualId }) => individualId);
    const { body } = await hannah(`PUT groups/${group.id}/members`, { ids, status: 'MEMBER' });
    expect(body.map(({ status }: MembershipChange) => status)).toEqual(['MEMBER', 'REQUESTING']);
    // Without the right to manage the group, the whole request is refused, unlike the refusals for
    // single people above.
    for (const act of [add, remove, change('MEMBER')]) {
      expect((await act(miriam, group.id, 1)).status).toBe(403);
    }
  });
});

describe('the search', () => {
  const is = (id: string, operator: string, value?: unknown) => ({ id, operator, value });

  // Each row has a filter and the names it finds, in the order of the reply. A filter is either
  // one condition or a list of them under 'and' or 'or'. Ids are accepted as numbers and as text,
  // as in ['1', '2'], and the search term ignores case. A condition that no group meets gives an
  // empty list, not an error.
  test.each([
    [is('search_term', 'contains_like', 'WALK'), ['Saturday Walkers']],
    [is('childcare', 'is_set'), ['Kirk Hill Suppers', 'Room 4 Coffee']],
    [is('campus_id', 'in', [3]), ['Far Shore', 'Night Shift']],
    [is('group_id', 'in', ['1', '2']), ['Chart Room Readers', 'Early Boats']],
    [is('custom_1', 'in', [2]), ['Late Ferry']],
    [is('custom_2', 'in', [1]), []],
    [
      {
        operator: 'and',
        conditions: [is('meet_day_id', 'in', [7]), is('meet_time_id', 'in', [2]), is('area_id', 'in', [1])],
      },
      ['The Boat Shed'],
    ],
    [
      {
        operator: 'and',
        conditions: [is('meet_day_id', 'in', [7]), is('group_type_id', 'in', [3]), is('has_room', 'is_set')],
      },
      ['Saturday Walkers'],
    ],
    [
      {
        operator: 'or',
        conditions: [
          is('coach_id', 'equal', 1),
          is('director_id', 'equal', 1),
          is('owner_id', 'equal', 1),
          is('individual_status_id', 'in', {
            individualId: 1,
            statusOp: 'in',
            statusValue: ['INVITED', 'LEADER', 'MEMBER', 'REQUESTING'],
          }),
        ],
      },
      ['Breakwater Table', 'Harbour Voices', 'Mending Circle'],
    ],
  ])('%j', async (filters, groups) => {
    const hannah = await signIn('hannah');
    const configuration = { columns: ['member_count'], individualGroupsId: true };
    const { body } = await hannah('POST search/individual_groups/results', { filters, configuration });
    expect(body.map(({ group }: IndividualGroup) => group!.name)).toEqual(groups);
  });

  test('visitors find every group, but nobody finds out who is in one', async () => {
    const [visitor, tobias] = [await signIn('visitor'), await signIn('tobias')];
    const path = 'POST search/individual_groups/results';
    // Without conditions every group is found, even by somebody who isn't signed in.
    expect((await visitor(path, { filters: {} })).body).toHaveLength(13);
    // The same search is refused as soon as a condition asks about the membership of another
    // person, since the groups found would give it away. Hannah's use of this condition above is
    // about herself.
    const value = { individualId: 1, statusOp: 'in', statusValue: ['MEMBER'] };
    const filters = is('individual_status_id', 'in', value);
    expect((await tobias(path, { filters })).status).toBe(403);
  });
});

describe('messages', () => {
  const list = async (client: Client, group = 'Breakwater Table'): Promise<GroupMessage[]> =>
    (await client(`GET groups/${idOf(group)}/messages`)).body;
  // Gives undefined if the client's list doesn't have the message, which is how the tests below
  // check that somebody can't see it.
  const find = async (client: Client, subject: string) =>
    (await list(client)).find(message => message.subject === subject);
  // What a test passes comes last and replaces the defaults, so each call names just what matters
  // to it. The reply is returned whole, for tests of its status.
  const write = (client: Client, content: object) =>
    client(`POST groups/${idOf('Breakwater Table')}/messages`, {
      subject: 'Soup',
      body: 'Hot',
      leadersOnly: false,
      pinned: false,
      locked: false,
      attachmentIds: [],
      ...content,
    });
  // The group's own count, which has to agree with the `unread` marks of the messages in the list.
  const unread = async (client: Client) =>
    (await client(`GET groups/${idOf('Breakwater Table')}`)).body.unreadMessageCount;

  test('pinned ones come first, then the latest, each with its newest comments', async () => {
    const hannah = await signIn('hannah');
    const messages = await list(hannah);
    expect(messages.map(({ subject }) => subject).slice(0, 3)).toEqual([
      'Door, chair, plate',
      'The question for Monday',
      'A cake for Joyce',
    ]);
    // Eight messages, two of them marked unread, and the group's count says two as well.
    expect([messages.length, messages.filter(it => it.unread).length, await unread(hannah)]).toEqual([
      8, 2, 2,
    ]);
    const thread = await find(hannah, 'Who brings what');
    expect(thread?.recentComments.map(({ body }) => body)).toEqual([
      'The stove is on from six.',
      'I dry.',
      'Beets.',
    ]);
    await hannah(`POST messages/${thread?.id}/comments`, { body: 'Push.' });
    // A new comment moves its message up from below the first three, but not past the pinned one
    // at the top, so it is second.
    expect((await list(hannah))[1]?.subject).toBe('Who brings what');
  });

  // The last column lists the allowed actions. An empty list means that the message can be read
  // but nothing done with it; undefined means that it can't be seen. 'The tin stays shut' takes no
  // comments even from Hannah, who may edit and delete it.
  test.each<[Who, string, string[] | undefined]>([
    ['hannah', 'The third step', ['canComment', 'canDelete', 'canEdit']],
    ['hannah', 'The tin stays shut', ['canDelete', 'canEdit']],
    ['hannah', 'Breakwater Table Inquiry', ['canComment', 'canDelete', 'canEdit']],
    ['miriam', 'The third step', ['canComment']],
    ['miriam', 'A cake for Joyce', ['canComment', 'canDelete', 'canEdit']],
    ['miriam', 'The tin stays shut', []],
    ['miriam', 'Breakwater Table Inquiry', undefined],
    ['tobias', 'The third step', undefined],
  ])('what %s may do with "%s"', async (who, subject, allowed) => {
    // Looked up as Hannah, who sees all of these messages, because the person tested may not find
    // it in their own list.
    const { id } = (await find(await signIn('hannah'), subject))!;
    const client = await signIn(who);
    const { status, body } = await client(`GET messages/${id}`);
    // The order matters: deleting comes last, as the other two would get 404 once the message is
    // gone. The rights in `body` were read before any of them. An empty edit is enough to test the
    // permission.
    const statuses = [
      (await client(`POST messages/${id}/comments`, { body: 'Yes' })).status,
      (await client(`PUT messages/${id}`, {})).status,
      (await client(`DELETE messages/${id}`)).status,
    ];
    if (!allowed) {
      // It is 404 rather than 403, which would tell that there is such a message.
      expect([status, ...statuses]).toEqual([404, 404, 404, 404]);
      return;
    }
    const { canComment, canEdit, canDelete } = body.actions;
    const actions = Object.keys(body.actions).filter(name => body.actions[name].allowed);
    // Sorted because the expected lists are alphabetical, whatever the order in the reply.
    expect(actions.sort()).toEqual(allowed);
    // What the server does must match what it announced: a status below 300 exactly where the
    // action was allowed.
    expect(statuses.map(it => it < 300)).toEqual([canComment, canEdit, canDelete].map(it => it.allowed));
  });

  test('a message for leaders only doesn’t count for members, until it is opened to them', async () => {
    const [hannah, miriam] = [await signIn('hannah'), await signIn('miriam')];
    // Counted relative to this, since Miriam may already have unread messages. The hidden message
    // must leave the count alone, and opening it must add exactly one.
    const before = await unread(miriam);
    const { id } = (await write(hannah, { leadersOnly: true })).body;
    expect([await unread(miriam), await find(miriam, 'Soup')]).toEqual([before, undefined]);
    await hannah(`PUT messages/${id}`, { leadersOnly: false });
    expect(await unread(miriam)).toBe(before + 1);
  });

  test('reading the comments marks it read, and another person’s comment unread', async () => {
    const [hannah, miriam] = [await signIn('hannah'), await signIn('miriam')];
    const { id } = (await write(hannah, {})).body;
    // Reading the message itself doesn't mark it read, so this can be called repeatedly without
    // changing what it checks. Asking for the comments does.
    const isUnread = async (client: Client) => (await client(`GET messages/${id}`)).body.unread;
    // The author has read their own message from the start.
    expect([await isUnread(hannah), await isUnread(miriam)]).toEqual([false, true]);
    await miriam(`GET messages/${id}/comments?sortBy=NEWEST`);
    expect(await isUnread(miriam)).toBe(false);
    await miriam(`POST messages/${id}/comments`, { body: 'Yes', attachmentIds: [] });
    // A comment makes the message unread again for Hannah, while Miriam, who wrote it, still has
    // it as read.
    expect([await isUnread(hannah), await isUnread(miriam)]).toEqual([true, false]);
  });

  test('typed text is stored as such, and an edit changes only what it carries', async () => {
    const miriam = await signIn('miriam');
    const { body } = await write(miriam, { body: '<b>Salt</b> & pepper\nBread', locked: true });
    // The markup is escaped first and the line break then becomes a tag; the other way round, the
    // tag would be escaped as well.
    expect(body.body).toBe('&lt;b&gt;Salt&lt;/b&gt; &amp; pepper<br>Bread');
    const edited = (await miriam(`PUT messages/${body.id}`, { subject: 'Salt' })).body;
    // Everything but the subject must be as before. This also shows that the stored text isn't
    // escaped a second time, which would turn '&lt;' into '&amp;lt;'.
    expect(edited).toEqual({ ...body, subject: 'Salt' });
    // A subject of nothing but spaces counts as missing.
    expect((await write(miriam, { subject: ' ' })).status).toBe(422);
  });

  test('anybody may write to the leaders, and only to them', async () => {
    const [visitor, hannah, miriam] = [
      await signIn('visitor'),
      await signIn('hannah'),
      await signIn('miriam'),
    ];
    const sender = { firstName: 'Dale', lastName: 'Conrad', email: 'dale@example.org' };
    const inquiry = { subject: 'Inquiry', body: 'Hello', leadersOnly: false, pinned: true, locked: false };
    const post = (content: object) => visitor(`POST groups/${idOf('Breakwater Table')}/messages`, content);
    // Without an account, the sender's name and address take the place of one. A malformed address
    // is invalid, 422, whereas leaving the sender out is forbidden, 403, as it is then an ordinary
    // message.
    expect((await post({ ...inquiry, ...sender })).status).toBe(200);
    expect((await post({ ...inquiry, ...sender, email: 'dale' })).status).toBe(422);
    expect((await post(inquiry)).status).toBe(403);
    expect(await find(miriam, 'Inquiry')).toBeUndefined();
    // The visitor asked for a pinned message open to all, and both wishes are overruled. As there
    // is no person to link as its creator, the name and address are added below the text, after an
    // empty line.
    expect(await find(hannah, 'Inquiry')).toMatchObject({
      creator: null,
      leadersOnly: true,
      pinned: false,
      body: 'Hello<br><br>Dale Conrad<br>dale@example.org',
    });
  });

  test('a picture is uploaded once, without a token, and attached by its owner only', async () => {
    const [hannah, miriam] = [await signIn('hannah'), await signIn('miriam')];
    // The first of two steps: it announces a picture and gets an id and an address, to which the
    // bytes are then sent.
    const announce = (type: string, size = 9) => miriam('POST files/link', { name: 'image.JPG', type, size });
    // The first two have types that aren't accepted; the third has a good type but, at 11 million
    // bytes, exceeds 10 MB, which is 10,485,760.
    for (const [type, size] of [
      ['image/svg+xml', 9],
      ['text/html', 9],
      ['image/png', 11e6],
    ] as const) {
      expect((await announce(type, size)).status).toBe(422);
    }
    const { url, docId } = (await announce('image/JPG')).body;
    // The announcement alone makes no file: until the bytes arrive, its id leads nowhere.
    expect((await miriam(`GET files/${docId}`)).status).toBe(404);
    const picture = readFileSync(join(__dirname, '../../pictures/lighthouse/long-table/sqr.jpg'));
    // Plain fetch, not the client, so that no token is sent. The address works once, and the
    // second attempt finds nothing.
    const put = async () => (await fetch(url, { method: 'PUT', body: new Uint8Array(picture) })).status;
    expect([await put(), await put()]).toEqual([204, 404]);

    const file = (await miriam(`GET files/${docId}`)).body;
    // The type served is the usual 'image/jpeg', not the 'image/JPG' that was announced.
    expect((await fetch(file.url)).headers.get('content-type')).toBe('image/jpeg');
    const content = { attachmentIds: [docId] };
    // Hannah leads the group, but that gives her no right to attach a picture that Miriam
    // uploaded.
    expect((await write(hannah, content)).status).toBe(422);
    const { id, files } = (await write(miriam, content)).body;
    expect(files).toEqual([file]);
    // A leader may keep the author's picture when editing, but not take it elsewhere.
    expect((await hannah(`PUT messages/${id}`, content)).status).toBe(200);
    expect((await hannah(`POST messages/${id}/comments`, { body: '', ...content })).status).toBe(422);
  });
});
