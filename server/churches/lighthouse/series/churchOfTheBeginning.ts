// Finished series on Acts and the letters.
import { finished } from './finished';

/**
 * Hands three series on Acts and two letters to `finished`, which turns the lines into talks and
 * wraps them in a list. The picture name is written once per series and used twice there, for the
 * list and as a shared setting of its talks, together with `listen: true`. A line holds number,
 * title, speaker and passage, in that order. The series opens with its highest number and counts
 * down by one, here from 44 to 37 for eight talks.
 */
export const lettersFromACell = finished('Letters from a Cell', 'series-letters-from-a-cell', [
  [44, 'Greetings from the wrong address', 'Nora Comeau', 'Philippians 1:1-11'],
  [43, 'What the guards overheard', 'Nora Comeau', 'Philippians 1:12-26'],
  [42, 'Shoulder to shoulder', 'Everett Downey', 'Philippians 1:27–2:4'],
  [41, 'All the way down', 'Nora Comeau', 'Philippians 2:5-11'],
  [40, 'Epaphroditus nearly died of it', 'Priya Varghese', 'Philippians 2:19-30'],
  [39, 'A fine record, thrown out', 'Nora Comeau', 'Philippians 3:1-11'],
  [38, 'Two women who had stopped speaking', 'Tobias Creaser', 'Philippians 3:12–4:3'],
  [37, 'How he learned to have enough', 'Nora Comeau', 'Philippians 4:4-23'],
]);

/**
 * These eight passages cover James from 1:1 to 5:20 without a gap, so a changed range should still
 * meet its neighbours. A hyphen joins verses of one chapter, as in 1:1-18, and a longer dash joins
 * two chapters, as in 3:13–4:10. A search for just one of the two signs will miss some passages.
 */
export const plainSpeech = finished('Plain Speech', 'series-plain-speech', [
  [74, 'Joy is an odd word for it', 'Everett Downey', 'James 1:1-18'],
  [73, 'Mirrors', 'Everett Downey', 'James 1:19-27'],
  [72, 'The good chair and the floor', 'Nora Comeau', 'James 2:1-13'],
  [71, '“Be warmed”, said with the door open', 'Everett Downey', 'James 2:14-26'],
  [70, 'A very small rudder', 'Everett Downey', 'James 3:1-12'],
  [69, 'Where quarrels come from', 'Tobias Creaser', 'James 3:13–4:10'],
  [68, 'If the Lord wills and the weather holds', 'Everett Downey', 'James 4:11-17'],
  [67, 'Wages, patience, oil', 'Everett Downey', 'James 5:1-20'],
]);

/**
 * Twenty-four talks run from 128 down to 105. The passages move forward through Acts but leave
 * parts out, for instance from 20:12 to 27:1, so a jump between two lines is no sign of a lost
 * talk. The last number sits directly above 104, where the series on the Creed begins. One more
 * talk at the end would need a number that is already taken there.
 */
export const againstTheWind = finished('Against the Wind', 'series-against-the-wind', [
  [128, 'Don’t stand there looking up', 'Nora Comeau', 'Acts 1:1-11'],
  [127, 'Matthias gets the short straw', 'Everett Downey', 'Acts 1:12-26'],
  [126, 'My own language, in the wrong city', 'Samir Haddad', 'Acts 2:1-21'],
  [125, 'Whose loaf is it?', 'Nora Comeau', 'Acts 2:42-47'],
  [124, 'No silver, no gold, one hand', 'Nora Comeau', 'Acts 3:1-16'],
  [123, 'Two fishermen in court', 'Nora Comeau', 'Acts 4:1-31'],
  [122, 'A field sold, and a field half sold', 'Gordon Tanner', 'Acts 4:32–5:11'],
  [121, 'The widows whom nobody served', 'Wanda Paul', 'Acts 6:1-7'],
  [120, 'The coats at Saul’s feet', 'Priya Varghese', 'Acts 7:54–8:3'],
  [119, 'A chariot on the Gaza road', 'Tobias Creaser', 'Acts 8:26-40'],
  [118, 'Ananias had heard about this man', 'Nora Comeau', 'Acts 9:1-19'],
  [117, 'What Dorcas had sewn', 'Nora Comeau', 'Acts 9:36-43'],
  [116, 'Lunch comes down on a sheet', 'Nora Comeau', 'Acts 10:1-48'],
  [115, 'Antioch gives them a name', 'Tobias Creaser', 'Acts 11:19-30'],
  [114, 'Rhoda forgets to open', 'Priya Varghese', 'Acts 12:1-19'],
  [113, 'Mistaken for Zeus', 'Everett Downey', 'Acts 14:8-20'],
  [112, 'Good friends, bad quarrel', 'Nora Comeau', 'Acts 15:36-41'],
  [111, 'A dealer in purple', 'Nora Comeau', 'Acts 16:6-15'],
  [110, 'Singing in the stocks', 'Ifeoma Nwosu', 'Acts 16:16-40'],
  [109, 'An altar to be on the safe side', 'Tobias Creaser', 'Acts 17:16-34'],
  [108, 'Priscilla, Aquila and a lot of canvas', 'Everett Downey', 'Acts 18:1-11'],
  [107, 'Why I stop after twenty-five minutes', 'Nora Comeau', 'Acts 20:7-12'],
  [106, 'Fourteen days without a star', 'Nora Comeau', 'Acts 27:1-44'],
  [105, 'A rented house in Rome', 'Nora Comeau', 'Acts 28:11-31'],
]);
