// Prayer: whom to ask, words for hard moments, and Priya's recordings for the night.
import { list, page, screen, talk } from '@/server/content/source';

/**
 * Not exported, because it reaches readers as a row inside prayer below. It has to stay above that
 * list: a const can't be read before its own line has run, and moving it down would stop the
 * module from loading with a ReferenceError. Four of the six pages set share; the one for a grave
 * and the one for a frightened child do not, so don't copy the flag to them without thinking. The
 * apostrophes are typographic, which lets them stand inside single quotes, whereas a straight one
 * would end the string. The last page uses article for its quoted passage, and the others use
 * text.
 */
const words = list(
  'Words for when you have none',
  { icon: 'bubble-quote-1', rows: 'words', more: 'Other words' },
  [
    page('When you can’t sleep', {
      under: 'For about 3:00 am',
      text: 'God, I have counted everything there is to count. You are awake anyway, so take the next watch. Keep what I can’t fix before morning, and keep me out of the kitchen. Amen.',
      share: true,
    }),
    page('Before an operation', {
      under: 'Short, since they will come for you soon',
      text: 'Lord, I have taken off my ring and my glasses and signed the form. Hold what is left. Give the surgeon a good night behind her and steady hands before her. Be there when they say my name and I am slow to answer. Amen.',
      share: true,
    }),
    page('At a grave, when the others have gone', {
      under: 'It may be read aloud',
      text: 'I don’t know how to leave, so I am telling you that I am going now. You have him. I had him for a while, and it was not long enough. Go with me to the car. Amen.',
    }),
    page('For somebody whom you can’t stand', {
      under: 'By Everett Downey',
      text: 'Lord, you know who I mean. Do him good. I would rather not watch. Amen.',
      share: true,
    }),
    page('With a child who is afraid of the dark', {
      under: 'To be said slowly, with a hand on the blanket',
      text: 'Dear God, it is dark in this room and it is not dark for you. You see the chair, and it’s only a chair. You see the coat on the door. Look after us until the window turns grey. And look after the bear. Amen.',
    }),
    page('The Lord’s Prayer', {
      under: 'Matthew 6:9-13',
      article: `> Our Father in heaven, may your name be kept holy. Let your Kingdom come. Let your will be done on earth as it is in heaven. Give us today our daily bread. Forgive us our debts, as we also forgive our debtors. Bring us not into temptation, but deliver us from the evil one. For yours is the Kingdom, the power, and the glory forever. Amen.

At Harbour half of us still say “hallowed” and half say “trespasses”. It comes out even by the end.`,
      share: true,
    }),
  ],
);

/**
 * Like words, this is local and must be declared before prayer, which takes the finished list as
 * one row. The first argument of talk is the number in the series and is written by hand, from 1
 * to 6 in list order, so a talk put in the middle means renumbering those after it. The fourth
 * argument names the passage, and where the text quotes scripture the words come from there, so
 * edit them as a pair. The speaker is spelled exactly as in people.ts; keep it so. Pictures are
 * keys that other entries use too: prayer-lamp serves this list, its third talk and the prayer
 * list itself.
 */
const nightWatch = list(
  'Five minutes before sleep',
  { icon: 'radio-1', rows: 'square pictures', feed: true, picture: 'prayer-lamp', more: 'In this series' },
  [
    talk(1, 'The bottle on the shelf', 'Priya Varghese', 'Psalm 56:8', {
      picture: 'harbour-winter',
      listen: true,
      text: 'On the ward we measured everything that went in and came out of a person, except one thing. The psalm says that God keeps a record of that too: “You put my tears into your container.” Five minutes about being counted.',
    }),
    talk(2, 'The other shift', 'Priya Varghese', 'Psalm 121:3-4', {
      picture: 'lamp-room',
      listen: true,
      text: 'The best moment of a night shift is when somebody comes in with cold cheeks and says: I’ve got them now, go home. “He who keeps you will not slumber.” You may hand over.',
    }),
    talk(3, 'A prayer with no good ending', 'Priya Varghese', 'Psalm 88:18', {
      picture: 'prayer-lamp',
      listen: true,
      text: 'One psalm stops in the dark and nobody came along to tidy it. It ends with the word darkness, and it is in the Bible. That has comforted me on nights when cheerful things did not.',
    }),
    talk(4, 'Up to the neck', 'Priya Varghese', 'Psalm 69:1-3', {
      picture: 'harbour-fog',
      listen: true,
      text: 'A fisherman told me what you do when you go overboard: you don’t swim, you float, and you shout at intervals. “My throat is dry.” This is a psalm for shouting at intervals.',
    }),
    talk(5, 'Bread of toil', 'Priya Varghese', 'Psalm 127:1-2', {
      picture: 'bread-and-cup',
      listen: true,
      text: 'To those who answer one more e-mail in bed. “He gives sleep to his loved ones” is not advice. It is a present, and it is already on your pillow, under the phone.',
    }),
    talk(6, 'Both, in peace', 'Priya Varghese', 'Psalm 4:8', {
      picture: 'online-window',
      listen: true,
      text: '“In peace I will both lay myself down and sleep.” Everyone can do the first half. We breathe slowly for four minutes and leave the second half to somebody else.',
    }),
  ],
);

/**
 * The rows run from talking to a person, through words to borrow and recordings, to the wall. Two
 * of them are whole lists, nested simply by passing their constants, and each of the four has an
 * icon because the rows are shown by icon. The text message is an unfinished sentence, and its
 * trailing space matters: “Please pray for ” followed by “my sister” reads properly, but trimmed
 * it would run together. The page also makes promises about privacy, such as asking permission,
 * passing on first names only and printing nothing in the notices, so change the wording only when
 * the practice changes.
 */
export const prayer = list('Prayer', { icon: 'custom-prayer', rows: 'icons', picture: 'prayer-lamp' }, [
  page('Ask us to pray', {
    under: 'By phone or by message',
    icon: 'hand-touch-1',
    picture: 'prayer-lamp',
    top: 'title on picture',
    text: {
      'What happens with it':
        'Samir and Priya read every message. With your permission it also goes to the nine people who pray on Tuesday morning, first names only. Nothing goes into the notices.',
      'What you can ask for':
        'Anything. Last week we prayed for a biopsy, a marriage, an engine and the courage to ring a sister. The phone is answered from 7:00 am to 10:00 pm; in the night one of the two calls you back.',
    },
    phone: '902-555-0140',
    textMessage: 'Please pray for ',
    email: 'prayer@lighthousechurch.example',
  }),
  words,
  nightWatch,
  screen('Prayer wall', 'prayer wall', { icon: 'candle' }),
]);
