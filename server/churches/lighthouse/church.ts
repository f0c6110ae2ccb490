// Lighthouse Church in Port Merrin. The facts behind all texts are in FACTS.md.
import { type Church, list, page, screen } from '@/server/content/source';
import { sitePath } from './addresses';
import { dory, roomsFourAndSeven } from './children';
import { eventsTab } from './events';
import { money } from './giving';
import { joinIn } from './groups';
import { home } from './home';
import { people, writeToNora } from './people';
import { benchWalk, helpInTown, parking, wayToTheLight, whereWeAre } from './places';
import { prayer } from './prayer';
import { photographs, rooms } from './rooms';
import { season } from './season';
import { sunday } from './sunday';
import { talksTab } from './talks';
import { firstVisit, questions } from './visiting';

/**
 * Tied to the Online campus. The page is one that this server answers itself: sitePath turns
 * "live" into a path below /sites/lighthouse/, without a host, while the tide and ferry pages give
 * a full outside address under website.
 */
const live = list('Live', { icon: 'play-2', campus: 'Online', more: false }, [
  page('The service, live', {
    top: 'whole web page',
    webPage: { 'The service, live': sitePath('live') },
  }),
]);

/**
 * A list around a single page, so the tides take one step more to reach than the ferry times,
 * which are a bare page.
 */
const tides = list('Tide table', { icon: 'anchor', more: false }, [
  page('Tides in Port Merrin', {
    top: 'whole web page',
    website: { 'Tides in Port Merrin': 'https://harbour.portmerrin.example/tides' },
  }),
]);

/**
 * The key under website repeats the page's title, as in the two pages above; keep them the same
 * when renaming.
 */
const ferry = page('Ferry times', {
  icon: 'boat',
  under: 'On the ferry’s own page',
  top: 'whole web page',
  website: { 'Ferry times': 'https://ferry.portmerrin.example/times' },
});

/**
 * The order here is the order of the rows. Lists and pages may be mixed: tides is a list, ferry a
 * page.
 */
const town = list(
  'In and around Port Merrin',
  { icon: 'light-house', rows: 'icons', picture: 'merrin-light' },
  [benchWalk, wayToTheLight, tides, ferry, helpInTown, photographs],
);

/**
 * These rows open screens by a fixed name, the second argument, so the titles can be reworded
 * freely while that name has to stay as it is.
 */
const yourApp = list('Your app', { icon: 'smartphone', rows: 'small icons' }, [
  screen('Messages from us', 'messages', { icon: 'mail-inbox' }),
  screen('What we may notify you about', 'choose your notifications', { icon: 'bell' }),
  screen('What you have kept', 'favourites', { icon: 'star-2' }),
  screen('Your campus', 'choose your campus', { icon: 'custom-church' }),
  screen('Settings', 'settings', { icon: 'setting-gear' }),
  screen('About this app', 'about this app', { icon: 'information' }),
]);

/**
 * Takes in town and yourApp, which is why both are declared above: a const can't be read before
 * its own line has run.
 */
const ourChurch = list(
  'Our church',
  { icon: 'custom-church', rows: 'icons', corner: 'search', picture: 'wharf-street-church' },
  [
    firstVisit,
    sunday,
    season,
    prayer,
    people,
    writeToNora,
    questions,
    whereWeAre,
    parking,
    rooms,
    money,
    town,
    yourApp,
  ],
);

/**
 * The names in campuses are what the campus options refer to: live says Online, dory Harbour and
 * roomsFourAndSeven Hillside, so a renamed campus has to be renamed there too. The church has a
 * giving page of its own beside the one of each campus. The parts in has go with what stands in
 * tabs and lists, such as notifications with the groups above it and the screen for choosing them
 * in yourApp.
 */
export const church: Church = {
  keyword: 'lighthouse',
  name: 'Lighthouse Church',
  description: 'A church at the harbour of Port Merrin, on Kirk Hill and online.',
  picture: 'harbour-morning',
  colour: '#1D3F5E',
  colourInDark: '#5290C9',
  givingPage: 'https://giving.example/g/lighthouse',
  campuses: [
    {
      name: 'Harbour',
      description: '14 Wharf Street · Sundays 9:00 and 11:00 am',
      givingPage: 'https://giving.example/g/lighthouse-harbour',
    },
    {
      name: 'Hillside',
      description: 'Old Kirk Hill School · Sundays 10:00 am',
      givingPage: 'https://giving.example/g/lighthouse-hillside',
    },
    {
      name: 'Online',
      description: 'Where you are · Sundays 11:00 am and 7:30 pm',
      givingPage: 'https://giving.example/g/lighthouse-online',
    },
  ],
  notifications: {
    Sundays: 'for everybody',
    'Weather and changes': 'for everybody',
    'The Long Table': 'on request',
    'Saturday Kitchen': 'on request',
    'Children and parents': 'on request',
    Slipway: 'on request',
    'New talks': 'on request',
    'Somebody needs prayer': 'on request',
  },
  has: ['notifications', 'my list', 'my giving', 'groups and serving'],
  tabs: [
    live,
    talksTab,
    eventsTab,
    joinIn,
    ourChurch,
    screen('Give', 'giving', { icon: 'heart-1' }),
    dory,
    roomsFourAndSeven,
  ],
  home,
  settings: {
    'places.uom': 'km',
    'ui.select.campus.title': 'Where will we see you on Sunday?',
    'ui.dhs.tab.label': 'Home',
  },
};
