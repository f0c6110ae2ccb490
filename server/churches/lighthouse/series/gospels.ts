// Finished series on the Gospels.
import { finished } from './finished';

/**
 * Defines four series on Matthew, John and Mark as plain lines, and leaves their common form to
 * `finished`. From one series to the next the numbers rise, while inside a series they fall,
 * because the opening talk has the highest. This one runs from 36 to 23, fourteen talks that cover
 * Matthew 5:1 to 7:29 without a gap. Its last six numbers, 28 to 23, also appear among the earlier
 * cards.
 */
export const belowTheWaterline = finished('Below the Waterline', 'series-below-the-waterline', [
  [36, 'Up the hill, and sitting down', 'Tobias Creaser', 'Matthew 5:1-12'],
  [35, 'Salt has one job', 'Tobias Creaser', 'Matthew 5:13-16'],
  [34, 'Down to the smallest stroke of the pen', 'Tobias Creaser', 'Matthew 5:17-20'],
  [33, 'Leave your gift and go', 'Nora Comeau', 'Matthew 5:21-26'],
  [32, 'A second look', 'Priya Varghese', 'Matthew 5:27-32'],
  [31, 'A handshake is enough', 'Everett Downey', 'Matthew 5:33-37'],
  [30, 'Carrying a soldier’s pack', 'Tobias Creaser', 'Matthew 5:38-42'],
  [29, 'Rain on my enemy’s garden', 'Tobias Creaser', 'Matthew 5:43-48'],
  [28, 'With the door shut', 'Nora Comeau', 'Matthew 6:1-18'],
  [27, 'Moth, rust and compound interest', 'Gordon Tanner', 'Matthew 6:19-24'],
  [26, 'Tomorrow’s worries, tonight', 'Priya Varghese', 'Matthew 6:25-34'],
  [25, 'I have handled a few beams', 'Everett Downey', 'Matthew 7:1-6'],
  [24, 'Bread, stones and fathers', 'Tobias Creaser', 'Matthew 7:7-20'],
  [23, 'Two houses in the same storm', 'Tobias Creaser', 'Matthew 7:21-29'],
]);

/**
 * Twelve talks, 56 down to 45, move through John 1 to 6 with some stretches left out, such as
 * 6:22-59. The lines are written directly inside the call, so TypeScript checks them as
 * `TalkLine`. Moved into a constant of their own without that type, they would be read as loose
 * arrays of strings and numbers, and the fixed places would be lost.
 */
export const comeAndSee = finished('Come and See', 'series-come-and-see', [
  [56, 'He moved into the street', 'Tobias Creaser', 'John 1:1-18'],
  [55, 'What are you looking for?', 'Tobias Creaser', 'John 1:35-42'],
  [54, 'Nazareth, of all places', 'Nora Comeau', 'John 1:43-51'],
  [53, 'Six stone jars', 'Tobias Creaser', 'John 2:1-11'],
  [52, 'Cords, coins and pigeons', 'Everett Downey', 'John 2:13-25'],
  [51, 'Nicodemus comes after dark', 'Priya Varghese', 'John 3:1-21'],
  [50, 'The best man steps back', 'Tobias Creaser', 'John 3:22-36'],
  [49, 'Noon at the well', 'Tobias Creaser', 'John 4:1-42'],
  [48, 'A day’s walk on one sentence', 'Nora Comeau', 'John 4:43-54'],
  [47, 'Thirty-eight years beside a pool', 'Priya Varghese', 'John 5:1-18'],
  [46, 'The boy who had brought his lunch', 'Tobias Creaser', 'John 6:1-21'],
  [45, 'Do you want to go as well?', 'Tobias Creaser', 'John 6:60-71'],
]);

/**
 * These eight talks stay within Matthew 13 and skip verses 36 to 43. A passage may be a single
 * verse without a range, as 13:44 shows, so code that reads these strings can't count on finding a
 * hyphen. The numbers 140 to 133 end just below the 141 that closes the next series.
 */
export const smallSeeds = finished('Small Seeds', 'series-small-seeds', [
  [140, 'A wasteful way to sow', 'Priya Varghese', 'Matthew 13:1-9'],
  [139, 'What the path is made of', 'Nora Comeau', 'Matthew 13:10-23'],
  [138, 'Leave the weeds where they are', 'Priya Varghese', 'Matthew 13:24-30'],
  [137, 'Nobody plants mustard on purpose', 'Tobias Creaser', 'Matthew 13:31-32'],
  [136, 'Dough for a hundred people', 'Wanda Paul', 'Matthew 13:33-35'],
  [135, 'What the plough hit', 'Priya Varghese', 'Matthew 13:44'],
  [134, 'A merchant stops shopping', 'Priya Varghese', 'Matthew 13:45-46'],
  [133, 'Sorting the catch', 'Priya Varghese', 'Matthew 13:47-53'],
]);

/**
 * The longest of the series here has twenty-six talks, from 166 at Mark 1:1 down to 141 at Mark
 * 16:8. To put a talk in the middle and keep the count unbroken, raise the numbers above it by
 * one. A new one between 150 and 149 becomes 150, the old 150 becomes 151, and the opening talk
 * becomes 167. The lower numbers stay as they are, which also keeps them clear of 140 in the
 * series before.
 */
export const straightway = finished('Straightway', 'series-straightway', [
  [166, 'No cradle, no shepherds, just a river', 'Nora Comeau', 'Mark 1:1-13'],
  [165, 'Zebedee is left with the boat', 'Nora Comeau', 'Mark 1:14-20'],
  [164, 'The whole town at one door', 'Priya Varghese', 'Mark 1:21-39'],
  [163, 'Who mended the roof?', 'Everett Downey', 'Mark 2:1-12'],
  [162, 'Ears of wheat on a day off', 'Tobias Creaser', 'Mark 2:23–3:6'],
  [161, 'His family came to take him home', 'Nora Comeau', 'Mark 3:20-35'],
  [160, 'Asleep on the cushion', 'Nora Comeau', 'Mark 4:35-41'],
  [159, 'The man among the tombs', 'Tobias Creaser', 'Mark 5:1-20'],
  [158, 'Two daughters, one afternoon', 'Priya Varghese', 'Mark 5:21-43'],
  [157, 'Isn’t this the carpenter?', 'Everett Downey', 'Mark 6:1-13'],
  [156, 'Rowing into the wind', 'Nora Comeau', 'Mark 6:45-56'],
  [155, 'She wins the argument', 'Nora Comeau', 'Mark 7:24-30'],
  [154, 'A word in my grandmother’s language', 'Samir Haddad', 'Mark 7:31-37'],
  [153, 'People like trees, walking', 'Priya Varghese', 'Mark 8:22-26'],
  [152, 'Peter is right for about a minute', 'Nora Comeau', 'Mark 8:27-38'],
  [151, 'Three tents on a mountain', 'Tobias Creaser', 'Mark 9:2-13'],
  [150, 'What were you arguing about?', 'Callum Boutilier', 'Mark 9:30-37'],
  [149, 'He was angry about the children', 'Abby Zwicker', 'Mark 10:13-16'],
  [148, 'The man who went away sad', 'Nora Comeau', 'Mark 10:17-31'],
  [147, 'Bartimaeus leaves his coat behind', 'Nora Comeau', 'Mark 10:46-52'],
  [146, 'A borrowed colt', 'Everett Downey', 'Mark 11:1-11'],
  [145, 'Two small coins', 'Gordon Tanner', 'Mark 12:38-44'],
  [144, 'A year’s wages on the floor', 'Priya Varghese', 'Mark 14:1-11'],
  [143, 'By the fire, three times', 'Nora Comeau', 'Mark 14:53-72'],
  [142, 'The soldier says it', 'Nora Comeau', 'Mark 15:21-39'],
  [141, 'They told nobody', 'Nora Comeau', 'Mark 16:1-8'],
]);
