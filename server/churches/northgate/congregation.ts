// Northgate's 9,000 people in 600 groups and 30 teams, made by rule.
import { makeHouseholds } from '@/server/hmt/people/households';
import { phoneOwners } from '@/server/hmt/people/phoneOwners';
import type { Address, CongregationSource, GroupSource, Household } from '@/server/hmt/people/source';
import { cycle, districts, firstNames, gatherings, lastNames, streets, teams } from './words';

const campus = 'Northgate';
const inCity = (street: string): Address => `${street}, Northgate, OH, 43699`;

/** The children whom Hannah Marsh may check in beside her own. */
const friends: Household[] = [
  {
    campus,
    address: inCity('21 Mill Lane'),
    people: [
      { name: 'Ama Quarshie', born: 41, mobile: '419-555-0101' },
      { name: 'Ben Quarshie', born: 11 },
      { name: 'Esi Quarshie', born: 9 },
      { name: 'Kojo Quarshie', born: 7 },
      { name: 'Lila Quarshie', born: 4 },
    ],
  },
  {
    campus,
    address: inCity('8 Canal Street'),
    people: [
      { name: 'Tessa Vandermeer', born: 36, mobile: '419-555-0102' },
      { name: 'Finn Vandermeer', born: 10 },
      { name: 'Nell Vandermeer', born: 6 },
      { name: 'Pim Vandermeer', born: 3 },
    ],
  },
];

/**
 * The first person of each friendly household is the adult and is skipped, which leaves 4 and 3
 * children, 7 names. A child put first would be left out.
 */
const households: Household[] = [
  ...phoneOwners(
    { campus, address: inCity('14 Linden Avenue') },
    friends.flatMap(({ people }) => people.slice(1).map(({ name }) => name)),
  ),
  ...friends,
];

const congregationSize = 9000;
/**
 * Counts the two large groups too, so 598 usual ones are made.
 */
const groupCount = 600;

const types = ['Food and talk', 'Study', 'Sport and play', 'Care', 'Families'];
const groupFields = {
  'Stage of life': ['Any', 'Twenties', 'Families', 'Retired'],
  Language: ['English', 'Español', 'Tiếng Việt'],
  Format: ['In a home', 'In a café', 'At church'],
};

const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;
const times = ['9:30', '14:00', '18:00', '19:30'] as const;
const pictures = ['park-path', 'city-morning', 'auditorium', 'city-at-the-gate'];

/**
 * The shift by the field's place keeps the choices from moving in step. Language and Format have
 * three choices each, and with the same index English would always meet in a home. Index 5 gives
 * 5, 2 and 1 for the three fields.
 */
const details = (index: number) => ({
  campus,
  picture: cycle(pictures, index),
  type: cycle(types, index),
  area: cycle(districts, index),
  meets: `${cycle(weekdays, index)} ${cycle(times, index)}` as GroupSource['meets'],
  fields: Object.fromEntries(
    Object.entries(groupFields).map(([field, choices], place) => [field, cycle(choices, index >> place)]),
  ),
});

/**
 * Expects at least 605 leaders: six for the first large group, one for the second, then one for
 * each of the 598 usual groups.
 */
function makeGroups(leaders: string[]): GroupSource[] {
  // The calendar finds the first of these by its exact name and fails without it, so rename it in
  // both places.
  const large: GroupSource[] = [
    {
      ...details(0),
      name: 'Northgate Newcomers',
      text: ['For everybody in their first year here. We are many, so wear the badge.'],
      leaders: ['Hannah Marsh', ...leaders.slice(0, 6)],
      members: ['Miriam Corkum'],
      size: 1200,
      requests: 60,
    },
    {
      ...details(1),
      name: 'Northgate Volunteers',
      text: ['All who serve in one of the thirty teams. Changes of the rota are told here first.'],
      leaders: [leaders[6]!, 'Hannah Marsh'],
      size: 2100,
    },
  ];
  const usual = Array.from({ length: groupCount - large.length }, (_, index): GroupSource => {
    // Moves one district further after each round of gatherings, or names could repeat. With 10
    // gatherings and 50 districts, index 50 would meet index 0 again; now it lands five districts
    // on.
    const district = cycle(districts, index + Math.floor(index / gatherings.length));
    const leader = leaders[7 + index]!;
    // The details come first so that the area below replaces theirs, which lacks that extra step;
    // name, area and address then agree.
    return {
      ...details(index),
      name: `${cycle(gatherings, index)} in ${district}`,
      text: [`We meet at ${leader}’s, and there is room for more.`],
      area: district,
      address: { name: district, at: inCity(`${2 + (index % 90)} ${cycle(streets, index)}`) },
      isOpen: index % 3 === 0,
      hasChildcare: index % 5 === 0,
      places: index % 11 === 0 ? 12 : undefined,
      leaders: [leader],
      members: index < 39 ? ['Hannah Marsh'] : [],
      size: 8 + (index % 9),
    };
  });
  return [...large, ...usual];
}

export function northgate(): CongregationSource {
  const known = households.flatMap(({ people }) => people);
  // Asks only for what the households written by hand leave of the 9,000, so adding a friend there
  // keeps the total.
  const furtherHouseholds = makeHouseholds({
    seed: 'northgate/households',
    count: congregationSize - known.length,
    firstNames,
    lastNames,
    known: households,
    areaCode: '419',
    // The house number is drawn before the street. Swapping the two draws would change the
    // addresses, even with the same seed.
    place: random => ({
      campus,
      address: inCity(`${1 + Math.floor(random(0, 180))} ${cycle(streets, Math.floor(random(0, 1000)))}`),
    }),
  });
  // One leader from each household, the first person in it. 607 are taken and 605 are needed.
  const leaders = furtherHouseholds.slice(0, groupCount + 7).map(({ people }) => people[0]!.name);
  // Members are looked up by the team's exact name, and a team without an entry gets an empty
  // list. Renaming Door or Sound among the words would therefore empty it without an error.
  return {
    campuses: [
      {
        name: campus,
        address: '1 Gate Square, Northgate, OH, 43699',
        timezone: 'America/New_York',
        country: 'US',
      },
    ],
    groupTypes: types,
    groupAreas: districts,
    groupFields,
    households,
    furtherHouseholds,
    groups: makeGroups(leaders),
    teams: teams.map(name => ({
      name,
      members: { Door: ['Hannah Marsh', 'Miriam Corkum'], Sound: ['Daniel Marsh'] }[name] ?? [],
      size: 60,
    })),
  };
}
