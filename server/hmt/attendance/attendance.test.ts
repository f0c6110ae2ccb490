// Tests reports on attendance over HTTP, from a Wednesday at 11 in Halifax.
import type { AttendanceContent, AttendanceSummary } from '@/hmt/core/apiTypes/attendanceRecords';
import type { EventContent } from '@/hmt/core/apiTypes/eventRecords';
import { eventsOf } from '@/server/hmt/events/state';
import { contentOf } from '@/server/hmt/events/testContent';
import { type Client, groupNamed, type Member, signInAs } from '@/server/hmt/testClient';
import { type RunningServer, startServer } from '@/server/startServer';

let server: RunningServer;
let hannah: Client;
// Each test gets a server of its own, so reports saved or dates deleted in one test can't be seen
// in the next. Port 0 lets the system pick a free port.
beforeEach(async () => {
  server = await startServer({ port: 0, now: new Date('2026-03-11T14:00:00Z') });
  hannah = await signInAs(server, 'lighthouse', 'hannah');
});
afterEach(() => server.stop());

/**
 * Reaches into the running server's memory, which works because it runs in the test's own process.
 * It is a function because `server` is replaced before each test.
 */
const church = () => server.world.hmt.churches.get('lighthouse')!;
const eventNamed = (name: string) => [...eventsOf(church()).events].find(event => event.name === name)!;
const personId = (name: string) =>
  [...church().people].find(it => `${it.firstName} ${it.lastName}` === name)!.id;
const table = () => `groups/${groupNamed(server, 'Breakwater Table').id}/attendance`;
/**
 * The default is Monday, 9 March, the latest supper before the test's clock and one without a
 * report.
 */
const supper = (key = '20260309') => `events/${eventNamed('Monday supper').id}/attendance/${key}`;
/**
 * The reply is an array that holds a single number, hence `[3]` in the expectations.
 */
const countNeeded = async () => (await hannah(`GET ${table()}/needed_count`)).body;
const listSummaries = async (): Promise<AttendanceSummary[]> => (await hannah(`GET ${table()}`)).body;
const namesOf = (body: { individual: { name: string } }[]) => body.map(({ individual }) => individual.name);

const report: AttendanceContent = {
  status: 'MET',
  visitors: 2,
  notes: 'Fish.',
  prayerRequests: '',
  emailTo: 'NONE',
};

test('a group’s past dates are listed whole, and the latest three have no report', async () => {
  // The walk at 06:30 today has begun by 11, so it counts as past and is missing a report like the
  // two events of Monday.
  const summaries = await listSummaries();
  const missing = summaries.filter(({ status }) => status === 'NOT_REPORTED');
  expect(missing.map(({ start, event }) => `${start} ${event.name}`)).toEqual([
    '2026-03-11T06:30:00-03:00 Walk to the breakwater',
    '2026-03-09T19:00:00-03:00 Monday supper',
    '2026-03-09T06:30:00-03:00 Walk to the breakwater',
  ]);
  // The list runs from the latest to the oldest, so the dates without a report must be its first
  // three entries.
  expect(summaries.slice(0, 3)).toEqual(missing);
  // The older dates hold both met and cancelled ones, which together with the unreported ones
  // makes three different statuses.
  expect(new Set(summaries.map(({ status }) => status)).size).toBe(3);
  expect(await countNeeded()).toEqual([3]);
  // The next walk begins.
  church().now = () => new Date('2026-03-13T09:30:00Z');
  // 09:30 UTC is 06:30 in Halifax, the very minute at which Friday's walk starts. A start equal to
  // the current time counts as started, so the count rises from 3 to 4.
  expect(await countNeeded()).toEqual([4]);
});

// Follows one supper through all its states: no report, attendees alone, a full report, and fewer
// attendees.
test('a leader reports a date, and the list of attendees is replaced', async () => {
  const [beth, joyce] = [personId('Beth Langille'), personId('Joyce Hennigar')];
  const list = async () => namesOf((await hannah(`GET ${supper()}/attendees`)).body);
  expect(await list()).toEqual([]);
  // Saving nobody is no report yet, and saving somebody is one, even if the rest fails.
  await hannah(`POST ${supper()}/attendees`, { individualIds: [] });
  // An empty list leaves the status at NOT_REPORTED, so the date still counts among the three.
  expect(await countNeeded()).toEqual([3]);
  // One id goes as a string and one as a number, and both must be taken for the same kind of id.
  await hannah(`POST ${supper()}/attendees`, { individualIds: [String(joyce), beth] });
  // Nobody has sent a status yet. The first attendees turned it to MET, while the visitors keep
  // their default of 0.
  expect((await hannah(`GET ${supper()}`)).body).toMatchObject({ status: 'MET', visitors: 0 });
  expect(await list()).toEqual(['Beth Langille', 'Joyce Hennigar']);

  // The report is laid over what the date already holds, so the attendees saved before it stay.
  const saved = await hannah(`PUT ${supper()}`, report);
  expect(saved.body).toMatchObject({ ...report, occurrence: '20260309', event: { name: 'Monday supper' } });
  expect((await listSummaries()).find(({ id }) => id === saved.body.id)).toEqual(saved.body);
  // The supper has left the count and the two walks remain.
  expect(await countNeeded()).toEqual([2]);
  await hannah(`POST ${supper()}/attendees`, { individualIds: [beth] });
  expect(await list()).toEqual(['Beth Langille']);
});

// The group has 14 members to begin with, and the page size of 100 brings all of them in one
// reply.
test('candidates are the group and who was there, by name', async () => {
  const find = async (query = '') => {
    const path = `events/${eventNamed('Monday supper').id}/attendance/candidates`;
    return hannah(`GET ${path}?occurrence=20260309&perPage=100${query}`);
  };
  const all = await find();
  expect(all.headers.get('x-total')).toBe('14');
  const names = namesOf(all.body);
  expect(names).toEqual([...names].sort());
  // Part of a last name in small letters is enough to find both Swinimers, and the total shrinks
  // with the search.
  expect(namesOf((await find('&name=swin')).body)).toEqual(['Marion Swinimer', 'Pete Swinimer']);

  const [pete, denise] = [personId('Pete Swinimer'), personId('Denise Amirault')];
  await hannah(`POST ${supper()}/attendees`, { individualIds: [pete] });
  // Pete leaves the group after he was recorded at the supper. He stays a candidate through that
  // report, so the total is still 14.
  groupNamed(server, 'Breakwater Table').statuses.delete(pete);
  expect((await find()).headers.get('x-total')).toBe('14');
  // Pete alone would pass as a former attendee. Denise is neither a member nor recorded, and one
  // such id has the whole list refused.
  const strangers = await hannah(`POST ${supper()}/attendees`, { individualIds: [pete, denise] });
  expect(strangers.status).toBe(422);
});

// The 9th is a Monday with a supper, the 10th has none and gives 404, and the supper of the 16th
// is still to come, which gives 422. Those without the right get 403, which is checked before the
// date is looked up.
test.each<[Member | 'visitor', string, string, number]>([
  ['hannah', 'GET', '20260309', 200],
  ['hannah', 'GET', '20260310', 404],
  ['hannah', 'GET', '20260316', 422],
  ['hannah', 'PUT', '20260316', 422],
  ['miriam', 'GET', '20260309', 403],
  ['miriam', 'PUT', '20260309', 403],
  ['visitor', 'GET', '20260309', 403],
])('%s may %s the report on %s: %i', async (who, method, key, status) => {
  const client = await signInAs(server, 'lighthouse', who);
  const reply = await client(`${method} ${supper(key)}`, method === 'PUT' ? report : undefined);
  expect(reply.status).toBe(status);
  // The right belongs to the group, so whoever is refused an event's report must be refused the
  // group's count too.
  if (status === 403) expect((await client(`GET ${table()}/needed_count`)).status).toBe(403);
});

// The supper of 9 March has no report, so the last date with attendance is a week earlier. Once 2
// March is deleted, 23 February becomes the last one, and nothing with attendance comes after it.
test('an event tells on which of its dates attendance was taken, and a deleted date takes it along', async () => {
  const { id } = eventNamed('Monday supper');
  const load = async (key: string) => (await hannah(`GET events/${id}?occurrence=${key}`)).body.attendance;
  expect(await load('20260309')).toEqual({
    occurrenceHas: false,
    occurrenceHasBefore: true,
    occurrenceHasAfter: false,
    occurrenceLastWith: '2026-03-02',
  });
  await hannah(`DELETE events/${id}/occurrences/20260302`);
  expect(await load('20260223')).toMatchObject({
    occurrenceHas: true,
    occurrenceHasAfter: false,
    occurrenceLastWith: '2026-02-23',
  });
});

describe('a change of schedule', () => {
  // Loads the event as of one date and sends it back whole with the changes laid over it, as an
  // edit needs the full content and not just the changed fields.
  const move = async (key: string, changes: Partial<EventContent>) => {
    const event = (await hannah(`GET events/${eventNamed('Monday supper').id}?occurrence=${key}`)).body;
    return hannah(`PUT events/${event.id}`, contentOf(event, changes));
  };
  // Gives the last two reported days of each event with this name. A change that splits the series
  // leaves two events, and so two lists.
  const days = (name = 'Monday supper') =>
    [...eventsOf(church()).events]
      .filter(event => event.name === name)
      .map(({ reports }) => [...reports.keys()].sort().slice(-2));

  // Each case starts from 2 March, the latest supper with a report. That is why moving "this and
  // future dates" also touches just one recorded date: the 9th has none. In the last case the
  // series keeps the first Monday of a month, so 2 February and 2 March survive.
  test.each<[string, Partial<EventContent>, string[], string[][]]>([
    [
      'one date moves with its attendance to a new event',
      { start: '2026-03-03T18:00:00', end: '2026-03-03T20:00:00', applyChangesTo: 'ONLY_THIS_DATE' },
      ['change one date with recorded attendance'],
      [['2026-02-16', '2026-02-23'], ['2026-03-03']],
    ],
    [
      'the dates from one on move with theirs',
      {
        start: '2026-03-03T19:00:00',
        end: '2026-03-03T21:00:00',
        recurFreqModifier: 'TU',
        applyChangesTo: 'THIS_AND_FUTURE_DATES',
      },
      ['change one date with recorded attendance'],
      [['2026-02-16', '2026-02-23'], ['2026-03-03']],
    ],
    [
      'dates that the series loses lose theirs',
      { recurFrequency: 'MP', recurFreqModifier: '1+ MO', applyChangesTo: 'ALL_DATES' },
      ['change 3 dates with recorded attendance', 'delete the attendance of 8 dates'],
      [['2026-02-02', '2026-03-02']],
    ],
  ])('%s', async (_, changes, errors, kept) => {
    // Without `confirmChange` the request is refused and names what would happen to recorded
    // attendance. The same change with the flag then goes through.
    expect(await move('20260302', changes)).toMatchObject({ status: 409, body: { errors } });
    expect((await move('20260302', { ...changes, confirmChange: true })).status).toBe(200);
    expect(days()).toEqual(kept);
  });
});

// The seed keeps one member in six at home: 200 of 1,200, which leaves 1,000. Page 10 of 100 is
// therefore the last page and still a full one.
test('of 1,200 newcomers 1,000 came, and their many dates load in a moment', async () => {
  const client = await signInAs(server, 'northgate', 'hannah');
  const northgate = server.world.hmt.churches.get('northgate')!;
  const group = northgate.groups.filter(({ name }) => name === 'Northgate Newcomers')[0]!;
  const summaries: AttendanceSummary[] = (await client(`GET groups/${group.id}/attendance`)).body;
  const met = summaries.find(({ status }) => status === 'MET')!;
  const path = `events/${met.eventId}/attendance` as const;
  const attendees = await client(`GET ${path}/${met.occurrence}/attendees?page=10&perPage=100`);
  expect([attendees.headers.get('x-total'), attendees.body.length]).toEqual(['1000', 100]);
  const candidates = await client(`GET ${path}/candidates?occurrence=${met.occurrence}`);
  expect(candidates.headers.get('x-total')).toBe('1200');
  // This group has a report on each past date, so none is needed.
  expect((await client(`GET groups/${group.id}/attendance/needed_count`)).body).toEqual([0]);
});
