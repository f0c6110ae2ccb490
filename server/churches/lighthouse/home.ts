// The cards of the home screen, the first ones first.
import { type Card, card } from '@/server/content/source';

/**
 * The first words of a card are its name, and “title” holds other wording for the reader: “A stove
 * for the Saturday Kitchen” is titled “Two burners for 85 plates”. Messages.ts spells four of
 * these names letter for letter in what its messages open, the stove and the notes for next Sunday
 * among them, so reword the title and leave the name alone. Nothing here is worked out from a
 * calendar: “last Sunday”, “next Sunday” and Luke 19 in two service cards are plain text and go
 * stale together. The 5,600 dollars stand in the stove message too, and both need changing.
 */
export const home: Card[] = [
  card('Two hundred tables', {
    kind: 'welcome',
    title: 'There is a chair for you',
    text: 'This season everybody eats once with somebody they don’t know yet. You can cook, or be cooked for.',
    button: 'Find me a table',
  }),
  card('Service at Harbour', {
    campuses: ['Harbour'],
    text: 'A rich man sits in a tree and is invited to his own house. Nora Comeau on Luke 19.',
  }),
  card('Service at Hillside', {
    campuses: ['Hillside'],
    text: 'A rich man sits in a tree, and Room 7 will build the tree. Tobias Creaser on Luke 19.',
  }),
  card('Service online', {
    campuses: ['Online'],
    text: 'Priya is in the chat from 10:50 am. Have something like bread and something like wine within reach.',
  }),
  card('The brother who stayed in the yard', {
    text: 'Last Sunday Nora Comeau stood outside with the older son and listened to the music.',
  }),
  card('Notes for next Sunday: a man in a tree', {
    title: 'Notes for next Sunday',
    under: 'Luke 19:1-10, with gaps to fill in',
    text: 'Read it before you come. Notice who is in a hurry.',
  }),
  card('A stove for the Saturday Kitchen', {
    title: 'Two burners for 85 plates',
    under: 'A stove for the Saturday Kitchen',
    text: 'The new stove has six. 5,600 dollars are still missing.',
    button: 'See the stove',
  }),
  card('The Long Table', {
    featured: 'Bring a dish or a chair',
    text: 'Ninety places in the Net Loft, and you won’t sit beside the person you came with.',
  }),
  card('Your first Sunday', {
    kind: 'special',
    title: 'New here? So were we',
    under: 'What happens, what doesn’t, and whom to look for',
    text: 'Four services to choose from. You won’t have to introduce yourself to the whole room. Aisling is left of the door, in the yellow raincoat.',
    button: 'Your first Sunday',
  }),
  card('The bottle on the shelf', {
    title: 'Five minutes before sleep',
    under: 'Priya Varghese · Psalm 56:8',
    text: 'About being counted, for those who lie awake.',
  }),
  card('Saturday Kitchen', {
    campuses: ['Harbour', 'Hillside'],
    text: 'Lunch for whoever comes. There are seconds.',
  }),
  card('Far Shore', {
    campuses: ['Online'],
    text: 'Tell us what you can see from your window, and we’ll tell you what is new on Wharf Street.',
  }),
  card('Baptism Sunday', { text: 'Four people, one tank, and Frank’s opinion of its temperature.' }),
  card('Ask us to pray', {
    text: 'For a biopsy, a marriage, an engine. It goes to two people and stays out of the notices.',
    hide: ['age'],
  }),
  card('Fog on the wharf', {
    under: 'Five in the morning, by Frank Himmelman',
    text: 'Frank went to see whether the wharf still had an end.',
  }),
];
