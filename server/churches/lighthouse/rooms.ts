// The rooms, for guests, brides and people who look for somewhere to hold a meeting; and Frank's photographs.
import { list, page } from '@/server/content/source';
import { office } from './addresses';

/**
 * Each under line begins with how many people fit and ends with the campus, so guests can compare
 * rooms without opening them; keep that order for a new one. The text is an object when it needs
 * headings and a plain string otherwise. Contacts differ on purpose of use: the church gives the
 * office phone, the Net Loft the office email, the gym the Hillside phone, and the other three
 * give none. The Net Loft is not lent on Saturdays, when the kitchen team in people.ts is there
 * from 8:00 am. For the gym, 29 people are sent to the Library and 30 are not.
 */
export const rooms = list(
  'Our rooms',
  { icon: 'building-1', rows: 'photos with titles', picture: 'church-inside', more: 'Other rooms' },
  [
    page('The church', {
      under: '260 seats, Harbour',
      picture: 'church-inside',
      text: {
        'What it is like':
          'Tall windows to the south, so on clear mornings the front pews are warm and full. The floor slopes by four centimetres towards the sea; marbles have proved it.',
        'For weddings and funerals':
          'Speak with Nora first, then with Lorraine, who has the calendar. Nobody pays for a funeral. Confetti is allowed if you bring a broom.',
      },
      phone: office.phone,
    }),
    page('The Net Loft', {
      under: '90 seats and a kitchen, Harbour',
      picture: 'net-loft',
      text: {
        'What it is like':
          'Nets were dried here until the sixties, and in damp weather you can smell it. The beams are exactly low enough for tall men to remember.',
        'If you would like to use it':
          'Birthdays and meetings of the town are welcome: 60 dollars an evening, 20 if you can’t, and the dishes washed in either case. Not on Fridays and Saturdays.',
      },
      email: office.email,
    }),
    page('The Chart Room', {
      under: '16 seats, 19 steps, Harbour',
      picture: 'chart-room',
      text: 'Upstairs over the Net Loft, with a round table from a scrapped pilot boat. On the wall hangs a chart on which Sheep Island is in the wrong place. The ferry company gave it to us when they had bought a better one.',
    }),
    page('The Gym', {
      under: '180 folding chairs, Hillside',
      picture: 'hillside-gym',
      text: 'Sunday’s church and Thursday’s badminton. There is good light and good heating. With fewer than thirty people, take the Library, where you needn’t speak against the echo.',
      phone: '902-555-0120',
    }),
    page('The Slip', {
      under: '40 seats, of which 6 are one sofa, Harbour',
      picture: 'the-slip',
      text: 'The cellar on Chandler’s Lane, painted by Slipway in a colour that was called Arctic on the tin. It belongs to the youth; adults knock.',
    }),
    page('The Lamp Room', {
      under: '2 seats, Harbour',
      picture: 'lamp-room',
      text: 'At the top of the tower. The builders kept a lamp here for the boats, long before there was a light on the ledge. Now it holds a mixing desk, and Theo. At the end of the evening replay he still puts a lamp in the window.',
    }),
  ],
);

/**
 * Captions are in the photographer's own voice and end with his initials, so a new one should too.
 * The fourth picture is an evening one under a morning title, and its caption accounts for that;
 * don't drop the sentence. Only the first page has pictures, an object whose key is the album's
 * title and whose array holds picture keys, beginning with the page's own. These keys are used
 * elsewhere as well: harbour-morning heads the list of places, kirk-hill the bench walk, and
 * harbour-fog and harbour-winter go with two night talks. To change a picture here alone, give it
 * a new key.
 */
export const photographs = list(
  'Five in the morning',
  { icon: 'photos-1', rows: 'photos', more: 'More of Frank’s mornings' },
  [
    page('First light', {
      picture: 'harbour-morning',
      top: 'picture alone',
      text: 'The boiler takes 25 minutes to come up, which is about how long this light lasts. F. H.',
      pictures: { 'The same week': ['harbour-morning', 'harbour-fog', 'wharf-street-church'] },
      share: true,
    }),
    page('Fog on the wharf', {
      picture: 'harbour-fog',
      top: 'picture alone',
      text: 'You can’t see the end of the wharf. I went and checked, and it was there. F. H.',
    }),
    page('Snow', {
      picture: 'harbour-winter',
      top: 'picture alone',
      text: 'There was one set of footprints in front of mine, and they went to the food cupboard and back. F. H.',
    }),
    page('Last ferry', {
      picture: 'harbour-summer-evening',
      top: 'picture alone',
      text: 'This one is from the wrong end of the day. My wife wanted to see what I do out there. F. H.',
    }),
    page('From the hill', {
      picture: 'kirk-hill',
      top: 'picture alone',
      text: 'The white speck on the shore is us. F. H.',
    }),
  ],
);
