// Children on Sundays: each campus has a tab of its own.
import { list, page, screen } from '@/server/content/source';

/**
 * The same page object stands in both campus tabs below, so an edit here shows in each. It names
 * no campus for that reason: a text that is true of one campus alone belongs in that campus's own
 * list.
 */
const slipwayRules = page('From 12 up: Slipway', {
  icon: 'flag-1',
  picture: 'the-slip',
  text: {
    'On Fridays':
      'Too old for paper fish? Come to the Slip at 7:00 pm, down the steps on Chandler’s Lane. First time’s always a bit weird, so bring a friend, or text Callum and he’ll meet you at the chip van.',
    'The three rules':
      'Nobody films. Nobody gets left out of table hockey. If you’re not okay, you tell one adult, and you choose which one.',
  },
  phone: '902-555-0148',
});

/**
 * Shared like the page above, and kept as one object so that the two campuses can't drift apart in
 * what they promise parents. Both shared pages have to be declared before the lists, which read
 * them as soon as the module loads.
 */
const safe = page('How we keep children safe', {
  icon: 'user-heart-1',
  text: {
    'The rules':
      'There are always two adults in a room, and never a couple. Each has a police check that is less than three years old. Doors have windows. Photographs only if you have signed for it.',
    'Collecting your child':
      'You get a sticker with a number when you check in, and only that number takes the child home. We ask everybody for it, grandmothers too.',
    'If something worries you':
      'Tell Abby, or Samir if it is about Abby. What you tell us goes to the police where it must, on the same day.',
  },
  phone: '902-555-0147',
});

/**
 * The campus is named twice, on the tab and on its check-in screen, and both have to say Harbour
 * as church.ts spells it in campuses. The church has two Harbour services, at 9:00 and 11:00, but
 * the children's programme described here belongs to the second. Check-in opens twenty minutes
 * before, so a new starting time means changing two times in one text.
 */
export const dory = list(
  'The Dory',
  { icon: 'boat', rows: 'small icons', campus: 'Harbour', picture: 'childrens-room', more: false },
  [
    screen('Check in at the Dory', 'check-in', { icon: 'check-list', campus: 'Harbour' }),
    page('Sundays in the Dory', {
      icon: 'clock-1',
      picture: 'childrens-room',
      top: 'title on picture',
      text: {
        When: 'At 11:00 am, for ages 3 to 11. Check-in opens at 10:40 am at the table with the yellow cloth.',
        'What they do':
          'All go to the first two songs with you. Then they climb into a real dory, which holds nine if nobody wriggles, and hear the story there. This season they lay a table for each one. There have been a few broken plates, and those were planned.',
        'Under 3':
          'Stay together in the room behind the glass at the back. You can hear the service there, and it is all right to be loud.',
      },
    }),
    safe,
    slipwayRules,
  ],
);

/**
 * Built like the Harbour tab, with Hillside on both the tab and the check-in screen. Here the age
 * groups are split by room, up to 3 and from 4 to 11, while Harbour splits under 3 from 3 to 11.
 * The story page stands in this list alone and speaks of next Sunday, so its text has to be
 * changed from week to week.
 */
export const roomsFourAndSeven = list(
  'Rooms 4 and 7',
  { icon: 'star-1', rows: 'small icons', campus: 'Hillside', picture: 'hillside-school', more: false },
  [
    screen('Check in at Hillside', 'check-in', { icon: 'check-list', campus: 'Hillside' }),
    page('Sundays in Rooms 4 and 7', {
      icon: 'clock-1',
      picture: 'hillside-school',
      top: 'title on picture',
      text: {
        When: 'At 10:00 am. Check-in opens at 9:40 am by the trophy cabinet.',
        'Room 4, up to age 3':
          'Mats, blocks and Mrs Boutilier senior, who has rocked half of this town to sleep. If your child cries for longer than one song, we fetch you.',
        'Room 7, ages 4 to 11':
          'The world map is still on the wall. They find the place of the story on it first, then act the story out, and somebody always wants to be the donkey.',
      },
    }),
    page('Next Sunday’s story, to read at home', {
      icon: 'book-1',
      text: {
        'The story':
          'Zacchaeus was rich, and short, and nobody saved him a place. So he climbed a tree. Jesus stopped right under it, looked up and said his name. “Hurry and come down, for today I must stay at your house.” (Luke 19:5)',
        'To ask at breakfast':
          'Who in your class has nobody to sit with? What would happen if you said their name?',
        'To do': 'Lay one more place at the table than you are. See who comes.',
      },
      share: true,
    }),
    safe,
    slipwayRules,
  ],
);
