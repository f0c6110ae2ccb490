// Tests groups' needs and the sign-up for public ones over HTTP.
import type { Need, NeedItem, PublicNeed } from '@/hmt/core/apiTypes/needRecords';
import { type Client, groupNamed, type Member, signInAs } from '@/server/hmt/testClient';
import { type RunningServer, startServer } from '@/server/startServer';

let server: RunningServer;
beforeEach(async () => {
  // A Wednesday.
  server = await startServer({ port: 0, now: new Date('2026-03-11T15:00:00Z') });
});
afterEach(() => server.stop());

type Who = Member | 'visitor';
const signIn = (who: Who) => signInAs(server, 'lighthouse', who);
const personOf = async (client: Client): Promise<number> => (await client('GET me')).body.id;

const needNamed = async (client: Client, name: string): Promise<Need> => {
  const { body } = await client(`GET groups/${groupNamed(server, 'Breakwater Table').id}/needs`);
  return body.find((need: Need) => need.name === name);
};

const allowed = ({ actions }: Need | NeedItem) =>
  Object.entries(actions)
    .filter(([, action]) => action.allowed)
    .map(([name]) => name)
    .sort();

const manages = ['canAssignSelf', 'canChangeAssignment', 'canDelete'];

test.each<[Who, string[], string[], string[]]>([
  [
    'hannah',
    ['canDelete', 'canEdit', 'canReassignNeedCoordinator'],
    manages,
    ['canChangeAssignment', 'canDelete', 'canRemoveAssignment'],
  ],
  ['miriam', [], ['canAssignSelf'], []],
])('what %s may do with a need, an open item and a taken one', async (who, need, open, taken) => {
  const suppers = await needNamed(await signIn(who), 'Monday suppers');
  const of = (isTaken: boolean) => suppers.items.find(({ assignee }) => Boolean(assignee) === isTaken)!;
  expect([allowed(suppers), allowed(of(false)), allowed(of(true))]).toEqual([need, open, taken]);
});

test('a need is created, changed in part, left without items and deleted', async () => {
  const [hannah, miriam] = [await signIn('hannah'), await signIn('miriam')];
  const coordinatorId = await personOf(miriam);
  const content = {
    groupId: groupNamed(server, 'Breakwater Table').id,
    name: 'Chairs',
    description: '<b>Four</b>',
    coordinatorId,
    isPublic: false,
    items: [
      { name: 'Armchair', date: '2026-03-20' },
      { name: 'Stool', date: '2026-03-16', assigneeId: 1 },
    ],
  };
  expect((await miriam('POST needs', content)).status).toBe(403);
  expect((await hannah('POST needs', { ...content, name: ' ' })).status).toBe(422);
  const stranger = await personOf(await signIn('tobias'));
  expect((await hannah('POST needs', { ...content, coordinatorId: stranger })).status).toBe(422);
  const need: Need = (await hannah('POST needs', content)).body;
  expect(need).toMatchObject({
    coordinator: { name: 'Miriam Corkum' },
    items: [
      { name: 'Stool', assignee: { id: 1 } },
      { name: 'Armchair', assignee: null },
    ],
    itemsTaken: 1,
    totalItems: 2,
  });

  // The coordinator edits, but doesn't hand the need on.
  const renamed = await miriam(`PUT needs/${need.id}`, { name: 'Four chairs' });
  expect(renamed.body).toMatchObject({ name: 'Four chairs', description: '<b>Four</b>', isPublic: false });
  expect((await miriam(`PUT needs/${need.id}`, { coordinatorId: 1 })).status).toBe(403);

  const [stool, armchair] = need.items as [NeedItem, NeedItem];
  const freed = await miriam(`PUT needs/${need.id}/items/${stool.id}`, { assigneeId: null });
  expect(freed.body).toMatchObject({ name: 'Stool', date: '2026-03-16', assignee: null });
  const other = await needNamed(hannah, 'Monday suppers');
  expect((await hannah(`DELETE needs/${other.id}/items/${stool.id}`)).status).toBe(404);
  for (const { id } of [stool, armchair]) await miriam(`DELETE needs/${need.id}/items/${id}`);
  expect((await hannah(`GET needs/${need.id}`)).body).toMatchObject({ items: [], totalItems: 0 });
  await hannah(`POST needs/${need.id}/items`, { name: 'Bench', date: '2026-03-17' });
  expect((await hannah(`GET needs/${need.id}/items`)).body).toMatchObject([{ name: 'Bench' }]);

  expect((await miriam(`DELETE needs/${need.id}`)).status).toBe(204);
  expect((await hannah(`GET needs/${need.id}`)).status).toBe(404);
});

test('an item goes to whoever is first, and back again', async () => {
  const [hannah, miriam, tobias] = [await signIn('hannah'), await signIn('miriam'), await signIn('tobias')];
  const { items } = await needNamed(hannah, 'Monday suppers');
  const path = `need_items/${items.find(({ assignee }) => !assignee)!.id}/assigned_to`;
  const own = async (client: Client) => ({ individualId: await personOf(client) });
  expect((await tobias(`PUT ${path}`, await own(tobias))).status).toBe(403);
  expect((await miriam(`PUT ${path}`, await own(hannah))).status).toBe(403);
  expect((await hannah(`PUT ${path}`, await own(tobias))).status).toBe(422);
  expect((await miriam(`PUT ${path}`, await own(miriam))).body.assignee.name).toBe('Miriam Corkum');
  expect((await hannah(`PUT ${path}`, await own(hannah))).status).toBe(409);

  expect((await miriam(`DELETE ${path}`)).body.assignee).toBeNull();
  expect(server.world.recorder.emails).toMatchObject([
    { to: 'hannah.marsh@example.org', subject: 'Monday suppers' },
  ]);
  await hannah(`PUT ${path}`, await own(miriam));
  expect((await hannah(`DELETE ${path}`)).status).toBe(200);
  expect(server.world.recorder.emails).toHaveLength(1);
});

test('only who manages a need informs the group of it', async () => {
  const [hannah, miriam] = [await signIn('hannah'), await signIn('miriam')];
  const { id } = await needNamed(hannah, 'Monday suppers');
  const inform = async (client: Client, message: string) =>
    (await client(`POST needs/${id}/inform`, { message, from: 'Hannah' })).status;
  expect([await inform(hannah, 'Soup?'), await inform(hannah, ''), await inform(miriam, 'Soup?')]).toEqual([
    204, 422, 403,
  ]);
  expect(server.world.recorder.emails).toMatchObject([{ to: 'Breakwater Table', text: 'Soup?\n\nHannah' }]);
});

describe('public needs', () => {
  const list = async (client: Client, campusId = 0): Promise<PublicNeed[]> =>
    (await client(`GET needs/public?campusId=${campusId}`)).body;
  const soups = async (client: Client) =>
    (await list(client)).find(({ name }) => name === 'Soup for Saturday Kitchen')!;
  const press = (action: string) => fetch(`${server.url}/demo/hmt/${action}`, { method: 'POST' });
  const signUp = async (client: Client, needItemIds: number[]) =>
    client(`PUT individuals/${await personOf(client)}/need_items`, { needItemIds });
  const idsOf = (need: PublicNeed) => need.items.map(({ id }) => id);

  test.each([
    [0, ['Soup for Saturday Kitchen', 'Lifts to the hospital', 'Work day tools']],
    [1, ['Soup for Saturday Kitchen', 'Lifts to the hospital']],
    [2, ['Work day tools']],
    [3, []],
  ])('visitors see those of campus %i', async (campus, names) => {
    expect((await list(await signIn('visitor'), campus)).map(({ name }) => name)).toEqual(names);
  });

  test('past items don’t count, and a need without open ones isn’t listed', async () => {
    const visitor = await signIn('visitor');
    const need = await soups(visitor);
    expect(need.items.map(({ date }) => date)).toEqual(['2026-03-14', '2026-03-21', '2026-03-28']);
    const church = server.world.hmt.churches.get('lighthouse')!;
    // Still Saturday in Halifax.
    church.now = () => new Date('2026-03-15T02:30:00Z');
    expect((await soups(visitor)).totalItems).toBe(3);
    church.now = () => new Date('2026-03-22T12:00:00Z');
    expect(await soups(visitor)).toMatchObject({ totalItems: 1, items: [{ name: 'Pea soup' }] });
    church.now = () => new Date('2026-03-29T12:00:00Z');
    expect(await soups(visitor)).toBeUndefined();
  });

  test('what others took a moment earlier is not granted, and what is granted can be given back', async () => {
    const tobias = await signIn('tobias');
    const need = await soups(tobias);
    await press('take-earliest-items');
    const [first, ...others] = idsOf(need);
    const granted: PublicNeed[] = (await signUp(tobias, idsOf(need))).body;
    expect(granted.map(idsOf)).toEqual([others]);
    expect(granted[0]).toMatchObject({ itemsTaken: 3, totalItems: 3, address: { name: 'Net Loft' } });
    // A repeated call, whose first reply was lost, grants the same.
    expect((await signUp(tobias, idsOf(need))).body).toEqual(granted);
    expect((await signUp(tobias, [first!])).body).toEqual([]);

    expect((await tobias(`DELETE need_items/${others[0]}/assigned_to`)).status).toBe(200);
    const upcoming = (await tobias(`GET individuals/${await personOf(tobias)}/need_items`)).body;
    expect(upcoming.map(idsOf)).toEqual([[others[1]]]);
    expect(idsOf(await soups(tobias))).toEqual([others[0]]);
  });

  test('people sign up for themselves, and only for what is public', async () => {
    const [hannah, tobias, visitor] = [
      await signIn('hannah'),
      await signIn('tobias'),
      await signIn('visitor'),
    ];
    const { items } = await needNamed(hannah, 'Monday suppers');
    expect(
      (
        await signUp(
          tobias,
          items.map(({ id }) => id),
        )
      ).body,
    ).toEqual([]);
    for (const client of [tobias, visitor]) {
      expect((await client('GET individuals/1/need_items')).status).toBe(403);
      expect((await client('PUT individuals/1/need_items', { needItemIds: [] })).status).toBe(403);
    }
  });
});
