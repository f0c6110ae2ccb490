// For people who come for the first time.
import { list, page } from '@/server/content/source';
import { sitePath } from './addresses';

/** A list with a single entry: the app opens the entry at once. */
export const firstVisit = list(
  'New here?',
  { icon: 'hand-touch-1', picture: 'wharf-street-church', more: false },
  [
    page('Your first Sunday', {
      under: 'Come as you are, and ten minutes early if you want a seat with a back',
      picture: 'church-inside',
      top: 'title on picture',
      article: `Everyone in the room was new once. Some of us still feel it in the doorway.

# Which service?

- **Quiet:** Harbour at 9:00 am. Fifty minutes, forty people, and nobody will ask you anything.
- **With singing and a choir:** Harbour at 11:00 am.
- **With children on your lap:** Hillside at 10:00 am. If yours is loud, it won’t be the loudest.
- **In slippers:** online at 11:00 am, or again at 7:30 pm.

# What happens

We sing four or five songs, and the words are on the wall. Somebody reads from the Bible and somebody speaks about it. We pray. There is bread and wine, and you can take it or stay in your seat; both are common. After that there’s coffee.

# What doesn’t happen

Nobody makes you stand up and say your name. The basket is for members, so let it pass.

# One person to look for

Aisling Doyle stands left of the main door at Harbour, in a yellow raincoat, whatever the weather. At Hillside it is Jill Creaser with a baby who is usually not hers.`,
      watch: { on: 'YouTube', id: 'PmL1ghtH0us' },
      textMessage: 'Hello Aisling, I’d like to come on Sunday. ',
      phone: '902-555-0152',
      button: { 'We are coming': sitePath('first-sunday') },
      share: true,
    }),
  ],
);

/**
 * Each title is the question and each text the whole answer, so no entry has a line under its
 * title. Some answers repeat what the first visit above says and have to change with it: fifty
 * minutes at 9:00 am, the basket that may pass, the bread and wine. Apostrophes in the texts are
 * the curly kind, since a straight one would end the string. Only the last entry carries a phone
 * number, for the person its text names; if somebody else takes over, name and number change
 * together.
 */
export const questions = list(
  'Asked at the door',
  { icon: 'question-mark', rows: 'small words', more: 'Others asked' },
  [
    page('What do I wear?', {
      text: 'Something warm. On an ordinary Sunday there is one tie in the building, and it is Gordon Tanner’s. There are also rubber boots.',
    }),
    page('Do I have to believe it?', {
      text: 'No. About one in six on a Sunday would say that they don’t, or don’t yet. They sing anyway, and a few of them do the washing-up. You are asked only to let the others mean it.',
    }),
    page('How long does it take?', {
      text: 'Fifty minutes at 9:00 am and seventy at the others. We have a ferry town’s respect for timetables, and a pastor who used to enforce one.',
    }),
    page('Can my dog come?', {
      text: 'To the 9:00 am service, yes, if he can lie through a psalm. At Hillside, please not: two of the children are allergic. Guide dogs go everywhere and have a water bowl by the third pillar.',
    }),
    page('I don’t hear well. Or see well.', {
      text: 'The church has a hearing loop in rows 3 to 9. Large-print sheets are on the table by the door, and this app reads its texts aloud if your phone does. At Hillside sit on the left, away from the ventilator.',
    }),
    page('I can’t have wheat. Or alcohol.', {
      text: 'All the bread is made without wheat, so you needn’t say anything. The dark cups are wine and the clear ones are grape juice.',
    }),
    page('Will somebody ask me for money?', {
      text: 'No. A basket goes round, and most people let it pass because they give by bank. If you need money yourself, ask Samir. That is one of the things it is for.',
    }),
    page('I had a bad time in another church.', {
      text: 'Then thank you for even reading this. Sit near the door, leave when you like, and skip whatever you can’t bear. If you ever want to tell somebody, Samir Haddad listens and doesn’t defend anyone. If a crime was done to you, we will help you report it, whoever it was.',
      phone: '902-555-0149',
    }),
  ],
);
