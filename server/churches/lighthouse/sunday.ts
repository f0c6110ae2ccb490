// What people want in their hand on a Sunday: the notes for the talk, the notices, the stream and the songs.
import { list, page, video } from '@/server/content/source';
import { office, sitePath } from './addresses';

/**
 * Kept apart from the tab below, which takes it in as its second entry, so that the weekly notices
 * can be changed without touching the rest. The entries stand in the order written here. Several
 * of them age: the glove counts its weeks, the chairs count 71 of 90, so 19 are still wanted, and
 * the readers belong to one Sunday only. The reading in the last notice has to be the passage of
 * the notes for the talk, Luke 19:1-10 in both. The office number comes from the addresses and is
 * given only where a reader may need to call, here with the glove and the chairs.
 */
const notices = list('Notices', { icon: 'mail-1', rows: 'messages', more: false }, [
  page('One glove', {
    under: 'Left hand, grey, good wool',
    text: 'It has been in the blue box for five weeks. So have two umbrellas, a retainer and a very small trumpet. On Friday the box goes to the Mending Circle, apart from the retainer. L. H.',
    phone: office.phone,
  }),
  page('Chairs for the Long Table', {
    under: 'We have 71 and need 90',
    text: 'If yours has four legs and a back, write your name underneath and bring it to the Net Loft by noon on the day. You will get the same one back. The man who got a better one knows who he is. L. H.',
    phone: office.phone,
  }),
  page('The vestry ceiling', {
    under: 'Please don’t move the bucket',
    text: 'It is where it is for a reason. Frank has found the leak, and it is not where the water is. The roofer comes when the wind lets him. L. H.',
  }),
  page('Thank you from ward 3', {
    under: 'For the cards and the grapes',
    text: 'Mr Aucoin has his new hip and sends regards to everyone who prayed, and to whoever sent the grapes with the wrong name on the card. He ate them. He would like visitors who play cribbage. L. H.',
  }),
  page('Next Sunday’s readers', {
    under: '9:00 am Joan, 10:00 am Malik, 11:00 am Everett',
    text: 'The reading is Luke 19:1-10. It is pronounced za-KEE-us. Joan asked, so now everybody knows. L. H.',
  }),
]);

/**
 * The passage is written out in several places that must change together: under the title, in the
 * article, in the question for the table, in the three links to Luke 19 and in the readers' notice
 * above. Long texts are template strings, so each line break and each space at the start of a line
 * is part of the text; that is why their lines begin at the margin and must not be indented. In
 * the fill-in text square brackets mark five words, from seen to lost. Notes take either a
 * question of their own, as here, or just true, as with the live stream.
 */
export const sunday = list(
  'Sunday',
  { icon: 'custom-pulpit', rows: 'icons', picture: 'open-bible', more: false },
  [
    page('Notes for next Sunday: a man in a tree', {
      under: 'Nora Comeau · Luke 19:1-10',
      icon: 'custom-blankify',
      picture: 'open-bible',
      top: 'title on picture',
      article: {
        'The passage': `> When Jesus came to the place, he looked up and saw him, and said to him, “Zacchaeus, hurry and come down, for today I must stay at your house.” (Luke 19:5)

This is the fourth time this season that somebody complains about the company. Read verses 1 to 10 before Sunday, and notice who is in a hurry.`,
      },
      fillIn: `Zacchaeus went up to see, and found that he was [seen].

Jesus knew his [name] before he knew his story. Or he knew both, and began with the better one.

First the [meal], then the change. The crowd wanted it the other way round.

“For the Son of Man came to [seek] and to save that which was [lost].”`,
      notes: 'Which tree are you sitting in?',
      otherApp: {
        'Read Luke 19 in your Bible app': {
          iPhone: 'openbible://luke/19',
          Android: 'openbible://luke/19',
          otherwise: 'https://openbible.example/web/luke/19',
        },
      },
      text: {
        'For your table this week':
          'Who was the last person that you were surprised to like? What did it cost Zacchaeus to climb down, and what did it cost Jesus to go in?',
      },
      share: true,
    }),
    notices,
    page('Songs for next Sunday', {
      under: 'To hum on the way',
      icon: 'music-note-1',
      picture: 'piano-and-hymnals',
      text: {
        '11:00 am':
          'Come, Thou Fount of Every Blessing. Just as I Am, all six verses, because the fifth is the one that matters. Be Thou My Vision, a tone lower than last time, with apologies to the sopranos.',
        'Practise with us': 'I have recorded the alto line. You can hear my kettle in verse two. Ifeoma',
      },
      listen: true,
    }),
    page('Sunday, live', {
      under: 'From Harbour, Sundays at 11:00 am',
      icon: 'video-camera-1',
      picture: 'online-window',
      watch: { on: 'a live stream' },
      text: 'Put the kettle on and join us from wherever you are. Priya is in the chat from ten to eleven. If you came late, drag back to the beginning: nobody will turn round.',
      webPage: {
        'How the stream works': sitePath('live'),
        'The yellow form, to print': sitePath('files/yellow-form.pdf'),
      },
      notes: true,
      share: true,
    }),
    page('Three songs from last Sunday', {
      under: 'Harbour Voices, with the band',
      icon: 'playlist',
      picture: 'piano-and-hymnals',
      watch: {
        on: 'a playlist',
        videos: [
          { title: 'Will Your Anchor Hold', description: 'The opening hymn', picture: 'merrin-light' },
          { title: 'Let Us Break Bread Together', description: 'During communion', picture: 'bread-and-cup' },
          { title: 'The Day Thou Gavest', description: 'On the way out', picture: 'harbour-summer-evening' },
        ],
      },
      text: 'Recorded from the back pew. The cough in the second one is Frank’s, and he has asked us to leave it in. Ifeoma',
      share: true,
    }),
    video('A walk round the harbour', { icon: 'film-1', picture: 'harbour-morning' }),
  ],
);
