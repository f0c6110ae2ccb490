// The groups by time of day, and the ways to lend a hand.
import { list, page, screen } from '@/server/content/source';
import { sitePath } from './addresses';

/**
 * Not exported, so this list reaches the app through the groups list further down and no other
 * way. The twelve group pages in this file share a pattern worth keeping: day, time and place in
 * one line of plain text under the name, then the headings “What we do” and “Who it suits”. The
 * headings are object keys, which JavaScript keeps in the order written, so swapping them in the
 * source swaps them in the data.
 */
const early = list('Before breakfast', { icon: 'sun', rows: 'square pictures', picture: 'harbour-morning' }, [
  page('Early Boats', {
    under: 'Thursdays, 6:15 am · Chart Room',
    picture: 'harbour-morning',
    icon: 'boat',
    text: {
      'What we do':
        'Porridge, one chapter of the Bible, done by seven. It began with three lobstermen who had to be somewhere. Now there are eleven of us, and a dentist. Nobody talks before the second coffee.',
      'Who it suits': 'People who are awake anyway.',
    },
    phone: '902-555-0144',
    share: true,
  }),
]);

/**
 * Weekdays run forward here, Wednesday to Saturday, but the order is the one typed and not one
 * worked out from the times: the Readers at 10:00 stand before Room 4 Coffee at 9:30. A new page
 * goes where you put it. Contacts are written out on the page itself. The Boat Shed has the same
 * phone number as Early Boats above, and the Mending Circle the same as the potato peelers below,
 * so a new number has to be changed in both places.
 */
const byDay = list('During the day', { icon: 'coffee-pot', rows: 'square pictures', picture: 'mending' }, [
  page('Chart Room Readers', {
    under: 'Wednesdays, 10:00 am · Chart Room',
    picture: 'chart-room',
    icon: 'book-1',
    text: {
      'What we do':
        'We read one book of the Bible from the first word to the last, aloud, and stop when somebody says stop. Jeremiah took fourteen months. At present we are in Luke, like everyone else, and several chapters behind.',
      'Who it suits':
        'Anybody with a free morning. Gordon Tanner brings spare reading glasses in three strengths.',
    },
    email: 'gordon@lighthousechurch.example',
  }),
  page('Room 4 Coffee', {
    under: 'Wednesdays, 9:30 am · Hillside',
    picture: 'childrens-room',
    icon: 'cup1',
    text: {
      'What we do':
        'Parents sit on the floor with cups that have lids. The children take the room apart. Once in a morning Abby gets a sentence of the Bible in, and it is surprising which ones stick.',
      'Who it suits':
        'Mothers, fathers and grandparents with children up to three. Coming late, leaving early and crying are all normal here, at any age.',
    },
    phone: '902-555-0147',
  }),
  page('Mending Circle', {
    under: 'Thursdays, 1:30 pm · Net Loft',
    picture: 'mending',
    icon: 'heart-2',
    text: {
      'What we do':
        'Bring what is torn: jeans, a lobster trap, a teddy bear with a past. Wanda Paul shows you the stitch. While hands are busy people tell each other things, and before we pack up we pray for those things by name.',
      'Who it suits': 'You don’t need to sew. Two of the regulars only hold the wool.',
    },
    phone: '902-555-0150',
    share: true,
  }),
  page('Saturday Walkers', {
    under: 'Saturdays, 9:00 am · Hillside',
    picture: 'walking-boots',
    icon: 'tree',
    text: {
      'What we do':
        'From the school yard over Kirk Hill and down to the water, an hour and a half at the pace of the slowest, who is usually Aisling because she has stopped to talk to a dog. At the look-out somebody reads a psalm.',
      'Who it suits':
        'Anyone in firm shoes. The first kilometre is tarred and good for wheelchairs and prams, and some of us turn round there and put the kettle on.',
    },
    phone: '902-555-0152',
    share: true,
  }),
  page('The Boat Shed', {
    under: 'Saturdays, 2:00 pm · Everett’s shed',
    picture: 'boat-shed',
    icon: 'anchor',
    text: {
      'What we do':
        'At the foot of Chandler’s Lane we are building a five-metre rowing skiff for the youth. Have been for two years. Everett Downey won’t be rushed, and the planks won’t either. At four o’clock we put the tools down and he asks each of us how it really is.',
      'Who it suits': 'Men and women from 16 up who would sooner hold a plane than a discussion.',
    },
    phone: '902-555-0144',
  }),
]);

/**
 * Monday, Tuesday, Thursday, Friday, again in the order typed. Late Ferry is the page to watch
 * when a day moves: its weekday stands in the line under the name and a second time inside the
 * ready-written text message, so shifting it to Wednesday takes two edits, or people will write
 * that they are coming on Tuesday. That text message goes with the phone number beside it, which
 * is also the number for climbing the tower in the list of ways to help.
 */
const evenings = list(
  'In the evening',
  { icon: 'lamp-1', rows: 'square pictures', picture: 'harbour-summer-evening' },
  [
    page('English at the Table', {
      under: 'Mondays, 6:30 pm · Net Loft',
      picture: 'long-table',
      icon: 'bubble-conversation-1',
      text: {
        'What we do':
          'You cook something from home and explain it in English. We eat it and ask questions. So far there have been evenings from Syria, Kerala, Ukraine, the Philippines and Newfoundland, which needed the most explaining.',
        'Who it suits':
          'People who are learning English, and people who have it and can listen. Samir Haddad helps with letters from offices; Ellen Chow drives you home.',
      },
      phone: '902-555-0151',
      share: true,
    }),
    page('Late Ferry', {
      under: 'Tuesdays, 8:00 pm · Net Loft',
      picture: 'net-loft',
      icon: 'ship',
      text: {
        'What we do':
          'Twenties. Toasties, then one question. Last week it was whether you can believe something on weekdays. We stop at ten. Some stay.',
        'Who it suits': 'If you work shifts, come when you can. There’s a group chat; Theo keeps it short.',
      },
      textMessage: 'Hi Theo, I’d like to come to Late Ferry on Tuesday.',
      phone: '902-555-0153',
    }),
    page('Harbour Voices', {
      under: 'Thursdays, 7:30 pm · the church',
      picture: 'piano-and-hymnals',
      icon: 'music-note-1',
      text: {
        'What we do':
          'A choir of 26 with a shortage of tenors that has lasted since anyone can remember. We practise for ninety minutes and sing on two Sundays a month, at funerals when we are asked, and once a year on the ferry.',
        'Who it suits':
          'No audition. Ifeoma Nwosu stands next to you for one song, and then she tells you where you sit.',
      },
      email: 'ifeoma@lighthousechurch.example',
    }),
    page('Kirk Hill Suppers', {
      under: 'Fridays, 5:30 pm · Hillside',
      picture: 'soup-kitchen',
      icon: 'food-dome',
      text: {
        'What we do':
          'Families eat early, together, in the school kitchen, and the same thing every week: pasta. That way nobody has to plan. Tobias and Jill Creaser hide under the table with a Bible story while the rest of us wash up. By seven you are home again.',
        'Who it suits': 'Families of every shape. One parent and one baby are a family.',
      },
      phone: '902-555-0142',
    }),
  ],
);

/**
 * Sorted by place and not by hour, which is why a group at 2:00 in the afternoon and one at 8:30
 * in the evening share a list. The two are joined in different ways: Night Shift gives an address
 * for a video call, Far Shore a labelled web link built with sitePath, so changing how one is
 * reached leaves the other as it was. Far Shore is also the name of a card in home.ts, and a new
 * name here won’t reach that card.
 */
const online = list(
  'From where you are',
  { icon: 'globe-1', rows: 'square pictures', picture: 'online-window' },
  [
    page('Night Shift', {
      under: 'Mondays, 2:00 pm · by video',
      picture: 'prayer-lamp',
      icon: 'candle',
      text: {
        'What we do':
          'Nurses, bakers, the man from the ice plant and two people who clean the bank. It is our morning, so we have breakfast and one psalm. Cameras may stay off, and pyjamas are what most of us wear.',
        'Who it suits':
          'Everyone who works when others sleep. Miss three weeks, and Priya Varghese will ask how you are. She won’t ask where you were.',
      },
      videoCall: 'nightshift@lighthousechurch.example',
      email: 'priya@lighthousechurch.example',
    }),
    page('Far Shore', {
      under: 'Sundays, 8:30 pm · by video',
      picture: 'online-window',
      icon: 'compass-1',
      text: {
        'What we do':
          'For those who belong here and are somewhere else: on a rig, at university, in ward 3 with a bad hip. Each tells what they can see from their window. Then we pray, and the connection always breaks during the Amen.',
        'Who it suits': 'You, if you read this a long way from Wharf Street.',
      },
      webPage: { 'Join by video': sitePath('farshore') },
      email: 'priya@lighthousechurch.example',
    }),
  ],
);

/**
 * Puts the four lists above under one roof, in the order of this array: one page before breakfast,
 * five by day, four in the evening and two online, twelve in all. A fifth list must be added here
 * as well as declared, since a list left out of the array is shown nowhere. It also has to be
 * declared above this line, because a const can’t be read before its own line has run. The joinIn
 * list at the bottom takes this one whole, so a change here shows up there too.
 */
export const groups = list(
  'Groups',
  {
    icon: 'bubble-conversation-1',
    rows: 'square pictures',
    corner: 'filter',
    picture: 'long-table',
  },
  [early, byDay, evenings, online],
);

const help = list('I could…', { icon: 'hand-grab-2', rows: 'choices', more: 'Or else' }, [
  page('… drive on Sundays', {
    text: 'Eleven people come to church in somebody else’s car. You would fetch one or two of them from their door and take them back after coffee. Lorraine makes the list on Friday and keeps to it.',
    phone: '902-555-0145',
  }),
  page('… peel on Saturdays', {
    text: 'Forty kilos of potatoes between 8:00 and 10:00 am, in good company and an apron with somebody else’s name on it. Wanda has knives for left hands.',
    phone: '902-555-0150',
  }),
  page('… sit beside somebody', {
    text: 'Samir knows seven people who would like a visit: an hour every second week, tea, and no programme. He comes along the first time.',
    phone: '902-555-0149',
  }),
  page('… climb the tower', {
    text: 'The stream needs a second pair of eyes at 10:40 am on Sundays. Theo shows you the three buttons that matter.',
    phone: '902-555-0153',
  }),
  page('… lend a long ladder', {
    text: 'Frank’s reaches to the gutter. The bell is higher. You’ll have it back on the same day.',
    phone: '902-555-0155',
  }),
]);

/** The tab for everybody who wants to do more than sit. */
export const joinIn = list('Join in', { icon: 'user-heart-1', rows: 'icons', picture: 'long-table' }, [
  screen('Find and join a group', 'groups', { icon: 'magnifier' }),
  groups,
  screen('Check in the children', 'check-in', { icon: 'ticket-1' }),
  help,
  screen('My turns on the rota', 'serving', { icon: 'check-list' }),
  screen('Somebody needs a hand', 'needs', { icon: 'hand-globe' }),
]);
