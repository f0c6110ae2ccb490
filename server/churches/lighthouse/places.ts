// Where things are: the campuses, parking, help in town and two walks. Positions are latitude, longitude.
import { map, place, places } from '@/server/content/source';
import { harbour, hillside, office, sitePath } from './addresses';

/**
 * The online church has no position, as its text explains, so code that reads these entries must
 * accept a place without at. Keep latitude first: a swapped pair such as -64.541, 44.1462 is still
 * within the legal ranges, but it lies in the sea off Antarctica. The Harbour church and the
 * office share one address and one phone from addresses, yet have their own positions, 0.0001
 * degrees of latitude and 0.0003 of longitude apart, roughly 26 metres, because visitors need the
 * side door and not the red one. The Hillside phone is a literal that the gym in rooms.ts repeats,
 * so change both together.
 */
export const whereWeAre = places(
  'Where we are',
  { icon: 'map-pin', rows: 'distances', corner: 'map', picture: 'harbour-morning' },
  [
    place('Lighthouse Church, Harbour', {
      under: 'Sundays 9:00 and 11:00 am',
      picture: 'wharf-street-church',
      top: 'title below picture',
      at: [44.1462, -64.541],
      text: 'White timber, a short tower and a red door. It was built 150 years ago by people who built ships, so from the inside the roof is a hull turned over. The ramp is round the corner on Chandler’s Lane; ring there and Frank opens.',
      address: harbour,
      phone: office.phone,
      share: true,
    }),
    place('Lighthouse Church, Hillside', {
      under: 'Sundays 10:00 am',
      picture: 'hillside-school',
      top: 'title below picture',
      at: [44.1538, -64.5527],
      text: 'The old Kirk Hill School, brick, with its bell still on the roof. Go in under the word BOYS. The door marked GIRLS sticks. Inside everything is on one floor.',
      address: hillside,
      phone: '902-555-0120',
      share: true,
    }),
    place('Lighthouse Church, Online', {
      under: 'Sundays 11:00 am and 7:30 pm',
      picture: 'online-window',
      top: 'title below picture',
      text: 'It has no address, so it can’t be shown on the map. People joined last Sunday from 31 places, among them a lighthouse supply ship and the laundry room of the hospital.',
      webPage: { 'The live page': sitePath('live') },
      phone: '902-555-0130',
    }),
    place('Church office', {
      under: 'Tuesday to Friday, 9:30 am to 2:00 pm',
      at: [44.1463, -64.5413],
      text: 'The green side door on Chandler’s Lane. Baptism papers, keys, lost umbrellas and the truth about the photocopier.',
      address: harbour,
      phone: office.phone,
      email: office.email,
    }),
    place('Everett’s shed', {
      under: 'Saturdays 2:00 pm',
      picture: 'boat-shed',
      at: [44.1455, -64.5402],
      text: 'At the foot of Chandler’s Lane, where it stops being a lane and becomes a slip. If the big doors are closed, there is a small one in the left of them. Mind the cat, who was there first.',
    }),
  ],
);

/**
 * Four entries are spots to drive or walk to and have positions; the lift comes to the visitor, so
 * it has a phone instead. The under line says first whom or which campus a spot serves, except for
 * the bus and the lift. Several facts here lean on others: the 9:38 bus suits Hillside only while
 * its service starts at 10:00, and the Friday 2:00 pm deadline is the moment the office closes for
 * the week. The lift's phone ends in 0145, the same ending that the church office entry in
 * people.ts passes to reach, so a new number for that desk has to be entered in both files.
 */
export const parking = places('Parking, bus and lifts', { icon: 'map-1', rows: 'small distances' }, [
  place('Fish plant lot', {
    under: 'For Harbour, free on Sundays',
    at: [44.1468, -64.5421],
    text: 'Three minutes on foot. Sixty spaces. Leave the two by the loading door free, because the plant ices its trucks on Sundays too.',
  }),
  place('School yard', {
    under: 'For Hillside, free',
    at: [44.154, -64.5531],
    text: 'Please drive in at walking pace. There are chalk drawings, and their owners watch from the window.',
  }),
  place('Two spaces on Chandler’s Lane', {
    under: 'For a wheelchair or a sore hip',
    at: [44.1464, -64.5414],
    text: 'Right beside the ramp. You need no permit, we take your word for it.',
  }),
  place('Bus stop Kirk Hill School', {
    under: 'Line 2, also on Sundays',
    at: [44.1535, -64.5519],
    text: 'The 9:38 am from the ferry slip gets you to Hillside on time. The one back leaves at 11:26 am, so there is time for a coffee.',
  }),
  place('A lift from your door', {
    under: 'Ask by Friday, 2:00 pm',
    text: 'Ring Lorraine and say whether you can manage a high step, since one of the drivers has a truck. It costs nothing.',
    phone: '902-555-0145',
  }),
]);

/**
 * Each entry brings its own icon, which the row style calls for. Position and phone are both
 * optional: the night line has no place to show, and the food cupboard has nobody to ring. The
 * hospital's phone field is not the prayer line that its text mentions; that number is kept in
 * prayer.ts. The hours interlock as well: the night line runs from 10:00 pm to 7:00 am, nine
 * hours, and the prayer phone is answered for the other fifteen, so moving one end leaves a gap or
 * an overlap. Keep 911 ahead of the night line in the wording, since the order is the instruction.
 */
export const helpInTown = places('Help in town', { icon: 'umbrella', rows: 'small icons and distances' }, [
  place('Merrin District Hospital', {
    icon: 'building-1',
    under: 'Emergency door, day and night',
    at: [44.1551, -64.5498],
    text: 'The emergency door is on the hill side, under the blue lamp. If you have nobody to sit with you, ring our prayer line and say so. Somebody will come and sit.',
    phone: '902-555-0160',
  }),
  place('Food cupboard', {
    icon: 'food-dome',
    under: 'Back wall of the Net Loft, never locked',
    at: [44.146, -64.5412],
    text: 'Take what you need and leave what you can. There is no list and no camera. Filled on Tuesdays and Saturdays; bread goes first, chickpeas last.',
  }),
  place('Port Merrin Library', {
    icon: 'books-1',
    under: 'Warm, dry and free, closed on Sundays',
    at: [44.1479, -64.5433],
    text: 'Computers, a printer, newspapers in four languages, and Mrs Langille, who helps with forms and letters on weekday afternoons.',
    phone: '902-555-0161',
  }),
  place('Night line', {
    icon: 'call-1',
    under: '10:00 pm to 7:00 am',
    text: 'Volunteers from all the churches in town and from none. You needn’t give a name. If your life is in danger, ring 911 first, and then us if you like.',
    phone: '902-555-0162',
  }),
]);

/**
 * The order is the walking order and the titles count it out, so moving or inserting a bench means
 * renumbering the titles too. The first four benches are some 170 to 240 metres apart in a
 * straight line, but the fifth is about 1.9 kilometres from the fourth, back past the town and up
 * the hill. The articles are template literals, which keep every space and line break; that is why
 * their lines start at the margin, as indenting them would put the spaces into the text. The
 * reference in under belongs to the quoted verse, so the two must change together.
 */
export const benchWalk = places(
  'The Bench Walk',
  {
    icon: 'leaf',
    rows: 'icons and distances',
    corner: 'map',
    picture: 'kirk-hill',
    more: 'The other benches',
  },
  [
    place('First bench: the fish plant', {
      icon: 'anchor',
      under: 'Psalm 104:25',
      at: [44.1466, -64.5418],
      article: `It smells of work here. Sit down anyway.

> There is the sea, great and wide, in which are innumerable living things, both small and large animals.

Name three people who are at work at this moment so that you can eat today.`,
    }),
    place('Second bench: the ferry slip', {
      icon: 'ship',
      under: 'Psalm 121:8',
      at: [44.1449, -64.5427],
      article: `Watch who gets off and who stands waiting for them.

> Yahweh will keep your going out and your coming in, from this time forward, and forever more.

Whom have you not seen arrive for a long time? Say the name, and ring them when you are home.`,
    }),
    place('Third bench: the wall of names', {
      icon: 'candle',
      under: 'Psalm 77:19',
      at: [44.1441, -64.5409],
      article: `There are 118 names of people whom the sea kept. Read one aloud, slowly, the way his mother would have said it.

> Your way was through the sea, your paths through the great waters. Your footsteps were not known.

You don’t have to pray anything clever. You can just stay until the next wave.`,
    }),
    place('Fourth bench: the end of the breakwater', {
      icon: 'flag-1',
      under: 'Psalm 93:4',
      at: [44.1424, -64.5391],
      article: `In a strong wind, leave this one out. On other days it is the best seat in town for people who need to shout.

> Above the voices of many waters, the mighty breakers of the sea, Yahweh on high is mighty.

Go on, shout. The gulls have heard worse.`,
    }),
    place('Fifth bench: the look-out on Kirk Hill', {
      icon: 'tree',
      under: 'Psalm 121:1-2',
      at: [44.1559, -64.5543],
      article: `The whole town fits under your thumb from here. Try it.

> I will lift up my eyes to the hills. Where does my help come from? My help comes from Yahweh, who made heaven and earth.

Find your own roof. Thank God for one thing that happened under it, and ask him about one other.`,
    }),
  ],
);

/**
 * This uses the imported map, not the array method, and the stops stand in the order in which they
 * are walked. Each one has a position, and the prose depends on them: from the steps to the flat
 * stone is about 280 metres in a straight line, from the stone to the light about 330, so the
 * second half really is longer. Moving the stone could make that sentence false. The tide advice
 * at the first stop is a matter of safety, because it tells people when not to set out; it names
 * no times, and the changing times are left to the tide table linked at the light.
 */
export const wayToTheLight = map(
  'The way to Merrin Light',
  { icon: 'light-house', picture: 'low-tide-path' },
  [
    place('Start: the iron steps', {
      at: [44.1419, -64.5386],
      text: 'Fourteen steps down from Breakwater Road. If the lowest one is wet, the tide is still going out, and you are too early.',
    }),
    place('The flat stone', {
      at: [44.1397, -64.5369],
      text: 'Half way, big enough for nine people and a flask. Turn round here if a child is tired. The second half is longer than the first, whatever the map says.',
    }),
    place('Merrin Light', {
      at: [44.1372, -64.5347],
      picture: 'merrin-light',
      top: 'title below picture',
      text: 'The last keeper was Alma Zwicker, Abby’s great-aunt, who grew beans on the ledge and reported every ship that didn’t greet her. The lamp has tended itself for a generation. It flashes twice and then waits for six seconds. That is the pause which we leave after the prayers on Sunday.',
      website: { 'Tide table': 'https://harbour.portmerrin.example/tides' },
    }),
  ],
);
