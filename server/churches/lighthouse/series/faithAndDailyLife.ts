// Finished series that follow a question and not a book: the Creed, work and rest, the Lord’s Prayer.
import { finished } from './finished';

/**
 * Lists three series that are held together by a subject, and passes them to `finished` to become
 * lists of talks with a shared picture. The order of the lines carries the meaning here, because
 * the passages jump about between books. This first one follows the Creed from “I” to the body, in
 * twelve talks from 104 down to 93. Sorted by Bible passage, it would lose its thread.
 */
export const whatWeSayOnSundays = finished('What We Say on Sundays', 'series-what-we-say-on-sundays', [
  [104, 'It begins with “I”', 'Tobias Creaser', 'Romans 10:8-13'],
  [103, 'Almighty, and somebody’s father', 'Nora Comeau', 'Psalm 103:13-19'],
  [102, 'Maker of herring', 'Everett Downey', 'Psalm 104:24-30'],
  [101, 'Lord, as opposed to whom?', 'Tobias Creaser', '1 Corinthians 8:4-6'],
  [100, 'Mary asks one question', 'Priya Varghese', 'Luke 1:26-38'],
  [99, 'What is Pilate doing in here?', 'Tobias Creaser', 'John 18:28–19:16'],
  [98, 'The Saturday in between', 'Samir Haddad', '1 Peter 3:18-22'],
  [97, 'Ask any of the five hundred', 'Tobias Creaser', '1 Corinthians 15:1-11'],
  [96, 'He sat down', 'Everett Downey', 'Hebrews 10:11-14'],
  [95, 'A judge who has stood trial', 'Tobias Creaser', 'Acts 10:34-43'],
  [94, 'Catholic with a small c', 'Tobias Creaser', 'Ephesians 4:1-6'],
  [93, 'Bodies, too', 'Tobias Creaser', '1 Corinthians 15:35-58'],
]);

/**
 * Here the eight passages do follow the order of the Bible, from Genesis to Thessalonians. The
 * numbers go from 188 to 181, and the next series ends at 189. A ninth talk put at the top would
 * collide with that one.
 */
export const workRestTide = finished('Work, Rest, Tide', 'series-work-rest-tide', [
  [188, 'Earth under the fingernails', 'Nora Comeau', 'Genesis 2:4-15'],
  [187, 'Thorns, and other Mondays', 'Everett Downey', 'Genesis 3:17-19'],
  [186, 'Leave the corners of the field', 'Nora Comeau', 'Leviticus 19:9-10'],
  [185, 'You were slaves, so sit down', 'Nora Comeau', 'Deuteronomy 5:12-15'],
  [184, 'One handful, with quiet', 'Tobias Creaser', 'Ecclesiastes 4:4-8'],
  [183, 'Hired at five, paid at six', 'Nora Comeau', 'Matthew 20:1-16'],
  [182, 'They didn’t even have time to eat', 'Priya Varghese', 'Mark 6:30-32'],
  [181, 'Making tents by day', 'Nora Comeau', '1 Thessalonians 2:5-12'],
]);

/**
 * Ten talks go through the Lord's Prayer phrase by phrase, from the request for a lesson to the
 * Amen, each with a passage from somewhere else. Luke 11 comes first and Luke 17 fourth, with
 * Galatians and Ezekiel in between, so the places in the array are what keeps the prayer in order.
 */
export const teachUsToPray = finished('Teach Us to Pray', 'series-teach-us-to-pray', [
  [198, 'They asked for a lesson', 'Nora Comeau', 'Luke 11:1-4'],
  [197, 'Not just my Father', 'Nora Comeau', 'Galatians 4:4-7'],
  [196, 'A name to be handled with care', 'Tobias Creaser', 'Ezekiel 36:22-28'],
  [195, 'A kingdom that you can’t point at', 'Nora Comeau', 'Luke 17:20-21'],
  [194, 'Your will, said in a garden', 'Priya Varghese', 'Matthew 26:36-46'],
  [193, 'Enough for today', 'Wanda Paul', 'Proverbs 30:7-9'],
  [192, 'Ten thousand talents, in dollars', 'Gordon Tanner', 'Matthew 18:21-35'],
  [191, 'Bread, roofs and kingdoms, on offer', 'Everett Downey', 'Luke 4:1-13'],
  [190, 'Out of the lion’s mouth', 'Nora Comeau', '2 Timothy 4:16-18'],
  [189, 'Amen is a signature', 'Nora Comeau', '2 Corinthians 1:18-22'],
]);
