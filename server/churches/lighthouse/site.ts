// The church's own web site: the pages and documents that its content links to.
import type { Site } from '@/server/sites/source';
import { harbour, office, sitePath } from './addresses';

/**
 * Page keys double as link targets: sitePath('start-here') inside an article names the
 * 'start-here' entry, so renaming a key means changing each call that uses it. Those calls run
 * once, while this object is built at import. In documents, each inner array of pages is one page,
 * and its blocks keep their order. Totals are typed strings that nothing here adds up. $486,200 in
 * less $480,000 out gives the $6,200 in the text, and the salaries' $220,800 must match the "For
 * people" row, as the $120,000 must match "For others". Change one amount and its total, share and
 * counterpart need changing too.
 */
export const site: Site = {
  keyword: 'lighthouse',
  name: 'Lighthouse Church',
  colour: '#1D3F5E',
  accent: '#F5B82E',
  footer: [
    `Lighthouse Church, ${harbour}`,
    'The office is the green door on Chandler’s Lane: Tuesday to Friday, 9:30 am to 2:00 pm.',
    `${office.phone} · ${office.email}`,
  ],

  pages: {
    'first-sunday': {
      title: 'We’ll look out for you',
      label: 'Your first Sunday',
      lead: 'There is nothing to sign. Come in by the red door, and sit where you like.',
      picture: 'wharf-street-church',
      alt: 'A white timber church with a tower',
      facts: {
        Harbour: 'Sundays 9:00 and 11:00 am, 14 Wharf Street',
        Hillside: 'Sundays 10:00 am, 3 School Road',
        'Ask for': 'Aisling Doyle, 902-555-0152',
      },
      article: `## Getting here

- **By car:** the fish plant lot is free on Sundays. At Hillside, park in the school yard.
- **On wheels:** the ramp is on the Chandler’s Lane side. Hillside is all on one floor.
- **With children:** check-in opens twenty minutes before the 10:00 and 11:00 am services.

## Not ready for a room full of people?

[Watch a service](${sitePath('live')}) from your kitchen first. If you leave with more questions than you brought, [Start Here](${sitePath('start-here')}) was made for them.`,
    },

    live: {
      title: 'Sunday, live from Harbour',
      label: 'The service, live',
      lead: 'For everybody who can’t get to Wharf Street, or would rather look first.',
      picture: 'online-window',
      alt: 'A laptop on a kitchen table, with harbour lights outside',
      facts: {
        When: 'Sundays at 11:00 am, Atlantic time',
        'Next Sunday': 'Nora Comeau on Zacchaeus, Luke 19:1-10',
        'Your host': 'Priya Varghese, 902-555-0130',
      },
      article: `## Before it begins

Priya is in the chat from 10:50 am. Say where you are, or say nothing. Have something like bread and something like wine within reach; crackers and cold tea have been known to do.

## If you miss it

The whole service runs [again in the evening](${sitePath('evening')}), and the talk is in the app by Monday.`,
    },

    evening: {
      title: 'Sunday again, in the evening',
      label: 'The evening service',
      lead: 'The morning’s service once more, for people who were working, asleep or not ready yet.',
      picture: 'prayer-lamp',
      alt: 'A small oil lamp in a dark window',
      facts: {
        When: 'Sundays, 7:30 to 8:40 pm',
        Where: 'Wherever your lamp is',
        'Prayer line': '902-555-0140',
      },
      article: `## The same, but quieter

The songs and the talk are those of [the morning](${sitePath('live')}). The chat is live, and so is the person who prays with you if you ask.

## Afterwards

At 8:30 pm [Far Shore](${sitePath('farshore')}) meets by video, and you can simply stay.`,
    },

    farshore: {
      title: 'Far Shore',
      label: 'Far Shore, by video',
      lead: 'A group for those who belong here and are somewhere else.',
      picture: 'sheep-island',
      alt: 'A green island, seen from the ferry’s rail',
      facts: {
        When: 'Sundays at 8:30 pm, Atlantic time',
        'To join': 'Write to priya@lighthousechurch.example, and she sends you this week’s link',
      },
      article: `## What we do

Each tells what they can see from their window: a rig, a campus, the car park behind ward 3. We tell you what is new on Wharf Street. Then we pray.

> If I take the wings of the dawn, and settle in the uttermost parts of the sea, even there your hand will lead me. (Psalm 139:9-10)

Your camera may stay off. Most of us come straight from [the evening service](${sitePath('evening')}).`,
    },

    tables: {
      title: 'Find me a table',
      label: 'Two hundred tables',
      lead: '137 tables have been laid this season. One of the other 63 has your chair at it.',
      picture: 'long-table',
      alt: 'A long table laid for many, with plates and chairs that don’t match',
      facts: {
        'Ask for': 'Ellen Chow, 902-555-0151',
        'Or write': 'ellen@lighthousechurch.example',
      },
      article: `## Tell Ellen three things

1. Whether you would rather cook or be cooked for.
2. What you can’t eat.
3. Which evenings are hopeless.

She answers within three days, usually from a parked school bus.

## New in town?

You needn’t have been to a service. If you would like to, here is what to expect on [your first Sunday](${sitePath('first-sunday')}).`,
    },

    'start-here': {
      title: 'Start Here',
      label: 'Start Here, a course',
      lead: 'Four Monday evenings around one table, for people who are new to the church or to faith.',
      picture: 'chart-room',
      alt: 'A small room under a roof, with a round table and a sea chart',
      facts: {
        When: 'Four Mondays, 7:00 to 8:30 pm',
        Where: 'The Chart Room, over the Net Loft',
        'To keep a chair': 'Tell Aisling Doyle, 902-555-0152',
      },
      article: `## The four evenings

1. Who is Jesus?
2. What is a church for?
3. How do you pray when you can’t?
4. And now what?

It costs nothing, and there are sixteen chairs. If you would rather begin with supper, Ellen will [find you a table](${sitePath('tables')}).`,
    },
  },

  documents: {
    'figures.pdf': {
      title: 'The yearly figures',
      subtitle: 'For the members’ meeting, by Gordon Tanner, treasurer',
      pages: [
        [
          { heading: 'What came in' },
          {
            rows: [
              ['Monthly gifts, by bank and in the app', '$371,400'],
              ['The basket', '$68,900'],
              ['Rent for the Net Loft and the Gym', '$27,300'],
              ['One bequest, and interest', '$18,600'],
            ],
            total: ['Together', '$486,200'],
          },
          { heading: 'What went out' },
          {
            rows: [
              ['For people (46 cents of each dollar)', '$220,800'],
              ['For two buildings (29 cents)', '$139,200'],
              ['For others (25 cents)', '$120,000'],
            ],
            total: ['Together', '$480,000'],
          },
          { heading: 'What is left' },
          {
            text: '$6,200, which has gone into the roof fund. The stove for the Saturday Kitchen is counted apart: $12,900 of $18,500 has been given, and none of it spent. Two members who are not related to me have checked the books.',
          },
          { link: 'Give towards the stove', url: 'https://giving.example/g/lighthouse-stove' },
        ],
        [
          { heading: 'Salaries, by name' },
          {
            rows: [
              ['Nora Comeau, lead pastor', '$64,000'],
              ['Tobias Creaser, pastor, part-time', '$38,400'],
              ['Priya Varghese, pastor, part-time', '$32,000'],
              ['Lorraine Hirtle, office, four days', '$37,600'],
              ['Abby Zwicker, children', '$24,400'],
              ['Callum Boutilier, youth', '$24,400'],
              ['Gordon Tanner, treasurer', 'nil'],
            ],
            total: ['Together', '$220,800'],
          },
          { heading: 'For others' },
          {
            rows: [
              ['The Saturday Kitchen', '$41,500'],
              ['Rides to the hospital in Halifax', '$22,300'],
              ['Samir’s fund for heating bills and the like', '$56,200'],
            ],
            total: ['Together', '$120,000'],
          },
          { text: 'Every receipt is in the office, and anybody may come and read them.' },
          { link: 'Ask Gordon a question', url: 'mailto:gordon@lighthousechurch.example' },
        ],
      ],
    },

    'yellow-form.pdf': {
      title: 'The yellow form',
      subtitle: 'Permission for the Slipway sleepover',
      pages: [
        [
          {
            text: 'From Friday 7:00 pm to Saturday 9:00 am, in the Slip and the Net Loft. Four adults are there all night. Callum Boutilier answers 902-555-0148 at any hour. White paper is accepted too.',
          },
          { heading: 'Who is coming' },
          { blanks: ['Name', 'Age', 'Can’t eat', 'Medicine, and when'] },
          { heading: 'Whom we phone' },
          { blanks: ['Parent or guardian', 'Phone, also at night'] },
          { heading: 'Permission' },
          { text: 'My child may stay the night. If I can’t be reached, the leaders may call a doctor.' },
          { blanks: ['Signature', 'Date'] },
        ],
      ],
    },
  },
};
