// Finished series on the books of the Old Testament.
import { finished } from './finished';

/**
 * Each row is number, title, speaker and passage, told apart by position alone: title and speaker
 * are both strings, so swapping them would still compile. Numbers fall by one going down, from 66
 * to 57, while the passages move forward through Genesis. In the newest-first lists a larger
 * number is an older talk, and on that scale the top row here is the earliest, so the story reads
 * from the top. The passages needn't be continuous: 60 is on chapter 42 and 59 on chapter 44. The
 * series in this file stand with the lowest numbers first, and their ranges don't overlap.
 */
export const theCoatAndTheWell = finished('The Coat and the Well', 'series-the-coat-and-the-well', [
  [66, 'A coat is never only a coat', 'Nora Comeau', 'Genesis 37:1-11'],
  [65, 'Twenty pieces of silver', 'Nora Comeau', 'Genesis 37:12-36'],
  [64, 'Tamar was right', 'Priya Varghese', 'Genesis 38:1-30'],
  [63, 'The second coat he lost', 'Nora Comeau', 'Genesis 39:1-23'],
  [62, 'The cupbearer forgot', 'Everett Downey', 'Genesis 40:1-23'],
  [61, 'Seven thin cows', 'Gordon Tanner', 'Genesis 41:1-57'],
  [60, 'Money in the mouth of the sack', 'Nora Comeau', 'Genesis 42:1-38'],
  [59, 'Judah steps forward', 'Tobias Creaser', 'Genesis 44:1-34'],
  [58, 'Everybody else out of the room', 'Nora Comeau', 'Genesis 45:1-28'],
  [57, 'What they had meant by it', 'Nora Comeau', 'Genesis 50:15-26'],
]);

/**
 * Eighteen rows, from 92 down to 75 without a gap, in the order of Exodus. Passages inside one
 * chapter join their verses with a hyphen, as in 1:8-22. Row 76 crosses a chapter border, so it
 * names the chapter on both sides and joins them with a longer dash, 35:20–36:7; code that splits
 * passages on a plain hyphen would not divide that one. The quotation marks in the title of row 82
 * are curly and are part of the title itself.
 */
export const outOfEgypt = finished('Out of Egypt', 'series-out-of-egypt', [
  [92, 'Two midwives lie to a king', 'Nora Comeau', 'Exodus 1:8-22'],
  [91, 'Pitch, and a good lid', 'Everett Downey', 'Exodus 2:1-10'],
  [90, 'Barefoot at work', 'Nora Comeau', 'Exodus 3:1-15'],
  [89, 'Please send somebody else', 'Tobias Creaser', 'Exodus 4:1-17'],
  [88, 'The same number of bricks', 'Nora Comeau', 'Exodus 5:1-23'],
  [87, 'Frogs in the ovens', 'Tobias Creaser', 'Exodus 8:1-15'],
  [86, 'A meal eaten standing up', 'Nora Comeau', 'Exodus 12:1-28'],
  [85, 'Not by the short road', 'Tobias Creaser', 'Exodus 13:17-22'],
  [84, 'Water in front, horses behind', 'Nora Comeau', 'Exodus 14:1-31'],
  [83, 'Miriam had packed a tambourine', 'Ifeoma Nwosu', 'Exodus 15:1-21'],
  [82, 'They called it “What is it?”', 'Nora Comeau', 'Exodus 16:1-36'],
  [81, 'Two men to hold up his arms', 'Priya Varghese', 'Exodus 17:8-16'],
  [80, 'Good advice from a father-in-law', 'Everett Downey', 'Exodus 18:1-27'],
  [79, 'Ten sentences for free people', 'Nora Comeau', 'Exodus 20:1-21'],
  [78, 'Where the earrings went', 'Nora Comeau', 'Exodus 32:1-35'],
  [77, 'Only his back', 'Priya Varghese', 'Exodus 33:12-23'],
  [76, 'Please stop giving', 'Gordon Tanner', 'Exodus 35:20–36:7'],
  [75, 'When the cloud lifts, pack', 'Nora Comeau', 'Exodus 40:34-38'],
]);

/**
 * One row for each chapter of Jonah, 132 for chapter 1 down to 129 for chapter 4. These passages
 * name a whole chapter and have no colon or verses, unlike the other rows in this file, so
 * anything that reads a passage has to accept both “Jonah 1” and “Genesis 37:1-11”.
 */
export const theWrongBoat = finished('The Wrong Boat', 'series-the-wrong-boat', [
  [132, 'He paid the full fare', 'Everett Downey', 'Jonah 1'],
  [131, 'Seaweed', 'Everett Downey', 'Jonah 2'],
  [130, 'The shortest sermon on record', 'Nora Comeau', 'Jonah 3'],
  [129, 'And also many animals', 'Everett Downey', 'Jonah 4'],
]);

/**
 * Fourteen rows, 180 down to 167, following Genesis from chapter 12 to 25. In the Bible these
 * chapters come before the ones in the coat series, yet the numbers here are much higher (180
 * against 66): the number places a talk among the talks and says nothing about where its passage
 * stands. Sorting the series by passage and sorting them by number would therefore give different
 * orders. Chapters can repeat, as 12 does in rows 180 and 179 and 18 does in rows 173 and 172, so
 * a chapter does not identify a row either.
 */
export const tentsAndStars = finished('Tents and Stars', 'series-tents-and-stars', [
  [180, 'Leaving Haran without a map', 'Tobias Creaser', 'Genesis 12:1-9'],
  [179, 'What Sarai was told to say', 'Priya Varghese', 'Genesis 12:10-20'],
  [178, 'Lot takes the green side', 'Tobias Creaser', 'Genesis 13:1-18'],
  [177, 'Bread and wine from a stranger', 'Nora Comeau', 'Genesis 14:17-24'],
  [176, 'Count them, if you can', 'Tobias Creaser', 'Genesis 15:1-21'],
  [175, 'Hagar gives God a name', 'Priya Varghese', 'Genesis 16:1-16'],
  [174, 'A new name at ninety-nine', 'Everett Downey', 'Genesis 17:1-22'],
  [173, 'Sarah behind the tent flap', 'Tobias Creaser', 'Genesis 18:1-15'],
  [172, 'How to bargain', 'Samir Haddad', 'Genesis 18:16-33'],
  [171, 'A bowshot away from her son', 'Nora Comeau', 'Genesis 21:8-21'],
  [170, 'Three days’ walk to Moriah', 'Tobias Creaser', 'Genesis 22:1-19'],
  [169, 'Four hundred shekels for a grave', 'Everett Downey', 'Genesis 23:1-20'],
  [168, 'Rebekah and ten thirsty camels', 'Tobias Creaser', 'Genesis 24:1-67'],
  [167, 'Two brothers at one funeral', 'Tobias Creaser', 'Genesis 25:7-11'],
]);

/**
 * Ten rows, 208 down to 199, in the order of Proverbs; these are the highest numbers in this file,
 * so the series stands last. The call has the same three arguments as the ones above and is only
 * broken over more lines. The apostrophe in the title of row 207 is the curly one, which can stand
 * inside a single-quoted string; a straight one would end the string there unless it were escaped.
 */
export const wisdomAtTheFishMarket = finished(
  'Wisdom at the Fish Market',
  'series-wisdom-at-the-fish-market',
  [
    [208, 'She shouts in the street', 'Everett Downey', 'Proverbs 1:20-33'],
    [207, 'Don’t tell him to come back tomorrow', 'Nora Comeau', 'Proverbs 3:27-35'],
    [206, 'Go and look at the ant', 'Everett Downey', 'Proverbs 6:6-11'],
    [205, 'A thumb on the scales', 'Gordon Tanner', 'Proverbs 11:1-6'],
    [204, 'The soft answer', 'Priya Varghese', 'Proverbs 15:1-4'],
    [203, 'The first man always sounds right', 'Everett Downey', 'Proverbs 18:13-17'],
    [202, 'Old boundary stones', 'Everett Downey', 'Proverbs 22:22-29'],
    [201, 'How to hold a dog by the ears', 'Everett Downey', 'Proverbs 26:17-22'],
    [200, 'Better a neighbour who is near', 'Tobias Creaser', 'Proverbs 27:5-10'],
    [199, 'She is like the merchant ships', 'Everett Downey', 'Proverbs 31:10-31'],
  ],
);
