// Who belongs to Lighthouse. Written by hand are the people whom its texts name and those around Hannah Marsh.

import { makeHouseholds } from '@/server/hmt/people/households';
import { phoneOwners } from '@/server/hmt/people/phoneOwners';
import type { Address, CongregationSource, Household } from '@/server/hmt/people/source';
import { groups } from './groups';
import { firstNames, lastNames, streets } from './names';

/**
 * Spread into all three campuses, Online too, which has a time zone but no address. The zone is a
 * name and not an offset, so summer time is taken care of by whoever reads it with a time zone
 * library.
 */
const halifax = { timezone: 'America/Halifax', country: 'CA' };

/**
 * These three are spread into households and must carry the same names as the campuses in
 * lighthouse().
 */
const harbour = { campus: 'Harbour' };
const hillside = { campus: 'Hillside' };
const online = { campus: 'Online' };

/**
 * Takes the house number and street together: '3 Ferry Lane' becomes '3 Ferry Lane, Port Merrin,
 * NS, B0U 1L0'. The postal code is fixed, so households of the Hillside campus get it too,
 * although the campus itself ends in 1L4.
 */
const inTown = (street: string): Address => `${street}, Port Merrin, NS, B0U 1L0`;

/** Somebody of the team, with the picture and the phone of the church's own pages. */
const staff = (name: string, born: number, lastFour: string) => ({
  name,
  born,
  mobile: `902-555-${lastFour}`,
  email: `${name.split(' ')[0]!.toLowerCase()}@lighthousechurch.example`,
  picture: name.toLowerCase().replace(' ', '-'),
});

/**
 * Groups, teams, turns and needs point to people by full name, so renaming somebody here means
 * renaming them there as well. `born` holds an age in years, not a year: the children of Orchard
 * Road are 11, 8 and 5. staff() builds the mail address from the first name alone, so two of the
 * team with the same first name would share one. It also swaps just the first space for a hyphen
 * in the picture's name, which fits names of two words.
 */
const households: Household[] = [
  ...phoneOwners({ ...harbour, address: inTown('14 Kirk Hill') }),
  { ...harbour, address: inTown('3 Ferry Lane'), people: [staff('Nora Comeau', 53, '0141')] },
  {
    ...hillside,
    address: inTown('9 School Road'),
    people: [staff('Tobias Creaser', 46, '0142'), { name: 'Jill Creaser', born: 44, mobile: '902-555-0172' }],
  },
  { ...online, address: inTown('31 Hospital Road'), people: [staff('Priya Varghese', 49, '0143')] },
  { ...harbour, address: inTown('1 Chandler’s Lane'), people: [staff('Everett Downey', 74, '0144')] },
  { ...harbour, address: inTown('22 Wharf Street'), people: [staff('Lorraine Hirtle', 59, '0145')] },
  { ...harbour, address: inTown('7 Tower Street'), people: [staff('Ifeoma Nwosu', 45, '0146')] },
  {
    ...hillside,
    address: inTown('18 Orchard Road'),
    people: [
      staff('Abby Zwicker', 38, '0147'),
      { name: 'Neil Zwicker', born: 40, mobile: '902-555-0173' },
      { name: 'Mae Zwicker', born: 11 },
      { name: 'Otis Zwicker', born: 8 },
      { name: 'June Zwicker', born: 5 },
    ],
  },
  { ...harbour, address: inTown('40 Rink Road'), people: [staff('Callum Boutilier', 29, '0148')] },
  {
    ...harbour,
    address: inTown('12 Tower Street'),
    people: [staff('Samir Haddad', 57, '0149'), { name: 'Rima Haddad', born: 54, mobile: '902-555-0174' }],
  },
  { ...harbour, address: inTown('5 Net Lane'), people: [staff('Wanda Paul', 61, '0150')] },
  { ...harbour, address: inTown('27 Kirk Hill'), people: [staff('Ellen Chow', 51, '0151')] },
  { ...harbour, address: inTown('8 Ferry Lane'), people: [staff('Aisling Doyle', 35, '0152')] },
  { ...harbour, address: inTown('16 Wharf Street'), people: [staff('Theo Levy', 24, '0153')] },
  { ...harbour, address: inTown('2 Bank Street'), people: [staff('Gordon Tanner', 67, '0154')] },
  { ...harbour, address: inTown('11 Wharf Street'), people: [staff('Frank Himmelman', 63, '0155')] },

  // The others of "Breakwater Table", and two who would like to come.
  {
    ...harbour,
    address: inTown('9 Breakwater Road'),
    people: [{ name: 'Clarence Mosher', born: 79, mobile: '902-555-0175', email: null }],
  },
  {
    ...harbour,
    address: inTown('6 Breakwater Road'),
    people: [{ name: 'Beth Langille', born: 56, mobile: '902-555-0176' }],
  },
  {
    ...harbour,
    address: inTown('4 Breakwater Road'),
    people: [{ name: 'Joyce Hennigar', born: 71, birthdayIn: 0, mobile: '902-555-0177' }],
  },
  {
    ...harbour,
    address: inTown('33 Kirk Hill'),
    people: [
      { name: 'Pete Swinimer', born: 48, mobile: '902-555-0178' },
      { name: 'Marion Swinimer', born: 47, mobile: '902-555-0179' },
      { name: 'Wes Swinimer', born: 15 },
    ],
    anniversaryIn: 2,
  },
  {
    ...harbour,
    address: inTown('20 Ferry Lane'),
    people: [{ name: 'Denise Amirault', born: 42, mobile: '902-555-0180' }],
  },
  {
    ...harbour,
    address: inTown('15 Bank Street'),
    people: [{ name: 'Kofi Asante', born: 31, mobile: '902-555-0181' }],
  },
];

/**
 * Counts everybody, those written by hand included. The households spelled out above hold 29
 * people; if phoneOwners added 4, then 420 - 33 = 387 would be left to make. Keep this number
 * above the count of people written by hand, or the difference turns negative.
 */
const congregationSize = 420;

/**
 * A function, so the further households are made when it is called and not on import. The types,
 * areas and stages of life listed here are the vocabulary of groups.ts, and a word used there has
 * to stand here too. The made-up people get area code 782 while those above have 902, which keeps
 * their numbers apart. `known` hands over the households written by hand, whose surnames partly
 * appear in lastNames as well.
 */
export const lighthouse = (): CongregationSource => ({
  campuses: [
    { name: 'Harbour', address: '14 Wharf Street, Port Merrin, NS, B0U 1L0', ...halifax },
    { name: 'Hillside', address: '3 School Road, Port Merrin, NS, B0U 1L4', ...halifax },
    { name: 'Online', ...halifax },
  ],
  groupTypes: ['Around a table', 'Bible and prayer', 'Hands and feet', 'Music'],
  groupAreas: ['At the harbour', 'On Kirk Hill', 'By video'],
  groupFields: {
    'Stage of life': [
      'Any',
      'Twenties',
      'With small children',
      'With a family',
      'Working nights',
      'Away from home',
    ],
  },
  households,
  furtherHouseholds: makeHouseholds({
    seed: 'lighthouse/households',
    count: congregationSize - households.flatMap(({ people }) => people).length,
    firstNames,
    lastNames,
    known: households,
    areaCode: '782',
    // Draws from the `random` it is given and not from Math.random, so it brings in no chance of
    // its own. It draws three times, for campus, street and house number. With a seeded source,
    // another order or an extra draw would give different households.
    place(random) {
      // The repeats are weights: three of six for Harbour, two for Hillside and one for Online. A
      // draw of 4.7 is cut to 4, which is Hillside. This relies on `random` staying below its
      // upper bound, and the 6 has to follow the length of the list.
      const campus = ['Harbour', 'Harbour', 'Harbour', 'Hillside', 'Hillside', 'Online'][
        Math.floor(random(0, 6))
      ]!;
      // The bound is the length of the list, so a new street in names.ts joins in by itself,
      // though it also shifts which street a given draw lands on.
      const street = streets[Math.floor(random(0, streets.length))]!;
      // House numbers run from 1 to 60: a draw of 13.8 is cut to 13 and becomes 14. The address is
      // drawn apart from the campus, so an Online household has a street in town as well.
      return { campus, address: inTown(`${1 + Math.floor(random(0, 60))} ${street}`) };
    },
  }),
  groups,
  // The rotas are filled from these rosters.
  teams: [
    {
      name: 'Welcome',
      members: ['Aisling Doyle', 'Ellen Chow', 'Hannah Marsh', 'Miriam Corkum', 'Lorraine Hirtle'],
      size: 24,
    },
    { name: 'Saturday Kitchen', members: ['Wanda Paul', 'Hannah Marsh', 'Miriam Corkum'], size: 18 },
    { name: 'Sound and Stream', members: ['Theo Levy', 'Daniel Marsh'], size: 8 },
    { name: 'Children', members: ['Abby Zwicker', 'Jill Creaser'], size: 16 },
    { name: 'Music', members: ['Ifeoma Nwosu'], size: 14 },
  ],
});
