// Northgate Church: a city's largest, since 1975, with everything in large numbers. It is made by rule, the same each
// time, so that the app can be tried where lists are long.
// Picture: city-at-the-gate, an old city gate at dusk with a sea of lit windows behind it.

import { chance } from '@/server/chance';
import {
  type Church,
  card,
  event,
  events,
  type Item,
  type List,
  list,
  page,
  person,
  place,
  places,
  screen,
  talk,
} from '@/server/content/source';
import {
  books,
  deeds,
  districts,
  firstNames,
  gatherings,
  lastNames,
  qualities,
  streets,
  teams,
  things,
} from './words';

const random = chance('northgate');
const below = (count: number) => Math.floor(random(0, count));

/** The middle of each quarter, as latitude and longitude. The first two share the old town. */
const quarters = [
  [41.612, -83.522],
  [41.606, -83.505],
  [41.572, -83.585],
  [41.658, -83.452],
  [41.642, -83.604],
  [41.536, -83.474],
  [41.69, -83.54],
] as const;

function spotInTown(): [latitude: number, longitude: number] {
  const [latitude, longitude] = quarters[below(quarters.length)]!;
  // Sums of three crowd towards the middle.
  const away = () => random(-0.018, 0.018) + random(-0.018, 0.018) + random(-0.018, 0.018);
  return [latitude + away(), longitude + 1.3 * away()];
}
const one = <T>(of: readonly T[]) => of[below(of.length)]!;

/** As many different results as asked for, in the order in which they turned up. */
function different(count: number, make: () => string): string[] {
  const found = new Set<string>();
  while (found.size < count) found.add(make());
  return [...found];
}

const pairs = (first: readonly string[], second: readonly string[], join: (a: string, b: string) => string) =>
  first.flatMap(a => second.map(b => join(a, b)));

const chapter = () => {
  const { name, chapters } = one(books);
  return `${name} ${1 + below(chapters)}`;
};

/** Made when first asked for: most tests and servers only show other churches. */
const makeContent = (): Pick<Church, 'tabs' | 'home'> => {
  const people = different(7811, () => `${one(firstNames)} ${one(lastNames)}`);

  /** Each preached for some years; the newest first. */
  const preachers = people.slice(0, 16);

  const titles = different(8000, () => {
    const [a, b] = [one(things), one(things)];
    const kind = below(10);
    if (kind < 4) return a === b ? `${a} upon ${a}` : `The ${a} and the ${b}`;
    return kind < 8 ? `The ${one(qualities)} ${a}` : `${one(deeds)} the ${a}`;
  });

  /** Three services a Sunday, each with a talk of its own; the older ones were never recorded. */
  const archive = titles.map((title, index) =>
    talk(1 + Math.floor(index / 3), title, preachers[Math.floor(index / 500)]!, chapter(), {
      listen: index < 1500 ? true : undefined,
    }),
  );

  /** Three dates a day for the next two years. */
  const dates = pairs(gatherings, districts, (what, where) => `${what}, ${where}`)
    .map(name => ({ name, order: random() }))
    .sort((a, b) => a.order - b.order)
    .map(({ name }, index) =>
      event(
        name,
        `in ${Math.floor(index / 3)} days ${[9, 14, 19][index % 3]}:${one(['00', '15', '30'])}`,
        {},
      ),
    );

  /** Homes that are open to guests, all over the city. */
  const homes = different(1000, () => `${one(lastNames)} family, ${one(streets)}`).map((name, index) =>
    place(name, {
      under: `${one(['Mondays', 'Tuesdays', 'Wednesdays', 'Thursdays', 'Fridays'])} at ${one(['six', 'seven', 'eight'])}`,
      address: `${1 + below(180)} ${name.split(', ')[1]}, ${one(districts)}, Northgate`,
      // Some hosts would rather tell the way by phone.
      at: index % 500 ? spotInTown() : undefined,
    }),
  );

  const inGroups = (items: Item[], names: readonly string[]): List[] =>
    names.map((name, group) =>
      list(
        name,
        { icon: 'user-2' },
        items.filter((_, index) => index % names.length === group),
      ),
    );

  /** The first of each team can be called. */
  const volunteers = people.map((name, index) =>
    person(name, teams[index % teams.length]!, {
      phone: index < teams.length ? `555-01${10 + index}` : undefined,
    }),
  );

  const questions = [
    'Which sentence would you miss if it were gone?',
    'Who in this chapter says nothing, and why?',
    'What changes between the first verse and the last?',
    'What would you have done?',
    'Where does this chapter slow down?',
    'Read it aloud. Where did you breathe?',
  ];

  const readings = books.map(({ name, chapters }) =>
    list(
      name,
      {},
      Array.from({ length: chapters }, (_, index) =>
        page(`${name} ${index + 1}`, { text: `Read ${name} ${index + 1}. ${one(questions)}` }),
      ),
    ),
  );

  return {
    tabs: [
      list(
        'Talks',
        { icon: 'headphone', picture: 'auditorium', corner: 'search', more: 'More talks' },
        archive,
      ),
      events('Dates', { icon: 'calendar-1', picture: 'city-morning' }, dates),
      screen('Groups', 'groups', { icon: 'bubble-conversation-1' }),
      places(
        'Open homes',
        { icon: 'map-pin', rows: 'distances', corner: 'map', picture: 'park-path' },
        homes,
      ),
      list('Volunteers', { icon: 'user-2', rows: 'icons' }, inGroups(volunteers, teams)),
      list('Readings', { icon: 'book-1' }, readings),
      screen('Messages', 'messages', { icon: 'mail-inbox' }),
      screen('Check-in', 'check-in', { icon: 'ticket-1' }),
      screen('My rota', 'serving', { icon: 'check-list' }),
      screen('Needs', 'needs', { icon: 'hand-globe' }),
    ],
    home: [...archive.slice(0, 10), ...dates.slice(0, 5)].map(({ name }) => card(name)),
  };
};

let content: ReturnType<typeof makeContent> | undefined;
const getContent = () => {
  content ??= makeContent();
  return content;
};

export const church: Church = {
  keyword: 'northgate',
  name: 'Northgate Church',
  description: 'Nine thousand people, fifty districts, one city.',
  picture: 'city-at-the-gate',
  colour: '#4B3F8F',
  colourInDark: '#8E83CA',
  givingPage: 'https://northgate.example/give',
  notifications: {
    Everybody: 'for everybody',
    Volunteers: 'on request',
    Parents: 'on request',
    Youth: 'on request',
  },
  has: ['notifications', 'my list', 'my giving', 'groups and serving'],
  get tabs() {
    return getContent().tabs;
  },
  get home() {
    return getContent().home;
  },
};
