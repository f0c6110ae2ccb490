// Wednesdays: people to whom the Bible gives a line or two, in the order of its books.
import { finished } from './finished';

/**
 * Twenty-four rows, 84 down to 61, with the numbers falling as the books advance from Genesis to 2
 * Timothy. A number is unique only inside its own series: 84 here is Deborah, while 84 in Out of
 * Egypt is “Water in front, horses behind”, and 66 is both Manaen here and the first row of The
 * Coat and the Well. Anything that looks up a talk therefore needs the series as well as the
 * number. Some passages are a single verse, such as Genesis 35:8, so the part after the colon
 * isn't always a range.
 */
export const peopleInTheMargins = finished('People in the Margins', 'series-people-in-the-margins', [
  [84, 'Deborah, who had nursed Rebekah', 'Priya Varghese', 'Genesis 35:8'],
  [83, 'Serah and her seventy relatives', 'Priya Varghese', 'Genesis 46:17'],
  [82, 'Oholiab, who held the other end', 'Everett Downey', 'Exodus 31:6'],
  [81, 'Shamgar and a farm tool', 'Tobias Creaser', 'Judges 3:31'],
  [80, 'Rizpah keeps the birds away', 'Priya Varghese', '2 Samuel 21:10-14'],
  [79, 'Naaman’s maid has an idea', 'Priya Varghese', '2 Kings 5:1-3'],
  [78, 'Jehosheba hides a baby for six years', 'Nora Comeau', '2 Kings 11:1-3'],
  [77, 'Jabez, before he was on mugs', 'Tobias Creaser', '1 Chronicles 4:9-10'],
  [76, 'Sheerah builds three towns', 'Priya Varghese', '1 Chronicles 7:24'],
  [75, 'Shallum’s daughters carry stones', 'Priya Varghese', 'Nehemiah 3:12'],
  [74, 'Ebedmelech thinks of rags', 'Samir Haddad', 'Jeremiah 38:7-13'],
  [73, 'Baruch had hoped for more', 'Tobias Creaser', 'Jeremiah 45:1-5'],
  [72, 'Simon’s mother-in-law gets up', 'Priya Varghese', 'Mark 1:29-31'],
  [71, 'The boy who ran off without his sheet', 'Callum Boutilier', 'Mark 14:51-52'],
  [70, 'The father of Alexander and Rufus', 'Samir Haddad', 'Mark 15:21'],
  [69, 'Anna, on duty day and night', 'Priya Varghese', 'Luke 2:36-38'],
  [68, 'Joanna pays the bills', 'Gordon Tanner', 'Luke 8:1-3'],
  [67, 'Malchus, and who picked up the ear', 'Priya Varghese', 'John 18:10-11'],
  [66, 'Manaen had been to school with Herod', 'Tobias Creaser', 'Acts 13:1'],
  [65, 'Damaris stayed to ask', 'Priya Varghese', 'Acts 17:34'],
  [64, 'What Phoebe had in her bag', 'Priya Varghese', 'Romans 16:1-2'],
  [63, 'Tertius says hello', 'Lorraine Hirtle', 'Romans 16:22'],
  [62, 'Quartus, the brother', 'Priya Varghese', 'Romans 16:23'],
  [61, 'Carpus looks after a coat', 'Priya Varghese', '2 Timothy 4:13'],
]);
