// What the groups do and when.

import type { Calendar, EventSource } from '@/server/hmt/events/source';
import type { GroupPeople } from '@/server/hmt/groups/source';

/**
 * The keys are the names from groups.ts, letter for letter, and the thirteen groups there have one
 * entry each here. The start comes from `meets` in groups.ts and the length from `minutes`: Early
 * Boats starts at 6:15 and runs 45 minutes, so it ends at 7:00. Where `minutes` is left out, this
 * table sets no length. The phone under Breakwater Table is also the host's mobile in
 * congregation.ts, so change both together.
 */
const meetings: Calendar['meetings'] = {
  'Early Boats': { name: 'Porridge and a chapter', minutes: 45 },
  'Chart Room Readers': { name: 'Reading aloud' },
  'Room 4 Coffee': { name: 'Cups with lids' },
  'Kirk Hill Suppers': { name: 'Friday pasta' },
  'English at the Table': { name: 'A dish and its story', minutes: 120 },
  'Late Ferry': { name: 'Toasties and one question', minutes: 120 },
  'Mending Circle': { name: 'Needles and wool', minutes: 120 },
  'Harbour Voices': { name: 'Choir practice' },
  'Saturday Walkers': { name: 'Over Kirk Hill' },
  'The Boat Shed': { name: 'Planks and glue', minutes: 120 },
  'Night Shift': { name: 'Breakfast and a psalm', minutes: 60 },
  'Far Shore': { name: 'What we see from here', minutes: 60 },
  'Breakwater Table': {
    name: 'Monday supper',
    minutes: 120,
    phone: '902-555-0175',
    text: [
      'The last house before the breakwater. The door sticks, so push.',
      'Hannah brings soup, the rest of us bring what we have.',
    ],
  },
};

/**
 * These have no `group` yet; calendar() adds it, and the type leaves it out so that nobody writes
 * it twice. Times are relative wording and not dates, so the entries don't grow old. A guest is a
 * full name, with " +1" behind it for one more person. Cooking ends at 17:30, half an hour before
 * the Long Table in events.ts begins at 18:00, and nothing but care keeps the two in step.
 */
const breakwater: Omit<EventSource, 'group'>[] = [
  {
    name: 'Walk to the breakwater',
    when: '6:30 to 7:15',
    repeats: ['W', 'MO WE FR'],
    picture: 'harbour-morning',
    text: ['From Clarence’s gate to the end of the breakwater and back. In fog we turn round sooner.'],
    going: ['Hannah Marsh', 'Joyce Hennigar', 'Pete Swinimer +1', 'Beth Langille'],
    maybe: ['Marion Swinimer'],
    notGoing: ['Clarence Mosher'],
  },
  {
    name: 'Cooking for the Long Table',
    when: '14:00 to 17:30',
    repeats: ['MP', '1+ FR'],
    picture: 'soup-kitchen',
    text: ['Ninety seats, so bring your own knife. Wanda Paul has the big pots.'],
  },
  {
    name: 'Painting day',
    when: 'next Saturday',
    text: ['The breakwater side of Clarence’s house has no paint left. He has bought blue.'],
    going: ['Pete Swinimer'],
  },
  {
    name: 'Weekend at the lighthouse',
    when: 'Friday in 1 week 18:00 to Sunday 14:00',
    text: ['Twelve beds, two stoves and one bathroom. The path is dark, so bring a lamp.'],
    going: ['Pete Swinimer'],
  },
  {
    name: 'Harvest days',
    when: 'Thursday in 2 weeks to Saturday',
    text: ['Come when you can, and take home what you can carry.'],
  },
];

/**
 * Guests are picked by position, so the list must start with the leader and then the person called
 * `hannah` here; singers[0] is the third of the group. At the supper the slices don't overlap: 0
 * to 2 come, 3 may, 4 doesn't, and 5 to 11 are invited, so nobody has two answers. Fourteen people
 * fill every slot. With fewer, the `!` hides an undefined, and a template would even print
 * "undefined +1". The tea takes the leader and seven singers, which is exactly its eight places.
 */
const choirOf = ([leader, hannah, ...singers]: string[]): Omit<EventSource, 'group'>[] => [
  {
    name: 'Choir supper',
    when: 'next Friday 18:30 to 21:00',
    picture: 'long-table',
    text: ['Bring whoever has had to listen to you practise.'],
    going: [leader!, `${singers[0]} +1`, singers[1]!, `${singers[2]} +2`],
    maybe: [singers[3]!],
    notGoing: [singers[4]!],
    invited: [hannah!, ...singers.slice(5, 12)],
  },
  {
    name: 'Tea at Ifeoma’s',
    when: 'Sunday in 1 week 15:00 to 17:00',
    text: ['She has eight cups.'],
    places: 8,
    isWithoutGuests: true,
    going: [leader!, ...singers.slice(0, 7)],
  },
  {
    name: 'Singing day',
    when: 'Saturday in 1 week 10:00 to 16:00',
    picture: 'piano-and-hymnals',
    text: ['Ten new songs, one long break, and soup from the Saturday Kitchen.'],
    isWithoutGuests: true,
    hasForm: true,
    going: [leader!, singers[6]!, singers[7]!],
  },
  {
    name: 'Solo auditions',
    when: 'next Tuesday 19:00 to 20:30',
    text: ['One verse of your choice. Ifeoma listens with her eyes closed, which means nothing.'],
    isWithoutGuests: true,
    hidesGuests: true,
    needsApproval: true,
    going: [leader!, singers[8]!],
    requesting: [singers[9]!],
  },
];

/**
 * Call this once the groups have their people, because the choir's guests are taken from them.
 * Both lists get their group name here, on copies, so the constants above stay as they are. The
 * result is one flat list, the Breakwater Table first.
 */
export function calendar(groups: GroupPeople[]): Calendar {
  // The name must be spelled as in groups.ts. If no group has it, find gives undefined and reading
  // `people` throws, since the `!` only quiets the type checker.
  const choir = groups.find(({ name }) => name === 'Harbour Voices')!.people;
  return {
    meetings,
    events: [
      ...breakwater.map(event => ({ ...event, group: 'Breakwater Table' })),
      ...choirOf(choir).map(event => ({ ...event, group: 'Harbour Voices' })),
    ],
  };
}
