// The groups with their leaders, times and places. The twelve that the church's own pages describe take their
// texts and pictures from there.
import { groups as pages } from '@/server/churches/lighthouse/groups';
import type { Item } from '@/server/content/source';
import type { GroupSource } from '@/server/hmt/people/source';

/**
 * The same address as that of the Harbour campus in congregation.ts, written a second time, so a
 * move has to be entered in both.
 */
const harbourAddress = '14 Wharf Street, Port Merrin, NS, B0U 1L0';
/**
 * Takes the room and fills in the rest. It is spread into a group, so a group that meets at a
 * house, such as Breakwater Table, writes these fields itself.
 */
const atHarbour = (name: string) => ({
  campus: 'Harbour',
  area: 'At the harbour',
  address: { name, at: harbourAddress } as const,
});
/**
 * `as const` keeps `at` typed as this exact text, where it would otherwise widen to any string.
 */
const atHillside = (name: string) => ({
  campus: 'Hillside',
  area: 'On Kirk Hill',
  address: { name, at: '3 School Road, Port Merrin, NS, B0U 1L4' } as const,
});
/**
 * An object and not a function, because there is no room to name. It sets no address at all.
 */
const byVideo = { campus: 'Online', area: 'By video' };

/**
 * The key must be the one under groupFields in congregation.ts, and the choice one of the six
 * listed there. Spreading replaces `fields` as a whole, so a second field has to be added inside
 * this function and not by a second spread.
 */
const stage = (choice: string) => ({ fields: { 'Stage of life': choice } });

/**
 * Flattens the page by one level: a part with a list of its own gives its items, and a part
 * without one gives an empty array, which flatMap drops. This runs once, when the module loads,
 * and described() searches the result.
 */
const entries = pages.has.flatMap(list => ('has' in list ? (list.has as Item[]) : []));

/**
 * Borrows text and picture from the church's page, so these are edited there and not here. Its
 * result is spread first in a group, and whatever follows may override it.
 */
function described(name: string): Pick<GroupSource, 'name' | 'text' | 'picture'> {
  // The first entry with exactly this name is taken. A name that the page doesn't have throws here
  // while the module loads, so renaming a group on the page without renaming it below stops
  // everything that imports the groups.
  const { text, picture } = entries.find(entry => entry.name === name)!;
  // The page keeps its text as headings with paragraphs, and a group wants just the paragraphs: {
  // 'When': 'a', 'Where': 'b' } becomes ['a', 'b'], in the order written. The cast takes this
  // shape for granted. A plain string would be taken apart into single letters.
  return { name, text: Object.values(text as Record<string, string>), picture: picture! };
}

/**
 * Leaders and members are people of congregation.ts by full name. `size` is larger than the number
 * of names in nearly every group: Breakwater Table names two leaders and five members but has a
 * size of 14, and those who are requesting come on top of the seven. The Boat Shed has eight
 * places and a size of eight, so it is full. Harbour Voices names its leader and one member, and
 * choirOf() in calendar.ts counts on these two being first in the list of people.
 */
export const groups: GroupSource[] = [
  {
    ...described('Early Boats'),
    ...atHarbour('Chart Room'),
    ...stage('Any'),
    type: 'Bible and prayer',
    meets: 'Thursday 6:15',
    isOpen: true,
    leaders: ['Everett Downey'],
    size: 12,
  },
  {
    ...described('Chart Room Readers'),
    ...atHarbour('Chart Room'),
    ...stage('Any'),
    type: 'Bible and prayer',
    meets: 'Wednesday 10:00',
    leaders: ['Gordon Tanner'],
    size: 9,
  },
  {
    ...described('Room 4 Coffee'),
    ...atHillside('Room 4'),
    ...stage('With small children'),
    type: 'Around a table',
    meets: 'Wednesday 9:30',
    hasChildcare: true,
    isOpen: true,
    leaders: ['Abby Zwicker'],
    size: 14,
  },
  {
    ...described('Kirk Hill Suppers'),
    ...atHillside('The kitchen'),
    ...stage('With a family'),
    type: 'Around a table',
    meets: 'Friday 17:30',
    hasChildcare: true,
    leaders: ['Tobias Creaser', 'Jill Creaser'],
    size: 24,
  },
  {
    ...described('English at the Table'),
    ...atHarbour('Net Loft'),
    ...stage('Any'),
    type: 'Around a table',
    meets: 'Monday 18:30',
    isOpen: true,
    leaders: ['Samir Haddad', 'Ellen Chow'],
    members: ['Rima Haddad'],
    size: 18,
  },
  {
    ...described('Late Ferry'),
    ...atHarbour('Net Loft'),
    ...stage('Twenties'),
    type: 'Around a table',
    meets: 'Tuesday 20:00',
    leaders: ['Theo Levy'],
    size: 16,
  },
  {
    ...described('Mending Circle'),
    ...atHarbour('Net Loft'),
    ...stage('Any'),
    type: 'Hands and feet',
    meets: 'Thursday 13:30',
    leaders: ['Wanda Paul'],
    invited: ['Hannah Marsh'],
    size: 11,
  },
  {
    ...described('Harbour Voices'),
    ...atHarbour('The church'),
    ...stage('Any'),
    type: 'Music',
    meets: 'Thursday 19:30',
    leaders: ['Ifeoma Nwosu'],
    members: ['Hannah Marsh'],
    size: 26,
  },
  {
    ...described('Saturday Walkers'),
    ...atHillside('The school yard'),
    ...stage('Any'),
    type: 'Hands and feet',
    meets: 'Saturday 9:00',
    isOpen: true,
    leaders: ['Aisling Doyle'],
    size: 15,
  },
  {
    ...described('The Boat Shed'),
    ...atHarbour('The shed at the foot of Chandler’s Lane'),
    ...stage('Any'),
    type: 'Hands and feet',
    meets: 'Saturday 14:00',
    places: 8,
    leaders: ['Everett Downey'],
    size: 8,
  },
  {
    ...described('Night Shift'),
    ...byVideo,
    ...stage('Working nights'),
    type: 'Bible and prayer',
    meets: 'Monday 14:00',
    leaders: ['Priya Varghese'],
    size: 9,
  },
  {
    ...described('Far Shore'),
    ...byVideo,
    ...stage('Away from home'),
    type: 'Bible and prayer',
    meets: 'Sunday 20:30',
    leaders: ['Priya Varghese'],
    size: 11,
  },
  {
    name: 'Breakwater Table',
    text: [
      'We eat at Clarence Mosher’s, in the last house before the breakwater. He has a table for sixteen and for years had nobody to sit at it. Hannah Marsh brings the soup, the rest of us bring what we have, and whoever comes last brings a chair.',
      'After the plates there is one question about Sunday’s text. Beth Langille keeps the answers in a tin. You don’t have to have one.',
    ],
    picture: 'long-table',
    campus: 'Harbour',
    area: 'At the harbour',
    address: { name: 'At Clarence Mosher’s', at: '9 Breakwater Road, Port Merrin, NS, B0U 1L0' },
    ...stage('Any'),
    type: 'Around a table',
    meets: 'Monday 19:00',
    leaders: ['Hannah Marsh', 'Beth Langille'],
    members: ['Miriam Corkum', 'Clarence Mosher', 'Joyce Hennigar', 'Marion Swinimer', 'Pete Swinimer'],
    requesting: ['Denise Amirault', 'Kofi Asante'],
    size: 14,
  },
];
