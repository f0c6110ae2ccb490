// Who is who. Each person speaks in their own words.
import { list, page, person } from '@/server/content/source';
import { reach } from './addresses';

/**
 * This page stands apart from her entry in the people list, so it can be placed wherever someone
 * should be able to write without first looking through the staff. The address is written out in
 * full here, while her entry below gets its contact details from reach, so a change of mailbox has
 * to be checked in both places. The text makes two promises, an answer within two days and no
 * other reader. The address therefore has to lead to a mailbox that she alone opens; pointing it
 * at the shared office one would make the page untrue.
 */
export const writeToNora = page('Write to Nora', {
  icon: 'mail-1',
  under: 'She reads it herself',
  text: 'Nora Comeau is our pastor. Ask her anything, or tell her how you are. She answers within two days, and nobody else sees it.',
  email: 'nora@lighthousechurch.example',
});

/**
 * Array order is listing order: pastors first, then elder, office and the ministries. The keys
 * inside text are the headings themselves, so they change with the person (her or him) and a typo
 * there is a typo in a heading. The spread of reach comes last, and in an object literal later
 * keys win, so a picture or text key in its result would replace the one above it. Its second
 * argument is a string because a number would lose the leading zero. The endings run from 0141 to
 * 0155 in list order; 0143 belongs to the online pastor, whose details are spelled out with a
 * videoCall.
 */
export const people = list(
  'People',
  { icon: 'user-2', rows: 'square pictures', corner: 'search', more: 'The others' },
  [
    person('Nora Comeau', 'Lead pastor, Harbour', {
      picture: 'nora-comeau',
      text: {
        'In her words':
          'I was purser on the Sheep Island ferry for eleven years. You learn who is travelling, who is waiting, and who stays in the car on the lower deck because they have been crying. I do the same work now, with better coffee.',
        'What to know':
          'Preaches most Sundays at 11:00 am. At 25 minutes Theo puts a red card in the Lamp Room window. So far he has needed it twice.',
        'Where to find her':
          'Tuesdays at 2:00 pm, when the office closes, on the bench by the fish plant. No appointment, no reason needed. If it rains sideways, try the Net Loft.',
      },
      ...reach('nora', '0141'),
    }),
    person('Tobias Creaser', 'Pastor, Hillside', {
      picture: 'tobias-creaser',
      text: {
        'In his words':
          'I taught geography in Room 7 for nine years, and now I pray in the gym where I once refereed dodgeball. People ask whether that is strange. It is exactly as strange as you think. What would you like to ask next?',
        'What to know':
          'Draws a map for nearly everything, usually on the back of the notices. If he asks you a question and then says nothing, he is not offended. He is waiting.',
        'Where to find him':
          'Wednesdays from 4:00 pm in the kitchen at Hillside, chopping onions for the soup. There is a second knife.',
      },
      ...reach('tobias', '0142'),
    }),
    person('Priya Varghese', 'Pastor, Online', {
      picture: 'priya-varghese',
      text: {
        'In her words':
          'For fourteen years I was a night nurse on Kirk Hill, and at ten past three in the morning people say what they mean. My church meets on screens, in engine rooms and beside hospital beds. I have never seen some of its kitchens and could describe the curtains in others.',
        'What to know':
          'Answers every message herself. If the answer comes at 4:20 am, you needn’t reply before breakfast. She will be asleep by then.',
        'Where to find her': 'In the chat from 10:50 am on Sundays. By video whenever both of you are awake.',
      },
      email: 'priya@lighthousechurch.example',
      phone: '902-555-0143',
      videoCall: 'priya@lighthousechurch.example',
      saveContact: true,
    }),
    person('Everett Downey', 'Elder', {
      picture: 'everett-downey',
      text: {
        'In his words':
          'Built boats for fifty-one years. Forty-three of them still float, and I know where the others are. I speak about once a month. My late wife said that was plenty.',
        'What to know':
          'Reads the passage aloud three times before he says anything about it, because the first time you are still finding the page.',
        'Where to find him':
          'Saturdays at 2:00 pm in the shed at the foot of Chandler’s Lane. Bring gloves. He has opinions about your gloves.',
      },
      ...reach('everett', '0144'),
    }),
    person('Lorraine Hirtle', 'Church office', {
      picture: 'lorraine-hirtle',
      text: {
        'In her words':
          'I have sat at this desk for 22 years and four computers. If you lost it at church, it is in the blue box under the coats. If you need a form, I have it. If you need a key, I will want to know why.',
        'What to know':
          'Remembers your mother’s maiden name and the year the roof leaked. Writes the Sunday notices and doesn’t add exclamation marks.',
        'Where to find her':
          'Side door on Chandler’s Lane, Tuesday to Friday, 9:30 am to 2:00 pm. Knock hard, the door is older than the bell.',
      },
      ...reach('lorraine', '0145'),
    }),
    person('Ifeoma Nwosu', 'Music', {
      picture: 'ifeoma-nwosu',
      text: {
        'In her words':
          'I teach piano to thirty-one children and two grandfathers. At church I do the same with a hundred and fifty people who say that they can’t sing. They can. They are used to being drowned out, and I have turned the speakers down.',
        'What to know':
          'The choir begins at 7:30 pm. At 7:31 pm it has begun. Late singers are welcome and come in through the vestry.',
        'Where to find her':
          'At the piano, twenty minutes before the 11:00 am service, playing whatever you ask for.',
      },
      ...reach('ifeoma', '0146'),
    }),
    person('Abby Zwicker', 'Children', {
      picture: 'abby-zwicker',
      text: {
        'In her words':
          'Three of my own, up to forty of yours, and one glue gun that only I may touch. When you collect your child I will tell you what they said, and not just that they were good. Last Sunday somebody asked whether Jesus had a bedtime. We are still looking into it.',
        'What to know':
          'Everyone who helps with the children has a police check and a partner in the room. You are welcome to sit on a very small chair and watch.',
        'Where to find her':
          'Sundays in Room 7 at Hillside. Every fourth Sunday she swaps with the team in the Dory, to see how they do the fish.',
      },
      ...reach('abby', '0147'),
    }),
    person('Callum Boutilier', 'Youth', {
      picture: 'callum-boutilier',
      text: {
        'In his words':
          'So basically I coach goalies, and a goalie is a person who gets blamed in public and has to be fine two minutes later. That’s also being fifteen. Fridays we eat, we play something dumb, we read a bit of the Bible and people say what they actually think. That’s it. That’s the whole plan.',
        'What to know':
          'Walks everybody home who lives on the dark side of the breakwater. Parents can have his number, and so can grandparents.',
        'Where to find him':
          'The Slip, Fridays from 6:30 pm. At the rink most other evenings, behind the north net.',
      },
      ...reach('callum', '0148'),
    }),
    person('Samir Haddad', 'Care and prayer', {
      picture: 'samir-haddad',
      text: {
        'In his words':
          'In Aleppo I had a pharmacy on a corner. People came for tablets and stayed to talk, so I kept two chairs. We have lived here for ten years. I have two chairs again, and I still listen first and count afterwards.',
        'What to know':
          'Visits the hospital on Mondays and Thursdays. He writes letters by hand to everyone who has lost somebody, after a week and again after a year, when the other letters have stopped.',
        'Where to find him':
          'In the church on Tuesdays at 7:15 am. On the prayer line, often. You can tell him things; they stay with him.',
      },
      ...reach('samir', '0149'),
    }),
    person('Wanda Paul', 'Saturday Kitchen', {
      picture: 'wanda-paul',
      text: {
        'In her words':
          'I cooked on a scallop dragger for twenty-three people and one stove, and the stove moved. My grandmother’s rule was to feed them first and ask their name after. I have not found a better one.',
        'What to know':
          'Knows who can’t have nuts, who says that he isn’t hungry, and who takes a second bowl home to somebody.',
        'Where to find her':
          'In the Net Loft on Saturdays from 8:00 am. If you come to help, come with short sleeves.',
      },
      ...reach('wanda', '0150'),
    }),
    person('Ellen Chow', 'Groups and tables', {
      picture: 'ellen-chow',
      text: {
        'In her words':
          'I drive the Number 4 school bus, 52 seats, and I can tell you who should not sit beside whom. It turns out that this is a gift. This season I put people together for dinner. I have been wrong once, and they are now business partners.',
        'What to know':
          'Keeps the plan of all tables in a school exercise book. If your evening went badly, tell her. She would like to know, and she will find you a better one.',
        'Where to find her':
          'At the foot of the Net Loft stairs after both Harbour services, with the exercise book.',
      },
      ...reach('ellen', '0151'),
    }),
    person('Aisling Doyle', 'Welcome, Start Here', {
      picture: 'aisling-doyle',
      text: {
        'In her words':
          'I came from Cork with two suitcases and knew nobody. For three Sundays I stood by the coats so that I would look busy. On the fourth a woman asked me to hold her soup. So if you are by the coats, you’ll find that I come over. I might hand you something.',
        'What to know':
          'Will sit beside you if you want company and leave you in peace if you don’t. Tell her which, she won’t guess.',
        'Where to find her':
          'Left of the main door at Harbour from 10:40 am. Saturdays at 9:00 am she walks, and you can come.',
      },
      ...reach('aisling', '0152'),
    }),
    person('Theo Levy', 'Sound and stream', {
      picture: 'theo-levy',
      text: {
        'In his words':
          'I do the sound. If you don’t notice me, it went well. The hum in the left speaker was the freezer in the Net Loft. It’s on another circuit now.',
        'What to know':
          'Can teach you the mixing desk in two Sundays. He tests the hearing loop himself every week, from row 3 to row 9.',
        'Where to find him':
          'Up the tower, in the Lamp Room. Call before you climb: the ladder takes one person at a time.',
      },
      ...reach('theo', '0153'),
    }),
    person('Gordon Tanner', 'Treasurer', {
      picture: 'gordon-tanner',
      text: {
        'In his words':
          'I managed the credit union for 26 years and never once saw a family argue about arithmetic. It was always about something else. At church I publish every figure, including the ones that I don’t like, and then we can talk about the something else.',
        'What to know': 'He doesn’t know who gives what. Only the bookkeeper does, and she lives in Truro.',
        'Where to find him':
          'Wednesdays at 10:00 am in the Chart Room with a book, a pencil and one biscuit.',
      },
      ...reach('gordon', '0154'),
    }),
    person('Frank Himmelman', 'Buildings', {
      picture: 'frank-himmelman',
      text: {
        'In his words':
          'Two roofs, one boiler, 61 windows, a bell. The boiler and I have an understanding. I light it at five in the morning, and while it makes up its mind I go out and photograph the harbour.',
        'What to know':
          'If something drips, squeaks or smells, tell him the same day. He would rather hear it from you than from the ceiling.',
        'Where to find him': 'Follow the sound of the radio. He has it on the tide report.',
      },
      ...reach('frank', '0155'),
    }),
  ],
);
