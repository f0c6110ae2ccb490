// Grace Church in Wexley, a mill town on the river: 90 people in a former hat factory.
// Pastor Denise Amory; Raymond Oduya does music and the coffee. It isn't related to the one in Otter Hill.
// Picture: hat-factory, four floors of red brick and tall windows beside a river.
import { type Church, card, event, events, list, page, person, screen, talk } from '@/server/content/source';

/**
 * Shared by the Sunday service and the repair evening, so that both events move with one edit. The
 * street is also written out in the church's description and in the food shelf message in
 * messages.ts; those two don't follow this constant.
 */
const factory = '48 Felt Street, Wexley, 03555';

/**
 * Entries are tied together by their titles. The three cards in home repeat the titles of two
 * events and one talk from the tabs, so whoever renames "Repair evening" in the Dates tab has to
 * rename its card as well. The keyword has to differ from that of the other church, because both
 * bear the name "Grace Church". Pictures go by name and are used more than once: hat-factory
 * stands for the church, the Sunday service and a message in messages.ts, so a renamed picture has
 * to be followed through both files. The order in tabs and home is the order written here.
 */
export const church: Church = {
  keyword: 'grace',
  name: 'Grace Church',
  description: 'In the old hat factory on Felt Street, Wexley.',
  picture: 'hat-factory',
  colour: '#8A2F3B',
  colourInDark: '#CE707C',
  givingPage: 'https://grace.example/give',
  notifications: { Everybody: 'for everybody', Parents: 'on request' },
  has: ['notifications', 'my list'],
  tabs: [
    list(
      'Sundays',
      { icon: 'custom-pulpit', rows: 'square pictures', corner: 'search', more: 'More Sundays' },
      [
        talk(1, 'Whose hat is this?', 'Denise Amory', 'Galatians 6:1-5', {
          picture: 'poster-whose-hat-is-this',
          text: 'Paul says: carry one another’s burdens. Three lines on he says: each carries his own. Denise found both in the lost-and-found box.',
          listen: true,
          share: true,
        }),
        talk(2, 'The other shore', 'Denise Amory', 'Mark 4:35-41', {
          picture: 'poster-the-other-shore',
          text: 'When the Wexley bridge was closed, half of us couldn’t come. We read about a crossing that went badly and ended well.',
          listen: true,
          share: true,
        }),
        talk(3, 'Sixty-two years of Sundays', 'Raymond Oduya', 'Psalm 92', {
          picture: 'poster-sixty-two-years',
          text: 'Opal Teague turned ninety. Raymond asked her which hymn she never tired of, and preached on her answer.',
          listen: true,
          share: true,
        }),
      ],
    ),
    events('Dates', { icon: 'calendar-1' }, [
      event('Sunday service', 'every Sunday 10:00 to 11:15', {
        picture: 'hat-factory',
        text: 'Second floor; the freight lift works and is more fun than the stairs. Children leave for the button room after the second song.',
        address: factory,
      }),
      event('Repair evening', 'every first Wednesday 18:00 to 21:00', {
        text: 'Bring what is broken. Last time: four lamps, a zip, one friendship.',
        address: factory,
      }),
    ]),
    list('People', { icon: 'user-2', rows: 'square pictures', more: false }, [
      person('Denise Amory', 'Pastor', {
        picture: 'denise-amory',
        text: 'Worked in the town library until it closed, and still can’t stand a dog-eared page.',
        email: 'denise@grace.example',
        phone: '555-0171',
        saveContact: true,
      }),
      person('Raymond Oduya', 'Music and coffee', {
        picture: 'raymond-oduya',
        text: 'Arrives at seven to tune the piano and grind the beans, in that order.',
        email: 'raymond@grace.example',
        phone: '555-0172',
        saveContact: true,
      }),
      page('Giving in Wexley', {
        picture: 'wexley-bridge',
        text: 'Heating the factory costs 41 dollars a Sunday. The rest goes to rent, Denise’s half salary and the food shelf by the door.',
        give: true,
      }),
    ]),
    screen('Messages', 'messages', { icon: 'mail-inbox' }),
  ],
  home: [card('Sunday service'), card('Whose hat is this?', { hide: ['tab'] }), card('Repair evening')],
};
