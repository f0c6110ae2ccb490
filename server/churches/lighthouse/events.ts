// Everything with a date, by topic; people tick the topics that they want to see.
import { event, events } from '@/server/content/source';
import { harbour, hillside, office, sitePath } from './addresses';

/**
 * An event is a name, a time in words and its details. `text` is either one paragraph or headings
 * with a paragraph each, while `article` is one long text with marks for headings and quotes,
 * which therefore starts at the left edge. The times of the two Harbour services stand in
 * serving.ts as well and must be moved there too. Times inside the texts follow from these: coffee
 * at 10:00 fits between 9:50 and 11:00, and check-in at Hillside opens twenty minutes before the
 * service. Room 4 for under-fours and Room 7 for the others agree with the ages in gatherings.ts.
 */
const sundays = events(
  'Sundays',
  { icon: 'custom-church', rows: 'dates', picture: 'wharf-street-church', more: 'Also on Sundays' },
  [
    event('Quiet service at Harbour', 'every Sunday 9:00 to 9:50', {
      picture: 'church-inside',
      top: 'title below picture',
      text: 'Forty people, the old hymnal and long pauses. There is no band and no screen. We read one psalm together, one of us speaks for ten minutes, and there is bread and wine every week. If your week was loud, start here.',
      address: harbour,
      share: true,
    }),
    event('Service at Harbour', 'every Sunday 11:00 to 12:10', {
      picture: 'wharf-street-church',
      top: 'title below picture',
      text: {
        'What happens':
          'We sing, we pray for the town by name, and Nora or one of the others speaks for 25 minutes at most. Children go to the Dory after the second song and come back with something made of paper.',
        'Good to know':
          'For the talk there is a page with gaps to fill in, under Our church, Sunday. Ramp and step-free toilet are on the Chandler’s Lane side. Coffee is in the Net Loft from 10:00 am, between the services.',
      },
      address: harbour,
      website: { 'Live from 11:00 am': 'https://lighthousechurch.example/live' },
      share: true,
    }),
    event('Service at Hillside', 'every Sunday 10:00 to 11:10', {
      picture: 'hillside-gym',
      top: 'title below picture',
      text: 'Folding chairs under a basketball hoop, and more children than seems possible on so few families. Tobias stops in the middle of his talk, asks a question and lets the tables answer. You may pass. Under-fours go to Room 4 and the others to Room 7; check-in opens at 9:40 am by the trophy cabinet.',
      address: hillside,
      share: true,
    }),
    event('Service online', 'every Sunday 11:00 to 12:10', {
      picture: 'online-window',
      text: 'The service from Harbour, with a host who says hello to you and not to a camera. Priya or one of her team is in the chat from 10:50 am. When the others take bread and wine, take what you have in the kitchen. Last month that was crackers and cold tea, and it was a good Sunday.',
      webPage: { 'Watch here': sitePath('live') },
      share: true,
    }),
    event('Sunday again, in the evening', 'every Sunday 19:30 to 20:40', {
      picture: 'prayer-lamp',
      text: 'The morning’s service once more, for people who were working, asleep or not ready yet. The chat is live this time too. Afterwards, at 8:30 pm, the Far Shore group meets by video, and you can simply stay.',
      webPage: { 'Watch in the evening': sitePath('evening') },
    }),
    event('Baptism Sunday', 'Sunday in 3 weeks 11:00 to 12:30', {
      picture: 'merrin-light',
      top: 'title on picture',
      article: `Four people are going under the water, and one of them is 81.

The tank stands where the choir usually sits. Frank starts heating it on Friday, so by Sunday it is warmer than the harbour, though not by as much as he says.

> We were buried therefore with him through baptism into death, that just as Christ was raised from the dead through the glory of the Father, so we also might walk in newness of life. (Romans 6:4)

# Thinking about it yourself?

Talk to Nora before next Sunday. You don’t have to be finished with your questions. Bring a towel and somebody who is glad for you.`,
      address: harbour,
      email: 'nora@lighthousechurch.example',
      share: true,
    }),
  ],
);

/**
 * These repeat by weekday, so they have no date that could run out. Several times hang together
 * and are kept in step by hand. Morning Prayer ends at 7:45, which leaves fifteen minutes to the
 * ferry at 8:00. The soup starts at 18:15 and the talk at 19:00, within one event that ends at
 * 20:15. Saturday Kitchen has the same hours in serving.ts, and its window closes at 13:00, half
 * an hour before the tables do. The phone numbers are mobiles of team members in congregation.ts,
 * so a new number there has to be entered here as well.
 */
const everyWeek = events(
  'Every week',
  { icon: 'clock-1', rows: 'dates', picture: 'net-loft', more: 'Other days of the week' },
  [
    event('Morning Prayer', 'every Tuesday 7:15 to 7:45', {
      picture: 'prayer-lamp',
      text: 'Half an hour in the church before the day gets hold of you. Samir lights one lamp, we read a psalm in turns, and then it is quiet. Between six and fifteen people come, some of them in hospital shoes. We end on time, because the ferry leaves at 8:00 am.',
      address: harbour,
    }),
    event('Soup and a question', 'every Wednesday 18:15 to 20:15', {
      picture: 'series-kitchen-questions',
      text: {
        'How it works':
          'Soup from 6:15 pm in the kitchen at Hillside. At 7:00 pm we move to the Library, where Tobias takes a card from the biscuit tin and tries to answer what somebody has written on it. The talks are under Kitchen Questions.',
        'Some recent cards':
          'Why did God make mosquitoes? Is it all right to be angry with a dead man? Do I have to forgive my landlord?',
        'Your own question':
          'Put a card in the tin. You needn’t sign it, and he doesn’t know your handwriting.',
      },
      address: hillside,
      email: 'tobias@lighthousechurch.example',
      share: true,
    }),
    event('Saturday Kitchen', 'every Saturday 11:30 to 13:30', {
      picture: 'soup-kitchen',
      top: 'title on picture',
      text: 'Lunch for whoever comes. It costs nothing, and nobody asks for a reason or a form. There are about 85 plates on a Saturday and always one dish without meat. Wanda wants you to know that there are seconds. If you would rather not sit with people, the window on Chandler’s Lane hands out the same meal in a box until 1:00 pm.',
      address: harbour,
      phone: '902-555-0150',
      share: true,
    }),
    event('Slipway', 'every Friday 19:00 to 21:00', {
      picture: 'the-slip',
      text: 'For everyone from 12 to 18. There’s toast, table hockey and the deepest sofa in town. Then half an hour with a Bible story and a question. You don’t need the right answer, Callum hasn’t got it either. It’s the blue door on Chandler’s Lane, down the steps. On your first evening, text him and he’ll come up to meet you.',
      address: harbour,
      phone: '902-555-0148',
    }),
  ],
);

/**
 * The Long Table is the only one here that repeats, on the first Friday of a month; the other two
 * happen once. Its ninety places and its start at 18:00 are also behind the cooking event in
 * calendar.ts. Slipway leaves the table at 19:00, which is when its own evening begins under Every
 * week. The textMessage ends in a colon and a space on purpose of use: whoever sends it types the
 * number straight after, so don't trim it. The members' meeting starts at 12:30, twenty minutes
 * after the service at Harbour ends, and would have to move along with it.
 */
const atTheTable = events(
  'At the table',
  { icon: 'food-dome', rows: 'dates', picture: 'long-table', more: 'Come hungry' },
  [
    event('The Long Table', 'every first Friday 18:00 to 20:30', {
      picture: 'net-loft',
      top: 'title on picture',
      text: {
        'The evening':
          'One table down the whole length of the Net Loft, ninety places and nobody at the head of it. You sit where Ellen’s ticket says, which is never beside the person you came with. You get them back for dessert.',
        Bring:
          'A dish for eight or a chair. Both are needed. Last time we had eleven lasagnes and stood for the first course.',
        'With children':
          'There is a low table in the middle, with a paper cloth and crayons. Slipway eats with us and goes down to the Slip at 7:00 pm.',
      },
      address: harbour,
      textMessage: 'We are coming to the Long Table. Number of people: ',
      phone: '902-555-0151',
      share: true,
    }),
    event('Evening of hymns', 'Sunday in 2 weeks 19:00 to 20:15', {
      picture: 'piano-and-hymnals',
      text: 'You call out a number and we sing it. That is the whole programme. Ifeoma plays, and Harbour Voices hold the tune. Number 214 has been requested so often that it is sung at the start, to get it over with. Pie afterwards in the Net Loft.',
      address: harbour,
      share: true,
    }),
    event('Members’ meeting', 'Sunday in 4 weeks 12:30 to 13:45', {
      picture: 'net-loft',
      text: {
        'On the list':
          'The new stove, the leak above the vestry, and whether the quiet service should begin at 9:15 am for those who come by ferry. Members vote. Everyone may listen and ask.',
        'The figures':
          'Gordon explains them in ten minutes and stays for as long as there are questions. There is soup before the vote.',
      },
      address: harbour,
      webPage: { 'The figures on two pages': sitePath('files/figures.pdf') },
    }),
  ],
);

/**
 * `when` holds the first meeting alone. How many follow is said just in the text: four Mondays,
 * six Tuesdays and three Thursdays, so somebody who looks only at the date sees one evening. The
 * eight places of the grief course are words too, with no field here that would count them. The
 * ways to answer differ by course: a button and mail, a phone number, or mail. Button and webPage
 * lead to pages of this site and get their target from sitePath, whereas `website` in the other
 * topics is given a full address.
 */
const courses = events(
  'Courses',
  { icon: 'book-3', rows: 'dates', picture: 'chart-room', more: 'More to learn' },
  [
    event('Start Here', 'Monday in 2 weeks 19:00 to 20:30', {
      picture: 'chart-room',
      text: {
        'For whom':
          'For people who are new to the church, or to faith, or back after a long time and not sure what they are back to. Four Monday evenings around one table.',
        'The four evenings':
          'Who is Jesus? What is a church for? How do you pray when you can’t? And now what?',
        'Before you come':
          'The Chart Room is up 19 steps. If that is a problem, tell Aisling, and all of us will sit downstairs. Nobody has to say anything on the first evening.',
      },
      address: harbour,
      button: { 'Keep me a chair': sitePath('start-here') },
      email: 'aisling@lighthousechurch.example',
      share: true,
    }),
    event('Walking with Grief', 'Tuesday in 2 weeks 14:00 to 15:30', {
      picture: 'low-tide-path',
      text: 'Six Tuesday afternoons with others who have lost somebody, last month or twenty years ago. Samir leads it. He doesn’t hurry anyone towards the bright side. We begin in the Library, and after the second week we also walk, because some things are easier to say when you both look ahead. Eight places. Please ring him first, so that you know his voice when you come in.',
      address: hillside,
      phone: '902-555-0149',
    }),
    event('Money Without Shouting', 'Thursday in 3 weeks 19:00 to 20:30', {
      picture: 'giving-jar',
      text: 'Three Thursdays with Gordon Tanner on debts, envelopes and who decides. Come as a pair or alone. You work on your own figures and show them to nobody, and he brings a calculator for each household because phones lead to other things. On the last evening he explains how to talk with a bank, from the other side of the desk.',
      address: hillside,
      email: 'gordon@lighthousechurch.example',
    }),
  ],
);

/**
 * A time without hours, as for the Day of Quiet, stands for the whole day. Two addresses are
 * written out as text, because the walk and the ferry don't start at one of the church's
 * buildings. The hours follow from the texts: the stones are dry for three hours, and the walk
 * lasts from 8:00 to 11:00. The boat back leaves at 16:00 and takes 35 minutes, so it lands at
 * 16:35, five minutes before the end given. The island trip takes its phone number from `office`,
 * so that one follows a change by itself, while the others are typed in.
 */
const days = events(
  'Days out and days in',
  { icon: 'compass-1', rows: 'dates', picture: 'merrin-light', more: 'Other days' },
  [
    event('Low-tide walk to Merrin Light', 'Saturday in 2 weeks 8:00 to 11:00', {
      picture: 'low-tide-path',
      top: 'title on picture',
      text: {
        'The way':
          'Two kilometres over stones that are dry for three hours a day. We walk out together, read Psalm 93 under the lamp and come back before the sea does. Aisling leads, and Everett counts heads at the steps, twice. The Saturday Walkers come along that week.',
        Bring:
          'Boots that may get wet and something warm, whatever the sky says. Children from 8 years, one adult to each.',
        'If it blows':
          'We decide at 6:30 am and send a notification. For that, tick “Weather and changes” under Your app.',
      },
      address: 'Breakwater Road, Port Merrin, B0U 1L0',
      phone: '902-555-0152',
      share: true,
    }),
    event('A day on Sheep Island', 'Saturday in 4 weeks 9:15 to 16:40', {
      picture: 'sheep-island',
      top: 'title on picture',
      article: `There are forty sheep, one chapel without a roof and no kiosk. It takes 35 minutes on the ferry, where Nora will be greeted by everyone.

# The day

- **9:15 am** we meet at the ferry slip; the boat doesn’t wait, not even for former pursers
- **11:00 am** a short service in the chapel, standing
- **12:00 pm** lunch behind the chapel wall, out of the wind, whatever each of you brought, put together
- **4:00 pm** the boat back

# What it costs

The fare is 9 dollars, and 4 for children. If that is a reason to stay at home, ring Lorraine. There is a fund for it, left by a woman who liked the crossing.`,
      address: 'Ferry Slip, Port Merrin, B0U 1L0',
      phone: office.phone,
      website: { 'Ferry times': 'https://ferry.portmerrin.example/times' },
      share: true,
    }),
    event('Work day at Hillside', 'Saturday in 3 weeks 9:00 to 15:00', {
      picture: 'hillside-school',
      text: 'Frank has a list with 34 things on it. Painting the hall is the longest and finding out why Room 7 smells of oranges is the most interesting. If you can hold a brush, a ladder or a baby, you are needed. Chili at noon from Jill Creaser’s biggest pot. Come for one hour or for all six.',
      address: hillside,
      phone: '902-555-0155',
    }),
    event('Day of Quiet', 'Wednesday in 2 weeks', {
      picture: 'church-inside',
      top: 'title below picture',
      text: {
        'All day':
          'The church is open from first light until dark, and nobody speaks in it. You can come for five minutes between two errands or bring a blanket and stay. Phones go into the basket by the door. If it feels strange to sit there alone, sit near Samir. He stays the whole day.',
        'On the pews': 'A card with three verses, a pencil, and paper for what comes up while it is quiet.',
      },
      address: harbour,
      share: true,
    }),
  ],
);

/**
 * The sleepover runs past midnight, so its end names the weekday too: Friday 19:00 to Saturday
 * 9:00 is fourteen hours. Pancakes are at 7:15 because the stove is wanted at 8:00, when the
 * peeling for Saturday Kitchen begins in serving.ts. The yellow form is the same file that
 * serving.ts links for the Red door, so a new file name has to be changed in both. Like the five
 * topics above, this one isn't exported and reaches the app through the list in eventsTab; a new
 * topic has to be declared before that list and added to it.
 */
const family = events(
  'Children and youth',
  { icon: 'star-1', rows: 'dates', picture: 'childrens-room', more: 'For families' },
  [
    event('Paper Boat Morning', 'Saturday in 2 weeks 10:00 to 11:30', {
      picture: 'childrens-room',
      text: 'For children from 4 to 11 and the grown-up who came along. We fold boats out of old hymn sheets, hear how Jesus slept through a storm, and race the fleet in the long sink of the school kitchen. Every boat sinks in the end, so there is a towel and a second boat for each child.',
      address: hillside,
      phone: '902-555-0147',
    }),
    event('Slipway sleepover', 'Friday in 3 weeks 19:00 to Saturday 9:00', {
      picture: 'the-slip',
      text: {
        'The night':
          'The Slip, the Net Loft and one long game of hide and seek with the lights off. After midnight it’s quiet, more or less. Pancakes at 7:15 am, because Wanda needs the stove at eight.',
        'For parents':
          'Four adults are there all night, two of them awake. Bring the yellow form, a sleeping bag and any medicine in its own box. You can phone at any hour.',
      },
      address: harbour,
      phone: '902-555-0148',
      webPage: { 'The yellow form': sitePath('files/yellow-form.pdf') },
    }),
    event('Parents’ coffee with a policeman', 'Thursday in 2 weeks 10:00 to 11:15', {
      picture: 'hillside-school',
      text: 'Constable Ray Deveau explains what children meet on their phones and how they get out of it again. He has four of his own. Room 4 is open for the little ones. Please bring your questions on paper, because the good ones are hard to say aloud.',
      address: hillside,
    }),
  ],
);

/** The tab: all topics together until somebody ticks one. */
export const eventsTab = events(
  'Events',
  { icon: 'calendar-1', rows: 'dates', corner: 'filter', picture: 'harbour-summer-evening' },
  [sundays, everyWeek, atTheTable, courses, days, family],
);
