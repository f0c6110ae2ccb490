// Psalms for people who can’t sleep, from the first evening to the last watch.
import { list, talk } from '@/server/content/source';

/**
 * These settings are spread first into each of the ten talks below, so a key written later in a
 * talk would override the one here. Changing a value changes it for the whole series. The spread
 * is shallow, so the talks all point at the same watch object, and mutating it through one would
 * change the others. "as const" makes the fields readonly and keeps 'Vimeo' as a literal type
 * rather than a plain string. The picture name is typed again in the options of the list, so a new
 * picture has to be entered in both places.
 */
const recorded = {
  picture: 'series-songs-for-the-night-watch',
  listen: true,
  watch: { on: 'Vimeo' },
} as const;

/**
 * Numbers fall from 18 to 9 while the psalms rise from 4 to 134, so a talk put in the middle
 * shifts its neighbours' numbers. The last talk's questions speak of "these ten psalms", which
 * ties that wording to the number of entries. Square brackets in fillIn mark either a word from
 * the talk, as in [heart], or a prompt, as in [a name]. Its continuation lines start at the margin
 * because a template literal keeps indentation as part of the text. Article keys serve as headings
 * and keep their written order, passage first and questions second.
 */
export const songsForTheNightWatch = list(
  'Songs for the Night Watch',
  { picture: 'series-songs-for-the-night-watch', rows: 'words', more: 'Other nights' },
  [
    talk(18, 'Ten past three', 'Priya Varghese', 'Psalm 4', {
      ...recorded,
      text: 'The fridge. The radiator. One gull that has misread the clock. If you’re awake at ten past three, you know your kitchen by ear. I worked those hours for fourteen years and I still keep them, so this series is for you, and you may listen to it lying down. Psalm 4 is an evening song by a man about whom other people are telling lies. He could spend the night on the speeches that he should have made. Do you do that? I’m brilliant at ten past three. “Search your own heart on your bed,” he says, “and be still.” On the ward I had a notepad for this. I wrote down what the patient couldn’t put down, and promised to give it back at seven. Nearly all of them slept. In the morning about half of them didn’t want the page.',
      fillIn: `“Search your own [heart] on your bed, and be [still].”

What I would write on the nurse’s notepad tonight: [one thing].

I ask for it back at [seven], if I still want it.`,
      article: {
        'Psalm 4:4-8':
          '> Stand in awe, and don’t sin. Search your own heart on your bed, and be still. Selah. Offer the sacrifices of righteousness. Put your trust in Yahweh. Many say, “Who will show us any good?” Yahweh, let the light of your face shine on us. You have put gladness in my heart, more than when their grain and their new wine are increased. In peace I will both lay myself down and sleep, for you alone, Yahweh, make me live in safety.',
        'For home groups': `
          1. What do you hear when you lie awake?
          2. Which conversation do you go on having after it is over?
          3. David compares his gladness with a good harvest. What would you compare yours with?`,
      },
      notes: true,
      share: true,
    }),
    talk(17, 'The dry side of the pillow', 'Priya Varghese', 'Psalm 6', {
      ...recorded,
      text: 'Doctors write “tearful” in the notes, as if it were weather. David writes that he floods his bed every night. I have changed those pillowcases. I’ve also turned my own pillow over to the dry side, in the months when my father was dying in Kottayam and I was here, holding the hands of other people’s fathers. Then, in verse 8, the voice changes, and no one has ever found out why. Did somebody come into the room? Did he sleep for an hour? He only tells us what God has heard, and it isn’t his prayer, at first. It’s “the voice of my weeping”. I had always thought that I must stop crying before I could begin.',
      article: {
        'Psalm 6:6-9':
          '> I am weary with my groaning. Every night I flood my bed. I drench my couch with my tears. My eye wastes away because of grief. It grows old because of all my adversaries. Depart from me, all you workers of iniquity, for Yahweh has heard the voice of my weeping. Yahweh has heard my supplication. Yahweh accepts my prayer.',
        'For home groups': `
          1. What did your family say to children who cried?
          2. Make this psalm as short as you can. Which four words of it are yours?
          3. What do you think happened between verses 7 and 8?
          4. Whom in this town could you ring in tears?`,
      },
      notes: true,
      share: true,
    }),
    talk(16, 'How long, four times', 'Nora Comeau', 'Psalm 13', {
      ...recorded,
      text: 'When fog holds the ferry, people come to the purser’s window and ask how long. Eleven years, and I never knew once. After a time I understood that they didn’t come for a number. They wanted somebody to stand there, in a uniform if possible, and not know it with them. The man in Psalm 13 asks four times in two verses. He gets no answer, and he isn’t told off either. Then he says: “But I trust in your loving kindness.” But! That’s a small word to turn a ship with. Did he feel better? I doubt it. I have said it in the hospital car park on Kirk Hill, with the engine off, and felt no better at all. I did start the engine.',
      article: {
        'Psalm 13':
          '> How long, Yahweh? Will you forget me forever? How long will you hide your face from me? How long shall I take counsel in my soul, having sorrow in my heart every day? How long shall my enemy triumph over me? Behold, and answer me, Yahweh, my God. Give light to my eyes, lest I sleep in death; lest my enemy say, “I have prevailed against him;” lest my adversaries rejoice when I fall. But I trust in your loving kindness. My heart rejoices in your salvation. I will sing to Yahweh, because he has been good to me.',
        'For home groups': `
          1. What are you waiting for at present, and who knows about it?
          2. Read verses 1 and 2 aloud as if you meant them. What happens in the room?
          3. Is “but I trust” a feeling, a decision, or something else?`,
      },
      notes: true,
      share: true,
    }),
    talk(15, 'When they ask where your God is', 'Samir Haddad', 'Psalm 42', {
      ...recorded,
      text: 'I stopped singing in the fourth year of the war. Our church in Aleppo had no windows by then. On Sundays we were perhaps thirty people, in coats. The man who wrote this psalm is also far from where he used to sing. He remembers how he walked to God’s house with the crowd. Memory is a strong medicine. A little keeps you alive. I was a pharmacist, and I can’t tell you the dose. All day people ask him, “Where is your God?” My neighbours never asked me this. I did. He doesn’t answer them. He turns to his own soul, as one speaks to a child at night: why are you in despair? I shall still praise him. When we came here, I used to stand in the Net Loft on Thursdays and hear the choir through the wall. For two years I only listened.',
      article: {
        'Psalm 42:4-5':
          '> These things I remember, and pour out my soul within me, how I used to go with the crowd, and led them to God’s house, with the voice of joy and praise, a multitude keeping a holy day. Why are you in despair, my soul? Why are you disturbed within me? Hope in God! For I shall still praise him for the saving help of his presence.',
        'For home groups': `
          1. Which place do you carry with you that you can’t go back to?
          2. Who asks you where your God is? Is it ever you?
          3. Say verse 5 slowly to yourself, with your own name in it. How does it sound?
          4. Is there somebody near you who only listens for now? What do they need from you?`,
      },
      notes: true,
      share: true,
    }),
    talk(14, 'Half a glass of water', 'Priya Varghese', 'Psalm 63:1-8', {
      ...recorded,
      text: 'Thirst is the first thing that people speak of when they wake from an operation. You aren’t allowed to give them a drink yet. You wet their lips with a little sponge on a stick, and they look at you as if you’d invented the sea. David wakes up in a desert and misses God like that, in his mouth. I find it almost embarrassing. Have you ever wanted God as you want water? For long stretches I haven’t. I have wanted eight hours. So my Monday breakfast people are trying something. Put a glass by the bed. When you wake, drink half and say one line of this psalm. The other half is for next time. Our baker has got as far as verse 4.',
      article: {
        'Psalm 63:1, 5-8':
          '> God, you are my God. I will earnestly seek you. My soul thirsts for you. My flesh longs for you, in a dry and weary land, where there is no water. … My soul shall be satisfied as with the richest food. My mouth shall praise you with joyful lips, when I remember you on my bed, and think about you in the night watches. For you have been my help. I will rejoice in the shadow of your wings. My soul stays close to you. Your right hand holds me up.',
        'For home groups': `
          1. When were you last really thirsty?
          2. What do you want most at three in the morning? Be honest, it may be toast.
          3. Try the glass of water for a week. Which line stayed with you?`,
      },
      notes: true,
      share: true,
    }),
    talk(13, 'No footprints in the sea', 'Tobias Creaser', 'Psalm 77', {
      ...recorded,
      text: 'On Sunday there was a blank chart of the bay on every pew, and I asked you to mark the places where God has gone with you. Most people drew one cross and then looked at the pencil. I thought that was honest. The man in this psalm can’t sleep, and he says whose fault it is: “You hold my eyelids open.” He asks six questions, each worse than the last, and nobody replies. So he goes back to the oldest story he has, to the night when his people walked through the sea. There he finds a line that I had read for years without seeing it: “Your footsteps were not known.” They had walked it, and the next morning nobody could have drawn it on a map. What does that do to your empty chart? Mine is on our fridge. Jill has begun to write the tide times on the back.',
      article: {
        'Psalm 77:7-9, 19':
          '> “Will the Lord reject us forever? Will he be favorable no more? Has his loving kindness vanished forever? Does his promise fail for generations? Has God forgotten to be gracious? Has he, in anger, withheld his compassion?” Selah. … Your way was through the sea, your paths through the great waters. Your footsteps were not known.',
        'For home groups': `
          1. Draw the coast of your own life, with one harbour and one rock.
          2. Which of the six questions in verses 7 to 9 have you asked yourself?
          3. Where did you find out only later that you hadn’t been alone?
          4. Why does he go back to an old story, and not to a new argument?`,
      },
      notes: true,
      share: true,
    }),
    talk(12, 'The visitor at the foot of the bed', 'Priya Varghese', 'Psalm 88', {
      ...recorded,
      text: 'There is a kind of visitor who stands at the foot of the bed and says that it will all be fine. I’ve watched very ill people look after that visitor. They smile, so that he can go home happier, and then they turn to the wall. Heman the Ezrahite, who wrote Psalm 88, smiles for nobody. You took my friends away, he tells God, by day and by night. Did God mind? It’s in the book. Somebody even set it to a tune. If that is where you are tonight, I won’t cheer you up. The prayer line is 902-555-0140, and after ten in the evening Samir or I ring you back. You needn’t be brave or polite. One woman read us the psalm, all eighteen verses, and hung up. She rang again the next night, and that time she gave her name.',
      article: {
        'Psalm 88:1-3, 13-14':
          '> Yahweh, the God of my salvation, I have cried day and night before you. Let my prayer enter into your presence. Turn your ear to my cry. For my soul is full of troubles. My life draws near to Sheol. … But to you, Yahweh, I have cried. In the morning, my prayer comes before you. Yahweh, why do you reject my soul? Why do you hide your face from me?',
        'For home groups': `
          1. What did a visitor once say or do that helped you?
          2. Should a psalm like this be read on a Sunday morning? When?
          3. Heman accuses God and goes on talking to him. What does that tell you about the two of them?
          4. Whom could you sit with this week without saying that it will be fine?`,
      },
      notes: true,
      share: true,
    }),
    talk(11, 'Tools down', 'Everett Downey', 'Psalm 127', {
      ...recorded,
      text: '“Unless Yahweh builds the house.” I had that verse over my bench for thirty years, and worked until midnight under it. I finished one boat in eleven weeks on next to no sleep, and put the engine beds in half an inch out. It took three weeks to get them right. You can do that sum yourselves. About ten at night my wife would come down to the shed. She never said a word. She turned down the lamp, a little at a time, until I couldn’t see my line. I was annoyed about it for years. I sleep like a plank now, and I’d give you any boat I ever built for one more evening of being annoyed. Does God build boats? He grew the oak. That took him ninety years, and I never heard that he stayed up.',
      fillIn: `Unless Yahweh builds the house, they who build it work in [vain].

He gives [sleep] to his loved ones.

Who turns down my lamp: [a name].`,
      article: {
        'Psalm 127:1-2':
          '> Unless Yahweh builds the house, they who build it labor in vain. Unless Yahweh watches over the city, the watchman guards it in vain. It is vain for you to rise up early, to stay up late, eating the bread of toil, for he gives sleep to his loved ones.',
        'For home groups': `
          1. What did you last get wrong because you were tired?
          2. Who turns your lamp down? Do you thank them or bark at them?
          3. If God builds the house, what is left for the builders to do?`,
      },
      notes: true,
      share: true,
    }),
    talk(10, 'Twenty to six', 'Priya Varghese', 'Psalm 130', {
      ...recorded,
      text: 'At about twenty to six the window over the hospital car park stops being black. You couldn’t read by it yet. But every nurse on the corridor has seen it, and nobody mentions it, because that’s bad luck. “More than watchmen long for the morning,” says the psalm, and then it says it again. I used to think that this was poetry. It’s just how you wait. You look, and a minute later you look again. What is he waiting for, down there in the depths? To be forgiven. He hopes that God keeps no record of sins. Well, I keep one. It has two entries from the ward and one from my own kitchen. At the end of those nights I looked at that window and thought that it might stay dark, for me. It got light over the whole car park.',
      fillIn: `“If you, Yah, kept a record of [sins], Lord, who could [stand]? But there is [forgiveness] with you.”

More than watchmen long for the [morning].`,
      article: {
        'Psalm 130:1-6':
          '> Out of the depths I have cried to you, Yahweh. Lord, hear my voice. Let your ears be attentive to the voice of my petitions. If you, Yah, kept a record of sins, Lord, who could stand? But there is forgiveness with you, therefore you are feared. I wait for Yahweh. My soul waits. I hope in his word. My soul longs for the Lord more than watchmen long for the morning, more than watchmen for the morning.',
        'For home groups': `
          1. Where have you watched a day begin?
          2. Do you keep a record, of your own faults or of someone else’s? How good is your filing?
          3. What is the difference between waiting and doing nothing?
          4. Say together: “There is forgiveness with you.” Leave a minute of quiet after it.`,
      },
      notes: true,
      share: true,
    }),
    talk(9, 'For whoever is on tonight', 'Priya Varghese', 'Psalm 134', {
      ...recorded,
      text: 'Three verses, and they were sung at the change of shift. The pilgrims are off to their beds. Over their shoulders they call to the people who will stand in God’s house all night and mind the lamps, and from inside somebody calls a blessing back. That’s the whole psalm, so we did it. I read out who would be working in Port Merrin that night: two on ward 3, the man at the ice plant, the bakery, the dispatcher, a mother of twins on School Road. Then the pews joined in, and the chat, and it took eleven minutes. Who is awake on your account? I walked home past the church that evening and saw the lamp in the tower window. I called up, “Bless you!” Theo put his head out and asked me what was broken.',
      article: {
        'Psalm 134':
          '> Look! Praise Yahweh, all you servants of Yahweh, who stand by night in Yahweh’s house! Lift up your hands in the sanctuary. Praise Yahweh! May Yahweh bless you from Zion, even he who made heaven and earth.',
        'For home groups': `
          1. Make a list of everybody who works tonight so that you can sleep.
          2. What would it be like to be blessed by name, in public?
          3. Which of these ten psalms will you keep beside the bed?`,
      },
      notes: true,
      share: true,
    }),
  ],
);
