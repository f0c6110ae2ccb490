// What Lighthouse Church has sent to its people's phones.
import { message, type SourceMessage } from '@/server/mobile/source';
import { office, sitePath } from './addresses';

/**
 * The eight constants from here down each name one topic, so that its spelling lives in one place.
 * They are used in two ways. A message with nothing to add takes the constant itself, as “Paint
 * over rot” does, and then several messages hold the very same object. One with more to say
 * spreads it first and adds its own keys. Spreading copies the outer object but not the array
 * inside, so never push a second topic into it: it would turn up in every message that uses the
 * constant.
 */
const sundays = { for: ['Sundays'] };
/**
 * Spread into five messages, four of which add a campus, because ice on one street is no news at
 * the other end of town. Fog names none. The late ferry belongs to two topics and writes both out
 * by hand. Spreading weather and then table would not do it: both carry the key “for”, the later
 * one wins, and the message would be left with The Long Table alone.
 */
const weather = { for: ['Weather and changes'] };
/**
 * Renaming this topic takes a second edit, in the message about the late ferry, which spells the
 * name out beside the weather topic. The vote on the big pot spreads this constant to add its
 * answers; the call for chairs takes it as it is.
 */
const table = { for: ['The Long Table'] };
/**
 * The same words also name a card in home.ts, but the two strings are not connected, so changing
 * one leaves the other standing. The call for peelers uses the constant whole, and the thanks for
 * eighty-five plates adds a sender and a picture.
 */
const kitchen = { for: ['Saturday Kitchen'] };
/**
 * Paper boats takes this whole and so names no campus. Room 4 Coffee adds Hillside and the Dory
 * adds Harbour. Topic and campus are separate keys, so adding a campus leaves the topic in place.
 */
const children = { for: ['Children and parents'] };
/**
 * Both messages lean on their sending time. “Slipway tomorrow” is stamped Thursday and means
 * Friday; move the stamp to Friday and the same words point to Saturday. Nothing adjusts the text,
 * so change the two together.
 */
const slipway = { for: ['Slipway'] };
/**
 * Six messages spread this and add the speaker and the series picture. Their titles are “New talk:
 * ” and then the name of the talk. Where “opens” is given, its entry repeats that name without the
 * prefix, as with “Five yoke of oxen”. Neither is made from the other, so a corrected title needs
 * the entry corrected too.
 */
const talks = { for: ['New talks'] };
/**
 * Used for asking and for thanking: ward 3 takes it whole, while the others add a sender, a campus
 * or a line to write on. Keep the spread first in the object, as it is throughout the list below.
 * A “for” written after it would replace this topic and not join it.
 */
const prayer = { for: ['Somebody needs prayer'] };

/**
 * Read from the top, the weekdays run backwards: Saturday, Friday, Thursday, Tuesday, Sunday, then
 * Saturday again. The stamp has a day and a time but no date, and “Saturday 18:00” occurs six
 * times, so only the place in the array tells one week from another. Don’t sort it by the stamp.
 * The numbers beside the answers are typed in: the big pot has 41 + 17 + 28 + 63 = 149. What a
 * message opens is named by list and, mostly, entry; “A new season” gives the list alone. Buttons
 * wrap the same small options, such as a phone or a web page, under a label.
 */
export const lighthouse: SourceMessage[] = [
  message('Saturday 18:00', 'A man in a tree', 'Nora reads Zacchaeus tomorrow. Come down and eat with us.', {
    ...sundays,
    under: 'Harbour 9:00 and 11:00, Hillside 10:00, Online 11:00',
    picture: 'harbour-morning',
    opens: { list: 'Sunday', entry: 'Notes for next Sunday: a man in a tree', label: 'Notes to bring along' },
  }),
  message('Friday 9:15', 'What shall the next Long Table smell of?', 'What shall we put in the big pot?', {
    ...table,
    choose: { 'Fish chowder': 41, 'Baked beans': 17, 'Chicken with lemon': 28, 'Whatever Wanda says': 63 },
  }),
  message(
    'Thursday 16:30',
    'The stove',
    'A hundred plates, 5,600 dollars to go. The ring is on its last gas.',
    {
      picture: 'giving-jar',
      opens: { list: 'This season', entry: 'A stove for the Saturday Kitchen', label: 'What is missing' },
      buttons: {
        Give: { give: 'https://giving.example/g/lighthouse-stove' },
        Call: { phone: office.phone },
        Figures: { webPage: { 'The yearly figures': sitePath('files/figures.pdf') } },
        Share: { share: true },
      },
    },
  ),
  message('Tuesday 6:30', 'Ice on Wharf Street', 'Morning Prayer is on. Take the steps by the blue door.', {
    ...weather,
    campuses: ['Harbour'],
  }),
  message('Sunday 13:00', 'New talk: The brother who stayed in the yard', 'Luke 15:11-32. 24 minutes.', {
    ...talks,
    under: 'Nora Comeau',
    picture: 'series-room-at-the-table',
    opens: { list: 'Room at the Table', entry: 'The brother who stayed in the yard', label: 'Listen' },
  }),
  message(
    'Saturday 8:00',
    'We need three who can peel',
    'Ten o’clock, the Net Loft. Knives are there.',
    kitchen,
  ),
  message(
    'Wednesday 21:10',
    'Pray for a man at sea',
    'He is on the Sheep Island ferry to hospital. His wife asks.',
    {
      ...prayer,
      under: 'From Samir Haddad',
      picture: 'prayer-lamp',
    },
  ),
  message('Monday 12:00', 'How was Sunday?', 'How did you go home yesterday?', {
    ...sundays,
    feel: { Lighter: 52, 'As I came': 19, 'With a question': 33 },
  }),
  message(
    'Saturday 17:45',
    'Hillside: the gym has no heat',
    'Frank is talking to the boiler. Bring a coat.',
    {
      ...weather,
      campuses: ['Hillside'],
    },
  ),
  message(
    'Thursday 19:00',
    'Slipway tomorrow',
    'Table hockey final. Loser sweeps the Slip. Door is blue, as ever.',
    {
      ...slipway,
      under: 'From Callum',
      picture: 'the-slip',
    },
  ),
  message(
    'Tuesday 10:20',
    'Two hundred tables: 137',
    'Sixty-three to go, and Ellen still has guests waiting.',
    {
      picture: 'long-table',
      opens: { list: 'This season', entry: 'Two hundred tables', label: 'Find a table' },
      buttons: { Tables: { webPage: { 'Two hundred tables': sitePath('tables') } } },
    },
  ),
  message('Sunday 13:05', 'New talk: Five yoke of oxen', 'Luke 14:15-24. Three good excuses.', {
    ...talks,
    under: 'Tobias Creaser',
    picture: 'series-room-at-the-table',
    opens: { list: 'Room at the Table', entry: 'Five yoke of oxen', label: 'Listen' },
  }),
  message(
    'Saturday 9:30',
    'Paper boats dry slowly',
    'Yesterday’s fleet can be fetched in the Dory tomorrow.',
    children,
  ),
  message('Thursday 11:00', 'What would you ask?', 'Which question should we talk about on Wednesday?', {
    under: 'Kitchen Questions, the Library',
    picture: 'series-kitchen-questions',
    write: 'Write it as you would say it',
  }),
  message(
    'Monday 15:00',
    'Found',
    'One glove, left, red. It is in the blue box under the coats, and lonely.',
  ),
  message(
    'Saturday 18:00',
    'A seating plan',
    'Tomorrow the best seats are at the back. They always were.',
    sundays,
  ),
  message('Friday 14:00', 'The ferry is late', 'So is the Long Table: we begin at 6:30 pm.', {
    for: ['Weather and changes', 'The Long Table'],
  }),
  message('Wednesday 8:45', 'Room 4 Coffee', 'A policeman comes, about bicycles. He brings stickers.', {
    ...children,
    campuses: ['Hillside'],
  }),
  message('Sunday 13:10', 'New talk: A seating plan', 'Luke 14:1-14. Sit at the bottom.', {
    ...talks,
    under: 'Nora Comeau',
    picture: 'series-room-at-the-table',
    buttons: { Watch: { watch: true }, Listen: { listen: true } },
  }),
  message(
    'Saturday 13:50',
    'Eighty-five plates',
    'That was a record for two burners. Thank you, all eleven of you.',
    {
      ...kitchen,
      under: 'From Wanda Paul',
      picture: 'soup-kitchen',
    },
  ),
  message(
    'Thursday 20:15',
    'Ward 3 says thank you',
    'For the songs. Bed 11 would like the second verse as well.',
    prayer,
  ),
  message('Tuesday 17:00', 'Which walk?', 'Where do we walk when the tide allows it?', {
    picture: 'low-tide-path',
    choose: { 'To Merrin Light': 38, 'The five benches': 14, 'Sheep Island': 29 },
  }),
  message(
    'Saturday 18:00',
    'Paint over rot',
    'Everett Downey speaks tomorrow. He has inspected a few hulls.',
    sundays,
  ),
  message(
    'Friday 7:20',
    'School bus 14 doesn’t run',
    'Ellen drives it, and Ellen has a cold. Kirk Hill Suppers: ask Jill.',
    {
      ...weather,
      campuses: ['Hillside'],
    },
  ),
  message(
    'Wednesday 12:30',
    'Everybody who sings',
    'Harbour Voices is short of tenors. Reading music is not required, coming is.',
  ),
  message('Sunday 13:00', 'New talk: Paint over rot', 'Luke 11:37-54. Scrape first.', {
    ...talks,
    under: 'Everett Downey',
    picture: 'series-room-at-the-table',
  }),
  message(
    'Saturday 10:00',
    'Tomorrow in the Dory',
    'We build Martha’s kitchen. Send egg boxes and a child.',
    {
      ...children,
      campuses: ['Harbour'],
      picture: 'childrens-room',
    },
  ),
  message('Thursday 22:40', 'For whoever is on tonight', 'Priya is awake until two. 902-555-0143.', {
    ...prayer,
    campuses: ['Online'],
    picture: 'online-window',
  }),
  message(
    'Monday 9:00',
    'Start Here begins again',
    'Four Mondays, the Chart Room, 7:00 pm. Nineteen steps, then tea.',
    {
      under: 'With Aisling Doyle and Nora Comeau',
      picture: 'chart-room',
    },
  ),
  message(
    'Saturday 18:00',
    'Martha’s pulse',
    'Tomorrow, for everybody who is doing the dishes while others sit.',
    sundays,
  ),
  message(
    'Friday 16:10',
    'Slipway: bring a sleeping bag',
    'And a toothbrush. This means you, Devon.',
    slipway,
  ),
  message('Wednesday 18:05', 'How loud is the music?', 'How is the band at 11:00 am for you?', {
    campuses: ['Harbour'],
    feel: { Fine: 71, 'Too loud': 22, 'I come at 9:00': 35 },
  }),
  message(
    'Sunday 13:00',
    'New talk: Martha’s pulse',
    'Luke 10:38-42. 22 minutes, so there is time for the dishes.',
    {
      ...talks,
      under: 'Priya Varghese',
      picture: 'series-room-at-the-table',
    },
  ),
  message(
    'Saturday 7:30',
    'No stairs today',
    'The ramp on Chandler’s Lane is being painted. Come through the red door.',
    {
      ...weather,
      campuses: ['Harbour'],
    },
  ),
  message(
    'Thursday 13:00',
    'The Mending Circle mends',
    'Nets, sleeves, zips. Wanda has thread in every colour but yours.',
    {
      picture: 'mending',
    },
  ),
  message(
    'Tuesday 11:45',
    'One sentence for Joan',
    'What would you write on a card for somebody who comes home from hospital?',
    {
      ...prayer,
      write: 'Samir copies it by hand',
    },
  ),
  message(
    'Saturday 18:00',
    'Groups of about fifty',
    'Five loaves tomorrow. Bring a sixth for the coffee.',
    sundays,
  ),
  message(
    'Friday 12:15',
    'Money Without Shouting',
    'Three Thursdays with Gordon Tanner. He has never raised his voice.',
    {
      campuses: ['Hillside'],
    },
  ),
  message(
    'Wednesday 19:30',
    'Fog',
    'The last ferry has gone. Whoever is stuck here sleeps at ours: call 902-555-0110.',
    {
      ...weather,
      picture: 'harbour-fog',
    },
  ),
  message('Sunday 13:00', 'New talk: Groups of about fifty', 'Luke 9:10-17. Somebody had to count them.', {
    ...talks,
    under: 'Nora Comeau',
    picture: 'series-room-at-the-table',
  }),
  message(
    'Saturday 9:00',
    'Chairs',
    'The Long Table has ninety plates and seventy chairs. Do the sum and bring one.',
    table,
  ),
  message('Thursday 17:20', 'Work day at Hillside', 'Which tool do you bring?', {
    campuses: ['Hillside'],
    picture: 'hillside-school',
    choose: { 'A rake': 12, 'A drill': 9, 'A ladder': 4, Cake: 31 },
  }),
  message(
    'Monday 18:30',
    'A new season',
    'Jesus eats his way through Luke, and so do we. Two hundred tables.',
    {
      under: 'Room at the Table',
      picture: 'long-table',
      opens: { list: 'This season' },
    },
  ),
  message(
    'Saturday 18:00',
    'Levi gives a party',
    'The wrong people are invited tomorrow. Come as you are.',
    sundays,
  ),
  message(
    'Friday 10:00',
    'This is how we reach you',
    'You choose what we send: under More, in “Your app”. Less is fine.',
    {
      under: 'From Lorraine Hirtle, church office',
      picture: 'wharf-street-church',
      opens: { list: 'Your app', label: 'Choose' },
    },
  ),
];
