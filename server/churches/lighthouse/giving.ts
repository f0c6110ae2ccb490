// Where the money goes, told by the treasurer.
import { list, page } from '@/server/content/source';
import { sitePath } from './addresses';

/**
 * A list holding a single page. The three figures are typed by hand and have to add up to a whole
 * dollar: 46 + 29 + 25 = 100, so raising one means lowering another. Their names return as
 * headings in the text, with a capital letter, and nothing ties the two together, so rename both.
 * The yearly figures are also linked from the message about the stove in messages.ts, under the
 * same path; move the file and both links need the new one.
 */
export const money = list('Where the money goes', { icon: 'hand-coin', more: false }, [
  page('A dollar, taken apart', {
    under: 'By Gordon Tanner, treasurer',
    picture: 'giving-jar',
    top: 'title below picture',
    figures: { 'for people': '46¢', 'for two buildings': '29¢', 'for others': '25¢' },
    text: {
      'For people':
        'Three pastors, of whom two are part-time, Lorraine’s four days a week, and the children’s and youth workers’ hours. Salaries are on page two of the yearly figures, by name, mine included. Mine is nil.',
      'For two buildings':
        'Heat, insurance, and whatever Frank has found. A roof fund, so that the next leak is only wet and not also expensive.',
      'For others':
        'The Saturday Kitchen, rides to the hospital in Halifax, and a fund from which Samir can pay a heating bill on the day when he hears of it. He accounts to me for the sums and never for the names.',
      'How to give':
        'By bank, in this app, or in the basket. A small amount each month helps more than a large one in a good mood. The receipt for your taxes comes by itself. If giving would mean that you can’t pay for something at home, please don’t.',
    },
    give: true,
    webPage: { 'The yearly figures': sitePath('files/figures.pdf') },
    email: 'gordon@lighthousechurch.example',
  }),
]);
