// Tests serving over HTTP, from a Wednesday at 11 in Halifax.
import type { OpenEventPosition, ServingAssignment } from '@/hmt/core/apiTypes/servingRecords';
import { named, personNamed } from '@/server/hmt/people/state';
import { type Client, type Member, type Reply, signInAs } from '@/server/hmt/testClient';
import { type RunningServer, startServer } from '@/server/startServer';
import { acceptRequest } from './requests';
import { type Assignment, servingOf } from './state';

let server: RunningServer;
let as: Record<Member, Client>;

async function begin(now = '2026-03-11T14:00:00Z', keyword = 'lighthouse') {
  await server?.stop();
  server = await startServer({ port: 0, now: new Date(now) });
  as = {
    hannah: await signInAs(server, keyword, 'hannah'),
    miriam: await signInAs(server, keyword, 'miriam'),
    tobias: await signInAs(server, keyword, 'tobias'),
  };
}
beforeEach(() => begin());
afterAll(() => server.stop());

const church = (keyword = 'lighthouse') => server.world.hmt.churches.get(keyword)!;
const state = () => servingOf(church());
const names = { hannah: 'Hannah Marsh', miriam: 'Miriam Corkum', tobias: 'Tobias Lund' };
const idOf = (name: string) => personNamed(church(), name).id;
const familyOf = (member: Member) => personNamed(church(), names[member]).familyId;

/** The coming turn of this name. */
function turnOf(name: string, position: string): Assignment {
  const { assignments, eventPositions, positions } = state();
  const { id } = named(positions, position);
  return assignments.filter(({ personId, eventPositionId }) => {
    const place = eventPositions.find(eventPositionId);
    return (
      personId === idOf(name) &&
      place.positionId === id &&
      Date.parse(place.events[0].start) > +church().now()
    );
  })[0]!;
}

const load = async (member: Member, query = ''): Promise<ServingAssignment[]> => {
  const start = 'startDate=2026-03-11T00:00:00.000-03:00';
  return (await as[member](`GET scheduling/families/${familyOf(member)}/assignments?${query || start}`)).body;
};
/** Without Daniel's turns. */
const describeTurns = async (member: Member, query?: string) =>
  (await load(member, query))
    .filter(it => it.volunteer.individual.name === names[member])
    .map(({ status, position, actions }) =>
      [status, position.name, ...(actions.canFindReplacement?.reasons ?? [])].join(' '),
    );

const offerTo = async (member: Member, position: string) =>
  (await load(member)).find(
    it => it.position.name === position && (it.assignmentSwapId ?? it.replacementId) !== null,
  );

const demoTurns = [
  ...['PENDING Collection', 'PENDING Hatch', 'PENDING Parking', 'PENDING Red door'],
  ...['ACCEPTED Coffee', 'ACCEPTED Hymn books', 'ACCEPTED Washing up', 'DECLINED Stove'],
];

test.each(['2026-03-11T14:00:00Z', '2026-03-14T14:00:00Z', '2026-03-15T11:00:00Z', '2026-03-16T02:59:00Z'])(
  'whoever starts at %s finds Hannah’s turns to come',
  async now => {
    await begin(now);
    const from = `startDate=${now.slice(0, 11)}00:00:00Z`;
    expect((await describeTurns('hannah', from)).sort()).toEqual([...demoTurns].sort());
  },
);

test('the family’s list is sorted, and selects by person, status and overlap', async () => {
  const turns = await load('hannah');
  expect(turns.map(it => it.event.start)).toEqual(turns.map(it => it.event.start).sort());
  expect(turns.find(it => it.position.name === 'Sound desk')).toMatchObject({
    status: 'PENDING',
    volunteer: { individual: { name: 'Daniel Marsh' } },
    associatedEvents: [{ name: 'Quiet service' }, { name: 'Service' }],
    schedule: { samePeopleServeAllTimes: true, associatedTimes: [{ name: 'Briefing' }] },
  });
  // The Sunday's second service runs from 11:00 to 12:10.
  const others = `excludedIndividualIds[]=${idOf('Daniel Marsh')}`;
  const during = 'startDate=2026-03-15T12:00:00-03:00&endDate=2026-03-15T12:05:00-03:00';
  expect((await load('hannah', `${during}&${others}`)).map(it => it.position.name)).toEqual(['Red door']);
  expect(await describeTurns('hannah', 'statuses[]=DECLINED')).toEqual(['DECLINED Stove']);
});

/** Where Miriam serves on the "Ramp", Hannah asks everybody to swap for her "Coffee". */
async function askToSwap(): Promise<Reply> {
  const coffee = turnOf(names.hannah, 'Coffee').id;
  const path = `scheduling/assignments/${coffee}/available_event_swaps` as const;
  const dates = (await as.hannah(`GET ${path}`)).body;
  const thirdSunday = dates.find(({ start }: { start: string }) => start.startsWith('2026-03-29'));
  const candidates = (await as.hannah(`GET ${path}/${thirdSunday.id}`)).body;
  const assignmentIds = candidates.map(({ id }: { id: number }) => id);
  return as.hannah(`POST scheduling/assignments/${coffee}/assignment_swaps`, {
    assignmentIds,
    message: 'Please?',
  });
}

test('whoever accepts a swap first exchanges the turns, and the other requests close', async () => {
  expect((await askToSwap()).status).toBe(200);
  expect(await describeTurns('hannah')).toContain('PENDING Coffee HAS_ACTIVE_SWAP_REQUEST');
  expect((await askToSwap()).status).toBe(409);

  const offer = (await offerTo('miriam', 'Coffee'))!;
  expect(offer).toMatchObject({ status: 'PENDING', volunteer: { individual: { name: names.miriam } } });
  const swap = `scheduling/assignment_swaps/${offer.assignmentSwapId}` as const;
  expect((await as.miriam(`GET ${swap}`)).body.contextData).toMatchObject({
    sourceAssignment: { position: { name: 'Coffee' }, volunteer: { individual: { name: names.hannah } } },
    destinationAssignment: { position: { name: 'Ramp' }, volunteer: { individual: { name: names.miriam } } },
  });
  expect((await as.hannah(`POST ${swap}/accept`)).status).toBe(403);
  expect((await as.miriam(`POST ${swap}/accept`)).status).toBe(204);
  expect((await as.miriam(`POST ${swap}/accept`)).status).toBe(409);

  expect(await describeTurns('miriam')).toEqual(['ACCEPTED Coffee', 'ACCEPTED Tables']);
  expect(await describeTurns('hannah')).toContain('ACCEPTED Ramp');
  expect(await describeTurns('hannah')).not.toContain('ACCEPTED Coffee');
  const { id } = turnOf(names.miriam, 'Coffee');
  const requests = state().requests.filter(({ assignmentId }) => assignmentId === id);
  expect(requests.length).toBeGreaterThan(1);
  expect(new Set(requests.map(({ status }) => status))).toEqual(new Set(['ACCEPTED', 'CLOSED']));
});

const askForReplacement = (...recipients: string[]) =>
  as.miriam(`POST scheduling/assignments/${turnOf(names.miriam, 'Tables').id}/replacements`, {
    individualIds: recipients.map(idOf),
    message: 'Please?',
  });

test('a replacement that is declined can be asked for again, and then hands over the turn', async () => {
  await askForReplacement(names.hannah);
  expect(await describeTurns('miriam')).toContain('PENDING Tables HAS_ACTIVE_REPLACEMENT_REQUEST');
  const answer = async (status: string) => {
    const { replacementId } = (await offerTo('hannah', 'Tables'))!;
    return as.hannah(`PUT scheduling/replacements/${replacementId}`, { status });
  };
  expect((await answer('DECLINED')).body).toMatchObject({
    status: 'DECLINED',
    individualId: idOf(names.hannah),
  });
  expect(await describeTurns('miriam')).toContain('PENDING Tables');
  expect(await offerTo('hannah', 'Tables')).toBeUndefined();

  await askForReplacement(names.hannah, 'Wanda Paul');
  expect((await answer('ACCEPTED')).body).toMatchObject({ status: 'ACCEPTED' });
  expect(await describeTurns('miriam')).toEqual(['ACCEPTED Ramp']);
  expect(await describeTurns('hannah')).toContain('ACCEPTED Tables');
});

test('whoever accepts too late reads that somebody else has the turn', async () => {
  await askForReplacement(names.hannah, 'Wanda Paul');
  const { replacementId } = (await offerTo('hannah', 'Tables'))!;
  const [faster] = state().requests.filter(({ recipientId }) => recipientId === idOf('Wanda Paul'));
  acceptRequest(church(), faster!);
  const { body } = await as.hannah(`PUT scheduling/replacements/${replacementId}`, { status: 'ACCEPTED' });
  expect(body.errors).toMatchObject([{ message: 'Somebody else has taken this turn' }]);
});

test.each([
  ['the sender accepts', 'Aisling Doyle', 'Collection', 'ACCEPTED'],
  ['the sender declines', 'Aisling Doyle', 'Collection', 'DECLINED'],
  ['the recipient declines what the sender would take', 'Hannah Marsh', 'Hymn books', 'DECLINED'],
])('when %s, the request closes', async (_, name, position, status) => {
  const { assignmentSwapId } = (await offerTo('hannah', 'Collection'))!;
  const { id } = turnOf(name, position);
  const sender = name === names.hannah ? as.hannah : await signInAsAisling();
  expect((await sender(`PUT scheduling/assignments/${id}`, { status, statusReason: '' })).body).toMatchObject(
    {
      status,
      assignmentSwapId: null,
    },
  );
  expect(await offerTo('hannah', 'Collection')).toBeUndefined();
  expect((await as.hannah(`GET scheduling/assignment_swaps/${assignmentSwapId}`)).status).toBe(404);
  expect((await as.hannah(`DELETE scheduling/assignment_swaps/${assignmentSwapId}`)).status).toBe(409);
});

/** With Miriam's phone. */
async function signInAsAisling(): Promise<Client> {
  const [aisling, miriam] = ['Aisling Doyle', names.miriam].map(name => personNamed(church(), name));
  Object.assign(aisling!, { phone: miriam!.phone });
  Object.assign(miriam!, { phone: { ...miriam!.phone, mobile: null } });
  church().signIns.people.clear();
  return signInAs(server, 'lighthouse', 'miriam');
}

test('accepting all accepts own turns and offers of those who aren’t excluded', async () => {
  await as.hannah(`PUT scheduling/families/${familyOf('hannah')}/assignments`, {
    status: 'ACCEPTED',
    excludedIndividualIds: [idOf('Daniel Marsh')],
  });
  const turns = await describeTurns('hannah');
  expect(turns.sort()).toEqual([
    ...['ACCEPTED Coffee', 'ACCEPTED Collection', 'ACCEPTED Hatch', 'ACCEPTED Parking'],
    ...['ACCEPTED Red door', 'ACCEPTED Washing up', 'DECLINED Stove'],
  ]);
  expect(turnOf('Daniel Marsh', 'Sound desk').status).toBe('PENDING');
  expect(turnOf('Aisling Doyle', 'Hymn books').status).toBe('ACCEPTED');
});

test('accepting all leaves open requests alone, and what is over', async () => {
  await askToSwap();
  const hatch = turnOf(names.hannah, 'Hatch');
  const [{ end }] = state().eventPositions.find(hatch.eventPositionId).events;
  church().now = () => new Date(end);
  await as.hannah(`PUT scheduling/families/${familyOf('hannah')}/assignments`, { status: 'ACCEPTED' });
  expect(hatch.status).toBe('PENDING');
  expect(await describeTurns('hannah')).toContain('PENDING Coffee HAS_ACTIVE_SWAP_REQUEST');
  const decline = { status: 'DECLINED', statusReason: '' };
  expect((await as.hannah(`PUT scheduling/assignments/${hatch.id}`, decline)).status).toBe(409);
});

test('somebody’s own turns, offers and blockout dates are what the family’s lists have of them', async () => {
  const [family, id] = [familyOf('hannah'), idOf(names.hannah)];
  const query = `startDate=2026-03-11T00:00:00Z&perPage=100` as const;
  const others = `excludedIndividualIds[]=${idOf('Daniel Marsh')}`;
  const own = await as.hannah(`GET individuals/${id}/assignments?${query}`);
  expect(own.body.length).toBeGreaterThan(demoTurns.length - 1);
  expect(own.body).toEqual(await load('hannah', `${query}&${others}`));
  const dates = await as.hannah(`GET scheduling/individuals/${id}/blockout_dates?${query}`);
  expect(dates.body).toHaveLength(1);
  expect(dates.body).toEqual(
    (await as.hannah(`GET scheduling/families/${family}/blockout_dates?${query}`)).body,
  );
  expect((await as.miriam(`GET individuals/${id}/assignments`)).status).toBe(403);
});

const loadOpen = async (): Promise<OpenEventPosition[]> => {
  const query = `after=2026-03-11T11:00:00.000-03:00&perPage=100&excludedIndividualIds[]=${idOf('Daniel Marsh')}`;
  return (await as.hannah(`GET scheduling/families/${familyOf('hannah')}/open_event_positions?${query}`))
    .body;
};
const take = (eventPositionId: number, name = names.hannah, client = as.hannah) =>
  client(`POST scheduling/event_positions/${eventPositionId}/assignments`, {
    individualIds: [idOf(name)],
    notifyScheduleOrganizer: true,
    status: 'ACCEPTED',
    updateExistingStatus: true,
    updateNotified: true,
  });

test('open positions warn of what else is on that day, and are gone once they are taken', async () => {
  const alertsOn = (day: string) => async () =>
    new Set(
      (await loadOpen())
        .filter(({ eventPosition }) => eventPosition.start.startsWith(day))
        .map(({ alerts }) => alerts?.[0]?.type),
    );
  expect(await alertsOn('2026-03-15')()).toEqual(new Set(['SCHEDULING_CONFLICT']));
  expect(await alertsOn('2026-05-03')()).toEqual(new Set(['BLOCKOUT_DATE']));
  expect(await alertsOn('2026-03-29')()).toEqual(new Set([undefined]));

  const parking = (await loadOpen()).find(
    ({ eventPosition, alerts }) => eventPosition.position.name === 'Parking' && !alerts?.length,
  )!;
  const path = parking.id.replace(':', '/open_event_positions/');
  expect((await as.hannah(`GET scheduling/individuals/${path}`)).body).toEqual(parking);
  expect(parking.eventPosition.events).toHaveLength(2);
  expect((await take(parking.eventPosition.id)).body).toMatchObject([{ status: 'ACCEPTED' }]);
  expect((await take(parking.eventPosition.id, names.miriam, as.miriam)).status).toBe(409);
  expect((await loadOpen()).some(({ id }) => id === parking.id)).toBe(false);
});

test('whoever declines frees the place, and can have it back until it is taken', async () => {
  const stove = turnOf(names.hannah, 'Stove');
  const answer = async (status: string) =>
    (await as.hannah(`PUT scheduling/assignments/${stove.id}`, { status, statusReason: 'A cold' })).status;
  expect([await answer('ACCEPTED'), await answer('DECLINED')]).toEqual([200, 200]);
  expect(stove).toMatchObject({ status: 'DECLINED', reason: 'A cold' });
  expect((await take(stove.eventPositionId, names.miriam, as.miriam)).status).toBe(200);
  expect(await answer('ACCEPTED')).toBe(409);
});

type Refused = [
  status: number,
  what: string,
  member: Member,
  call: () => `${string} ${string}`,
  body?: () => object,
];
const refused: Refused[] = [
  [
    403,
    'another family’s turns',
    'miriam',
    () => `GET scheduling/families/${familyOf('hannah')}/assignments`,
  ],
  [
    403,
    'another family’s preferences',
    'miriam',
    () => `GET scheduling/individuals/${idOf('Ivy Marsh')}/positions`,
  ],
  [403, 'a schedule without serving', 'tobias', () => 'GET scheduling/schedules/1'],
  [403, 'a plan without serving', 'tobias', () => 'GET scheduling/service_plans/1'],
  [
    403,
    'an answer for somebody else',
    'miriam',
    () => `PUT scheduling/assignments/${turnOf(names.hannah, 'Coffee').id}`,
    () => ({ status: 'DECLINED' }),
  ],
  [
    403,
    'a replacement where the team forbids it',
    'hannah',
    () => `POST scheduling/assignments/${turnOf('Daniel Marsh', 'Sound desk').id}/replacements`,
    () => ({ individualIds: [idOf('Theo Levy')], message: '' }),
  ],
  [
    422,
    'somebody who isn’t free, as a replacement',
    'hannah',
    () => `POST scheduling/assignments/${turnOf(names.hannah, 'Hatch').id}/replacements`,
    () => ({ individualIds: [idOf('Tobias Lund')], message: '' }),
  ],
  [
    422,
    'a swap with a turn on the same day',
    'hannah',
    () => `POST scheduling/assignments/${turnOf(names.hannah, 'Red door').id}/assignment_swaps`,
    () => ({ assignmentIds: [turnOf('Daniel Marsh', 'Sound desk').id], message: '' }),
  ],
  [
    422,
    'a blockout date that ends as it starts',
    'hannah',
    () => `POST scheduling/individuals/${idOf(names.hannah)}/blockout_dates`,
    () => ({ reason: '', start: '2026-03-15T00:00:00-03:00', end: '2026-03-15T03:00:00Z' }),
  ],
  [
    422,
    'a preferred time for somebody else’s position',
    'hannah',
    () => `POST scheduling/individuals/${idOf(names.hannah)}/preference_times`,
    () => ({
      positionId: state().roster.filter(({ personId }) => personId === idOf(names.miriam))[0]!.id,
      start: '2026-03-15 09:00:00',
      end: '2026-03-15 10:00:00',
    }),
  ],
];
test.each(refused)('%i: %s', async (status, _, ...[member, call, body]) => {
  expect((await as[member](call(), body?.())).status).toBe(status);
});

test('a turn that has begun finds no replacement', async () => {
  const { id } = turnOf(names.hannah, 'Red door');
  church().now = () => new Date('2026-03-15T12:00:00Z');
  const { body } = await as.hannah(`GET scheduling/assignments/${id}`);
  expect(body.actions.canFindReplacement.allowed).toBe(false);
});

test('blockout dates come back as they were sent, where a period overlaps them', async () => {
  const list = async (query: string) =>
    (await as.hannah(`GET scheduling/families/${familyOf('hannah')}/blockout_dates?${query}`)).body;
  const content = {
    reason: 'A boat',
    start: '2026-03-31T00:00:00.000+02:00',
    end: '2026-04-02T23:59:59.999+02:00',
  };
  const path = `scheduling/individuals/${idOf(names.hannah)}/blockout_dates` as const;
  const { body: added } = await as.hannah(`POST ${path}`, content);
  expect(added).toMatchObject(content);
  const april = 'startDate=2026-04-01T00:00:00Z&endDate=2026-04-30T23:59:59Z';
  expect(await list(april)).toEqual([added]);
  await as.hannah(`PUT scheduling/blockout_dates/${added.id}`, { ...content, end: '2026-03-31T12:00:00Z' });
  expect(await list(april)).toEqual([]);
  await as.hannah(`DELETE scheduling/blockout_dates/${added.id}`);
  expect(await list('startDate=2026-03-01T00:00:00Z')).toMatchObject([
    { start: '2026-05-01T00:00:00.000-03:00' },
  ]);
});

test('preferences are sent whole, and preferred times as they were written', async () => {
  const own = `scheduling/individuals/${idOf(names.hannah)}` as const;
  const usual = {
    individualId: idOf(names.hannah),
    serveWithFamily: false,
    preferenceType: 'UNLIMITED',
    preference: null,
  };
  expect((await as.hannah(`GET ${own}/preferences`)).body).toEqual(usual);
  const weeks = { preferenceType: 'WEEKS_OF_MONTH', preference: [3, 1] };
  await as.hannah(`PUT ${own}/preferences`, weeks);
  expect((await as.hannah(`PUT ${own}/preferences`, { serveWithFamily: true })).body).toEqual({
    ...usual,
    ...weeks,
    serveWithFamily: true,
  });

  const positions = (await as.hannah(`GET ${own}/positions`)).body;
  const coffee = positions.find(({ name }: { name: string }) => name === 'Coffee').id;
  const clock = { start: '2026-03-15 23:00:00', end: '2026-03-16 00:00:00' };
  const sent = { ...clock, positionId: coffee, individualId: idOf(names.hannah) };
  const { body: added } = await as.hannah(`POST ${own}/preference_times`, {
    ...sent,
    id: 'a1b2',
    isNew: true,
    categoryId: 0,
  });
  expect(added).toMatchObject(sent);
  expect((await as.hannah(`GET ${own}/preference_times`)).body).toHaveLength(2);
  expect((await as.hannah(`DELETE scheduling/preference_times/${added.id}`)).status).toBe(204);
  expect((await as.hannah(`DELETE scheduling/preference_times/${added.id}`)).status).toBe(404);
});

test('a schedule shows each service, and its plan leads to the chords of a hymn', async () => {
  const turn = (await load('hannah')).find(it => it.position.name === 'Red door')!;
  const schedule = (await as.hannah(`GET scheduling/schedules/${turn.scheduleId}`)).body;
  expect(schedule.events).toMatchObject([{ name: 'Quiet service' }, { name: 'Service' }]);
  const [welcome, , sound] = schedule.events[1].eventTeams;
  expect(welcome.eventPositions[0]).toMatchObject({
    id: turn.eventPositionId,
    position: { name: 'Red door' },
  });
  expect(sound.eventPositions.at(-1)).toMatchObject({ position: { name: 'Second camera' }, assignments: [] });

  const plan = (await as.hannah(`GET scheduling/service_plans/${turn.event.servicePlanId}`)).body;
  expect(plan.items.map(({ orderBy }: { orderBy: number }) => orderBy).slice(0, 4)).toEqual([-2, -1, 0, 1]);
  const hymn = plan.items.find(({ song }: { song: unknown }) => song);
  const redirectUrl = encodeURIComponent(hymn.attachments[0].url);
  const link = await as.hannah(
    `GET magic_link?redirectType=WEB_APP&redirectUrl=${redirectUrl}&authErrorUrl=`,
  );
  expect(await (await fetch(link.body.url)).text()).toContain('<b>D</b>Come, ');

  const files = (await as.hannah(`GET scheduling/events/position/${turn.eventPositionId}/files`)).body;
  for (const { url } of files) expect((await fetch(url)).status).toBe(200);
  expect(files).toHaveLength(2);
});

test('a scheduler gets messages from the family and from whoever is asked to take over', async () => {
  const { id: assignmentId, eventPositionId } = turnOf('Ellen Chow', 'Parking');
  const { scheduleId } = state().eventPositions.find(eventPositionId);
  const send = (client: Client) =>
    client(`POST scheduling/schedules/${scheduleId}/message_schedulers`, {
      assignmentId,
      message: 'Which vest?',
    });
  expect([(await send(as.hannah)).status, (await send(as.miriam)).status]).toEqual([204, 403]);
  expect(state().messages).toEqual([
    { assignmentId, message: 'Which vest?', scheduleId, senderId: idOf(names.hannah) },
  ]);
});

test('a turn is a choice of check-in, whose status it has until the places are cleared', async () => {
  const press = (name: string) => fetch(`${server.url}/demo/hmt/${name}`, { method: 'POST' });
  const turn = turnOf(names.hannah, 'Red door');
  const choices = async () => {
    const path = `checkin/individuals/${idOf(names.hannah)}/events?campusId=1&includeServing=1` as const;
    const { body } = await as.hannah(`GET ${path}`);
    return body.filter(({ assignmentId }: { assignmentId: number }) => assignmentId === turn.id);
  };
  const status = async () => (await as.hannah(`GET scheduling/assignments/${turn.id}`)).body.status;
  const precheck = (wishes: object[]) =>
    as.hannah(`POST families/${familyOf('hannah')}/precheck`, {
      precheck: wishes,
      campusId: 1,
      contacts: [],
    });
  const wish = { individualId: idOf(names.hannah), assignmentId: turn.id };

  church().now = () => new Date('2026-03-15T09:59:00Z');
  expect(await choices()).toEqual([]);
  church().now = () => new Date('2026-03-15T10:00:00Z');
  expect(await choices()).toMatchObject([
    { assignment: { status: 'PENDING', positionName: 'Red door', shouldPrintCheckinLabel: true } },
  ]);
  await precheck([wish]);
  expect(await status()).toBe('PRECHECKED');
  await precheck([]);
  expect(await status()).toBe('PENDING');
  await precheck([wish]);
  church().now = () => new Date('2026-03-15T15:10:00Z');
  expect([await status(), await choices()]).toEqual(['PENDING', []]);
  church().now = () => new Date('2026-03-15T12:00:00Z');
  await press('scan-barcode');
  expect(await status()).toBe('CHECKED_IN');
  await press('clear-checkins');
  expect(await status()).toBe('PENDING');
});

test('Northgate has the amounts that the large lists need', async () => {
  await begin('2026-03-11T14:00:00Z', 'northgate');
  const northgate = church('northgate');
  const { id, familyId } = personNamed(northgate, names.hannah);
  const others = northgate.families.find(familyId).members.filter(member => member !== id);
  const query = others.map(member => `excludedIndividualIds[]=${member}`).join('&');
  const totalOf = async (path: string) => Number((await as.hannah(`GET ${path}`)).headers.get('x-total'));
  const family = `scheduling/families/${familyId}`;
  const now = '2026-03-11T14:00:00Z';
  expect(await totalOf(`${family}/assignments?startDate=${now}&${query}`)).toBe(100);
  expect(await totalOf(`${family}/open_event_positions?after=${now}`)).toBe(600);

  const [turn] = (await as.hannah(`GET ${family}/assignments?startDate=2026-03-15T10:00:00Z&${query}`)).body;
  const candidates = `scheduling/categories/${turn.categoryId}/replacements?assignmentId=${turn.id}&perPage=100`;
  expect((await as.hannah(`GET ${candidates}`)).body).toHaveLength(100);
  const schedule = (await as.hannah(`GET scheduling/schedules/${turn.scheduleId}`)).body;
  const countPeople = (event: { eventTeams: { eventPositions: { assignments: object[] }[] }[] }) =>
    event.eventTeams.flatMap(it => it.eventPositions.flatMap(({ assignments }) => assignments)).length;
  expect(schedule.events.map(countPeople)).toEqual([300, 300, 300, 300]);
});
