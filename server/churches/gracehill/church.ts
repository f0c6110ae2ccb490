// Grace Church in Otter Hill, a village above the lake: 60 people in a stone chapel of 1871.
// Pastors Ben and Carla Whitlock share one job. People often mean the one in Wexley, 200 miles away.
// Picture: chapel-above-the-lake, a small stone chapel on a hillside, a long lake below.
import { type Church, event, events, list, page, person, talk } from '@/server/content/source';

/**
 * Used by the page for first visits and by the chapel service. The evening prayer takes place
 * elsewhere and writes out its own address, so a change here leaves it alone.
 */
const chapel = '1 Chapel Road, Otter Hill, 04955';

/**
 * This church does with less than the one in the grace folder: it sets no home cards, no
 * notification groups and no messages tab, and has lists just "my list". Adding messages here
 * would mean adding those parts together, as grace has them. The keyword is what tells the two
 * apart, since the name is the same. A text is either one string or an object whose keys are
 * headings: the page for first visits has three, "The road", "What to wear" and "How long", in the
 * order in which they are written. The chapel picture serves the church, the first tab and the
 * service, so a new name for it has to go into all three.
 */
export const church: Church = {
  keyword: 'gracehill',
  name: 'Grace Church',
  description: 'The stone chapel above the lake, Otter Hill.',
  picture: 'chapel-above-the-lake',
  colour: '#2E4F7A',
  colourInDark: '#648EC5',
  givingPage: 'https://gracehill.example/give',
  has: ['my list'],
  tabs: [
    list(
      'Chapel',
      { icon: 'custom-church', rows: 'square pictures', picture: 'chapel-above-the-lake', more: false },
      [
        page('First time up here?', {
          picture: 'winter-road',
          text: {
            'The road':
              'Steep, and not always ploughed. If you see Walt’s tractor, wait: he is coming back for you.',
            'What to wear': 'Whatever is warm. The stove reaches the first four rows.',
            'How long': 'An hour, then tea in the vestry.',
          },
          address: chapel,
        }),
        person('Ben Whitlock', 'Pastor, Monday to Wednesday noon', {
          picture: 'ben-whitlock',
          text: 'Preaches the even Sundays. Builds canoes that float, and one that didn’t.',
          email: 'ben@gracehill.example',
          phone: '555-0183',
          saveContact: true,
        }),
        person('Carla Whitlock', 'Pastor, Wednesday noon to Friday', {
          picture: 'carla-whitlock',
          text: 'Preaches the odd Sundays. Was a midwife on both sides of the lake; half the choir she knows from birth.',
          email: 'carla@gracehill.example',
          phone: '555-0184',
          saveContact: true,
        }),
      ],
    ),
    list('Listen', { icon: 'headphone', rows: 'square pictures', more: 'Also from the chapel' }, [
      talk(1, 'Ice-out', 'Carla Whitlock', 'Lamentations 3:19-26', {
        picture: 'poster-ice-out',
        text: 'The village bets on the day when the lake opens. Nobody has ever made it open sooner.',
        listen: true,
      }),
      talk(2, 'Two masters, one canoe', 'Ben Whitlock', 'Matthew 6:19-24', {
        picture: 'poster-one-canoe',
        text: 'What happens when both ends paddle in earnest, each to his own shore.',
        listen: true,
      }),
    ]),
    events('Coming up', { icon: 'calendar-2' }, [
      event('Chapel service', 'every Sunday 9:30 to 10:30', {
        picture: 'chapel-above-the-lake',
        text: 'Bell at twenty past nine. Whoever is first rings it.',
        address: chapel,
      }),
      event('Evening prayer at the boathouse', 'every last Friday 20:00 to 20:30', {
        picture: 'boathouse-lamp',
        text: 'Half an hour on the dock, or in the boathouse when it rains. Bring a lamp.',
        address: 'Town Landing, Otter Hill, 04955',
      }),
    ]),
  ],
};
