// Tests check-in over HTTP, from a Wednesday at 11 in Halifax.
import type { CheckinIndividualEvent, PrecheckResult } from '@/hmt/core/apiTypes/checkinRecords';
import { eventsOf } from '@/server/hmt/events/state';
import { contentOf } from '@/server/hmt/events/testContent';
import { personNamed } from '@/server/hmt/people/state';
import { type Client, exchange, groupNamed, register, signInAs } from '@/server/hmt/testClient';
import { type RunningServer, startServer } from '@/server/startServer';

let server: RunningServer;
let hannah: Client;
// The state is new for each test, so a clock that one test moves or a room that it fills doesn't
// affect another.
beforeEach(async () => {
  server = await startServer({ port: 0, now: new Date('2026-03-11T14:00:00Z') });
  hannah = await signInAs(server, 'lighthouse', 'hannah');
});
afterEach(() => server.stop());

/**
 * Gives the church in the server's own memory. Tests replace its `now` to move the clock without
 * waiting.
 */
const church = (keyword = 'lighthouse') => server.world.hmt.churches.get(keyword)!;
const person = (name: string) => personNamed(church(), name);
/**
 * Presses one of the demo's buttons, which stand for what happens at the church itself, such as a
 * scan at the door.
 */
const press = (name: string) => fetch(`${server.url}/demo/hmt/${name}`, { method: 'POST' });

/**
 * Asks for campus 1 and for serving assignments too. A `query` takes the place of the precheck
 * types, so `loadArrivals` can ask for finished check-ins instead. The person is looked up in
 * lighthouse whoever the client is.
 */
const loadFor = async (name: string, query = '', client = hannah): Promise<CheckinIndividualEvent[]> => {
  const types = 'precheckTypes[]=PRECHECK&precheckTypes[]=INSTANT';
  const path = `checkin/individuals/${person(name).id}/events?campusId=1&includeServing=1`;
  return (await client(`GET ${path}&${query || types}`)).body;
};
const loadArrivals = (name: string) =>
  loadFor(name, 'checkinStatus=CHECKED_IN&startTime=00:00:00&endTime=23:59:59');

/**
 * A choice is either an event or an assignment to serve. For one that has neither, the result is
 * undefined, which a later test relies on.
 */
const titleOf = ({ event, assignment }: Partial<CheckinIndividualEvent>) =>
  event?.name ?? assignment?.positionName;
/** Such as "10 Open Church". */
const describeChoice = (it: CheckinIndividualEvent) => `${it.start.slice(11, 13)} ${titleOf(it)}`;

/**
 * Finds a choice by hour and title, as the same gathering is offered at two times. A title that
 * isn't offered gives undefined despite the type, so the test then fails further on.
 */
const choose = async (name: string, title: string): Promise<CheckinIndividualEvent> =>
  (await loadFor(name)).find(choice => describeChoice(choice) === title)!;

/**
 * Posts to the family of Hannah Marsh whoever the choices are for. An id has the form
 * person:event:assignment, and event 0 marks an assignment: "7:0:3" is sent as person 7 with
 * assignment 3, and "7:5:0" as person 7 with event 5.
 */
async function send(choices: CheckinIndividualEvent[], recipients: string[] = []) {
  const precheck = choices.map(({ id }) => {
    const [individualId, eventId, assignmentId] = id.split(':') as [string, string, string];
    return eventId === '0' ? { individualId, assignmentId } : { individualId, eventId };
  });
  const contacts = recipients.map(name => ({ individualId: person(name).id }));
  const path = `POST families/${person('Hannah Marsh').familyId}/precheck` as const;
  return hannah(path, { precheck, campusId: 1, contacts });
}
/**
 * Keeps one entry for each result, with null where there was no error, so that positions still
 * match the choices sent.
 */
const errorsOf = (results: PrecheckResult[]) => results.map(({ errors }) => errors?.[0] ?? null);
const newestReport = async () => (await (await fetch(`${server.url}/recorder/prechecks?newest=1`)).json())[0];

// At 11 the gatherings of 10 are running and those of 12 come next, so each title appears at both
// hours.
test.each([
  ['Hannah Marsh', ['10 Greeter', '10 Open Church', '12 Greeter', '12 Open Church']],
  ['Daniel Marsh', ['10 Open Church', '12 Open Church']],
  [
    'Jonah Marsh',
    ['10', '12'].flatMap(hour => [
      `${hour} Behind the glass`,
      `${hour} Paper boats`,
      `${hour} Stories in the Dory`,
    ]),
  ],
  ['Ruth Oickle', []],
])('%s is offered what runs and what comes next', async (name, expected) => {
  // Sorted, since this test is about what is offered and not in which order.
  expect((await loadFor(name)).map(describeChoice).sort()).toEqual(expected);
});

test('a full room and one with too few adults say so, and an announcement is the same at both times', async () => {
  const choices = await loadFor('Ivy Marsh');
  // Both times of a gathering share its name as the key, so the entry that comes later in the list
  // is the one compared.
  const limits = Object.fromEntries(
    choices.map(({ eventFull, ratioHold, event }) => [event!.name, [eventFull, ratioHold]]),
  );
  expect(limits).toEqual({
    'Stories in the Dory': [false, false],
    'Paper boats': [true, false],
    'Behind the glass': [false, true],
  });
  // Two announcements with one distinct source: the gatherings at 10 and at 12 carry the same one.
  const announcements = choices.flatMap(({ event }) => event!.checkin.announcement?.sourceId ?? []);
  expect([announcements.length, new Set(announcements).size]).toEqual([2, 1]);
  // The first choice is one that is already running, and its times are local, without an offset.
  expect(choices[0]).toMatchObject({ start: '2026-03-11T10:00:00', end: '2026-03-11T12:00:00' });
});

test('a family sends its whole state, arrives, and keeps what it was checked in to', async () => {
  const [ivy, jonah] = [
    await choose('Ivy Marsh', '10 Stories in the Dory'),
    await choose('Jonah Marsh', '10 Stories in the Dory'),
  ];
  const open = await choose('Hannah Marsh', '10 Open Church');
  const greeter = await choose('Hannah Marsh', '12 Greeter');
  // Covers the kinds of choice in one request: children's gatherings, an event for an adult and an
  // assignment to serve.
  const all = [ivy, jonah, open, greeter];
  const first = await send(all, ['Hannah Marsh']);
  // Open Church is the one with `false`: it checks in at once, while the others wait for the
  // family to arrive.
  expect(first.body.map(({ checkin }: CheckinIndividualEvent) => checkin!.isPrecheck)).toEqual([
    ...[true, true, false, true],
  ]);
  // Its reply was lost.
  expect((await send(all, ['Hannah Marsh'])).body).toEqual(first.body);
  // The report on the sending names the choice with its hour, and the people who were to get a
  // message.
  expect(await newestReport()).toMatchObject({
    choices: expect.arrayContaining(['Jonah Marsh: Stories in the Dory, 10:00']),
    recipients: ['Hannah Marsh'],
  });

  // Jonah goes later, and the instant check-in stays though it isn't sent.
  const later = await choose('Jonah Marsh', '12 Stories in the Dory');
  // The list is the family's whole state, so what it leaves out is given up: Jonah's place at 10
  // and Hannah's serving at 12.
  await send([ivy, later]);
  expect((await loadFor('Jonah Marsh')).filter(it => it.checkin).map(it => it.id)).toEqual([later.id]);
  expect((await loadArrivals('Hannah Marsh')).map(describeChoice)).toEqual(['10 Open Church']);

  // The scan turns the family's prechecks into arrivals, so `isPrecheck` becomes false and a code
  // appears.
  await press('scan-barcode');
  const [arrived] = await loadArrivals('Ivy Marsh');
  expect(arrived!.checkin).toEqual({
    isPrecheck: false,
    securityCode: expect.stringMatching(/^[A-Z2-9]{4}$/),
  });
  // The whole check-in is compared, code included: brother and sister get the same one, even
  // though he goes at 12 and she at 10.
  expect((await loadArrivals('Jonah Marsh'))[0]!.checkin).toEqual(arrived!.checkin);
  // An empty list takes back prechecks but not arrivals, so Ivy stays checked in.
  expect((await send([])).body).toEqual([]);
  expect(await loadArrivals('Ivy Marsh')).toHaveLength(1);

  await press('clear-checkins');
  expect(await loadArrivals('Ivy Marsh')).toEqual([]);
});

test('each choice is refused by itself, and who has a place keeps it', async () => {
  const [ivy, jonah] = [
    await choose('Ivy Marsh', '10 Stories in the Dory'),
    await choose('Jonah Marsh', '10 Stories in the Dory'),
  ];
  // Ivy takes her place before the rooms fill up, and Jonah doesn't.
  await send([ivy]);
  await press('fill-gatherings');
  // The room is full for others, but whoever holds a place in it must not see it as full, or the
  // app would offer no way to keep it.
  expect(await choose('Ivy Marsh', '10 Stories in the Dory')).toMatchObject({ eventFull: false });
  const held = await choose('Jonah Marsh', '12 Behind the glass');
  const results = (await send([ivy, jonah, held])).body;
  // The results come in the order of the choices. Ivy's succeeds beside two refusals, so one bad
  // choice doesn't spoil the rest.
  expect(errorsOf(results)).toEqual([null, 'The room is full', 'The room needs another adult first']);

  // 15:00 UTC is noon in Halifax, when the gathering of 10 ends.
  church().now = () => new Date('2026-03-11T15:00:00Z');
  // No event has the id 9999. Its result is refused like that of a finished one, but has no event
  // to take a title from, while Ivy's still names hers.
  const [over, gone] = (await send([ivy, { ...jonah, id: `${jonah.individualId}:9999:0` }])).body;
  expect([titleOf(over), over.errors]).toEqual(['Stories in the Dory', ['Check-in is closed']]);
  expect([titleOf(gone), gone.errors]).toEqual([undefined, ['Check-in is closed']]);
  // Ivy's precheck is for a gathering that is over, so a scan now must not turn it into an
  // arrival.
  await press('scan-barcode');
  expect(await loadArrivals('Ivy Marsh')).toEqual([]);
});

test('a check-in just before midnight is listed until the day after it has taken place', async () => {
  // This is 23:50 on the 11th in Halifax, and the Open Church that begins at 00 belongs to the
  // 12th.
  church().now = () => new Date('2026-03-12T02:50:00Z');
  await send([await choose('Hannah Marsh', '00 Open Church')]);
  const listAt = async (time: string) => {
    church().now = () => new Date(time);
    return (await loadArrivals('Hannah Marsh')).length;
  };
  // In local time these are 23:55 on the 11th, 23:55 on the 12th and 00:05 on the 13th. The
  // check-in is listed before its own day has begun and through that day, and drops out after the
  // second midnight.
  expect(await listAt('2026-03-12T02:55:00Z')).toBe(1);
  expect(await listAt('2026-03-13T02:55:00Z')).toBe(1);
  expect(await listAt('2026-03-13T03:05:00Z')).toBe(0);
});

test('people check in those who are entrusted to them, and adults with a carrier get messages', async () => {
  const open = await choose('Hannah Marsh', '10 Open Church');
  const stranger = `checkin/individuals/${person('Miriam Corkum').id}/events`;
  const tobias = await signInAs(server, 'lighthouse', 'tobias');
  const visitor = await signInAs(server, 'lighthouse', 'visitor');
  const family = (name: string) => `families/${person(name).familyId}` as const;
  const precheck = { precheck: [], campusId: 1, contacts: [] };
  // The first five concern people or families that the sender has no right over. The fifth comes
  // from Hannah for her own family, but the person's id within the choice is a stranger's. In the
  // last three the choice is fine and the recipient isn't.
  const statuses = [
    await hannah(`GET ${stranger}`),
    await visitor(`GET ${stranger}`),
    await tobias(`POST ${family('Hannah Marsh')}/precheck`, precheck),
    await tobias(`GET ${family('Hannah Marsh')}/has_attendance`),
    await send([{ ...open, id: open.id.replace(/^\d+/, String(person('Miriam Corkum').id)) }]),
    await send([open], ['Daniel Marsh']),
    await send([open], ['Ruth Oickle']),
    await send([open], ['Ivy Marsh']),
  ].map(({ status }) => status);
  expect(statuses).toEqual([403, 403, 403, 403, 403, 422, 422, 422]);
  // Open Church would have checked Hannah in at once, so an empty list shows that a refused
  // recipient stops the whole request.
  expect(await loadArrivals('Hannah Marsh')).toEqual([]);

  // Naming somebody who may fetch one's children gives no right over that person.
  const authorizedIndividuals = [person('Miriam Corkum').id];
  expect((await hannah(`PUT ${family('Hannah Marsh')}`, { authorizedIndividuals })).status).toBe(200);
  expect((await hannah(`GET ${stranger}`)).status).toBe(403);

  // Each asks for their own family, so neither reply is a refusal.
  const hasAttendance = async (client: Client, name: string) =>
    (await client(`GET ${family(name)}/has_attendance`)).body;
  expect([await hasAttendance(hannah, 'Hannah Marsh'), await hasAttendance(tobias, 'Tobias Lund')]).toEqual([
    ...[true, false],
  ]);
});

test('who has just registered is offered Open Church', async () => {
  const identity = register(server, {
    first_name: 'Rosa',
    last_name: 'Bell',
    mobile_number: { country_code: 'USA', number: '202 555 0199' },
  } as Parameters<typeof register>[1]);
  await exchange(server, 'lighthouse', identity);
  // The first exchange brings her into the church's records. Her first sign-in is then set back to
  // the start of 1970, before a second exchange gives the token used below.
  church().signIns.firstSeen.set(identity.key, 0);
  const { accessToken } = (await exchange(server, 'lighthouse', identity)).body;
  // Built by hand because she isn't one of the members that `signInAs` knows. It sends no body, so
  // it serves for reading alone.
  const rosa: Client = async call => {
    const [method, path] = call.split(' ') as [string, string];
    const headers = { authorization: `Bearer ${accessToken}` };
    const reply = await fetch(`${server.url}/hmt/lighthouse/api/${path}`, { method, headers });
    return { status: reply.status, body: await reply.json(), headers: reply.headers };
  };
  expect((await loadFor('Rosa Bell', '', rosa)).map(describeChoice)).toEqual([
    '10 Open Church',
    '12 Open Church',
  ]);
});

test('a group’s event is offered to its members, makes them attendees, and takes places along when it moves', async () => {
  const group = groupNamed(server, 'Breakwater Table');
  const event = [...eventsOf(church()).events].find(({ name }) => name === 'Monday supper')!;
  // Makes the supper open to instant check-in with a single place, which Hannah's check-in then
  // uses up.
  event.checkin = { ...event.checkin, checkinType: 'INSTANT', attendMaxQuantity: 1 };
  eventsOf(church()).groupings.set(group.id, new Set([1]));
  const listOn = async (time: string) => {
    church().now = () => new Date(time);
    return (await loadFor('Hannah Marsh')).filter(({ eventId }) => eventId === event.id);
  };
  // The supper of the 16th starts at 19:00 in Halifax. These two times are 16:59 and 17:01 there,
  // on either side of two hours before it.
  expect(await listOn('2026-03-16T19:59:00Z')).toEqual([]);
  const [supper] = await listOn('2026-03-16T20:01:00Z');
  expect(supper).toMatchObject({ isLeader: true, event: { group: { id: group.id, name: group.name } } });
  // Daniel isn't in the group, so he is not offered its event at a time when Hannah is.
  expect((await loadFor('Daniel Marsh')).map(({ eventId }) => eventId)).not.toContain(event.id);
  await send([supper!]);
  const record = (await hannah(`GET events/${event.id}?occurrence=20260316`)).body;
  // Half an hour earlier than before. Changing one date of a series makes it an event of its own
  // with a new id.
  const times = { start: '2026-03-16T18:30:00', end: '2026-03-16T20:30:00' };
  const saved = await hannah(
    `PUT events/${event.id}`,
    contentOf(record, { ...times, groupingId: 1, applyChangesTo: 'ONLY_THIS_DATE', confirmChange: true }),
  );
  expect(saved.status).toBe(200);
  // The check-in must follow to the new id and the new time, or Hannah would lose her place by an
  // edit that she didn't make as a guest.
  expect((await loadArrivals('Hannah Marsh')).map(({ eventId, start }) => [eventId, start])).toEqual([
    [saved.body.id, times.start],
  ]);
  // Checking in had recorded her as an attendee, which made the date count as met. That report
  // moves to the new event as well.
  const moved = eventsOf(church()).events.find(saved.body.id);
  expect(moved.reports.get('2026-03-16')).toMatchObject({
    status: 'MET',
    attendees: new Set([person('Hannah Marsh').id]),
  });
});

test('there is an open choice for Hannah and each child at any time, also when the clocks change', async () => {
  // An ordinary day and the two days of 2026 on which the clocks change in Halifax.
  for (const day of ['2026-03-11', '2026-03-08', '2026-11-01']) {
    const midnight = Date.parse(`${day}T03:00:00Z`);
    // Goes by half hours from one hour before to 25 hours after 03:00 UTC, which is midnight in
    // Halifax during summer time. The day in November has 25 hours, so 24 would miss its last one.
    for (let step = -2; step <= 50; step++) {
      church().now = () => new Date(midnight + step * 1_800_000);
      for (const name of ['Hannah Marsh', 'Ivy Marsh', 'Jonah Marsh']) {
        const choices = await loadFor(name);
        if (!choices.some(({ eventFull, ratioHold }) => !eventFull && !ratioHold)) {
          // Throws instead of using `expect`, so that the failure tells the person and the moment
          // among hundreds of combinations.
          throw new Error(`Nothing is open for ${name} at ${church().now().toISOString()}`);
        }
        // When the clocks go back an hour occurs twice, and even then two choices must not share
        // an id.
        expect(new Set(choices.map(({ id }) => id)).size).toBe(choices.length);
      }
    }
  }
});

// The same title may be offered to several people and at several times; the expected lists hold
// each one once.
test.each([
  ['lighthouse', 2, ['Open Church', 'Room 7']],
  ['lighthouse', 3, []],
  ['northgate', 1, ['Cardboard city', 'Open Church', 'Stories on the second floor', 'The quiet room']],
])('in %s, campus %i offers its own gatherings', async (keyword, campusId, expected) => {
  const client = await signInAs(server, keyword, 'hannah');
  const me = (await client('GET me')).body;
  const family = (await client(`GET checkin/families/${me.familyId}?includeInactive=0`)).body;
  // Those whom the family has authorized are asked about too, not just its members.
  const people = [...family.members, ...family.authorizedIndividuals];
  expect(people).toHaveLength(keyword === 'northgate' ? 12 : 5);
  const lists = await Promise.all(
    people
      .filter(({ firstName }) => firstName !== 'Jonah')
      .map(
        async ({ id }) => (await client(`GET checkin/individuals/${id}/events?campusId=${campusId}`)).body,
      ),
  );
  // An empty list is a full answer here: nobody in the family is offered anything on campus 3.
  expect([...new Set(lists.flat().map(titleOf))].sort()).toEqual(expected);
});
