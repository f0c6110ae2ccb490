// Room at the Table: what this season asks of everybody.
import { list, page, report } from '@/server/content/source';
import { sitePath } from './addresses';

/**
 * Puts together one list from four pages and a report, in the order in which they stand in the
 * array. The object ahead of the array holds the settings of the list itself, and the objects
 * inside it belong to single entries. The first page carries the invitation, the next two advise
 * hosts and guests, and the fourth gathers voices. The report about the stove comes last. Links
 * within the site go through `sitePath`, which runs while this module loads, so the finished text
 * already contains the results.
 */
export const season = list(
  'This season',
  { icon: 'food-dome', rows: 'square pictures', picture: 'long-table', more: 'More about this season' },
  [
    page('Two hundred tables', {
      under: 'Eat once with somebody you don’t know yet',
      picture: 'long-table',
      top: 'title on picture',
      article: `In the Gospel of Luke Jesus is nearly always on the way to a meal, at a meal, or in trouble because of one.

We read those meals on Sundays. On the other days we do what they say. **Everybody in this church eats once with somebody they don’t know yet.** As host or as guest, at a kitchen table, on a tailgate, by video with two bowls of soup. Two hundred tables is the aim. 137 have happened.

# How it works

1. Tell Ellen Chow whether you would rather cook or be cooked for.
2. Say what you can’t eat and whom you can’t sit with. She doesn’t ask why.
3. She brings you together, and you find the evening.
4. Afterwards you put a pin in the map in the Net Loft. That’s all the paperwork there is.

> Don’t forget to show hospitality to strangers, for in doing so, some have entertained angels without knowing it. (Hebrews 13:2)

# If you want to know more

New in town? See what to expect on [your first Sunday](${sitePath('first-sunday')}). For a pot that feeds eight, try [Wanda’s chowder](https://recipes.example/wandas-chowder). What all this soup costs is in [the yearly figures](${sitePath('files/figures.pdf')}). For anything else, [write to Ellen](mailto:ellen@lighthousechurch.example).`,
      textMessage: 'Hi Ellen, I’d like to be at one of the two hundred tables. ',
      phone: '902-555-0151',
      button: { 'Find me a table': sitePath('tables') },
      figures: { 'tables so far': '137', 'still to lay': '63', 'people at them': '511' },
      share: true,
    }),
    page('If you cook', {
      under: 'Advice from 137 hosts',
      picture: 'bread-and-cup',
      text: {
        'The food': 'Soup and bread are enough. Nobody has ever remembered the side dishes.',
        'The house':
          'Clear one chair for each person. Shut the door of the room with the laundry. If they open it, you have something in common.',
        'The talk':
          'Begin with “How did you come to live here?” It has never taken less than twenty minutes. Say a short grace, or hold a short silence. Your guest will tell you which by their face.',
        'The end':
          'At nine o’clock, stand up and put the kettle on. They’ll understand, or they will have tea.',
      },
    }),
    page('If you are the guest', {
      under: 'It is harder than cooking',
      picture: 'net-loft',
      text: {
        'Before you go':
          'Bring nothing that needs a vase. Write down your host’s name and their street. Two of us have had a very pleasant dinner at number 16 instead of 18.',
        'At the table':
          'Let them serve you. Zacchaeus was a rich man and had to learn the same thing from the other side.',
        'If it’s awkward': 'It is for about eleven minutes. Several people have timed it.',
      },
    }),
    page('What people told us', {
      under: 'With their permission',
      picture: 'harbour-summer-evening',
      article: `> We have lived opposite each other for nineteen years. He has a piano. I had always thought that it was the radio.

_Marguerite, Wharf Street_

> I said that I eat anything. It was tongue. I do eat anything.

_Devon, Late Ferry_

> She asked about my husband, and used his name. Nobody had said it to me since the funeral.

_Joan, quiet service_

> My host is seven. Her mother cooked, but it was made clear to me who had invited whom.

_Everett Downey_`,
      pictures: { 'From the Long Table': ['long-table', 'bread-and-cup', 'soup-kitchen', 'net-loft'] },
    }),
    report('A stove for the Saturday Kitchen', {
      under: 'The old one has a temper',
      picture: 'net-loft',
      top: 'title on picture',
      figures: { given: '$12,900', 'still missing': '$5,600', 'plates a Saturday': '85' },
      text: 'Wanda Paul cooks for 85 people on two burners and a camping ring. The new stove has six, costs 18,500 dollars with the hood, and comes from a restaurant supplier in Halifax who has taken 700 off because his aunt ate with us once. Three weeks after the last dollar it will be here. The old stove goes to the Boat Shed, where Everett wants to steam planks with it.',
      give: 'https://giving.example/g/lighthouse-stove',
      pictures: { 'The kitchen now': ['soup-kitchen', 'giving-jar', 'net-loft'] },
      share: true,
    }),
  ],
);
