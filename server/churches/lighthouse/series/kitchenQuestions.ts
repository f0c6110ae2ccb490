// Wednesdays: somebody writes a question on a card, and one evening it comes out of the biscuit tin. Newest first.
import { list, talk } from '@/server/content/source';
import { earlierCards, recorded } from './earlierCards';

/**
 * Cards run from 1 downwards and a larger number is an older card; 6 appears twice, so the number
 * alone can't pick out a talk. Each talk spreads the shared recorded fields first and writes its
 * own after them, because the later key wins: card 3's watch, with its id and isEmbeddable false,
 * replaces a shared watch whole, with no merging. The keys of article keep their written order,
 * passage before questions. Text in backticks keeps its line breaks and indentation, which is why
 * the fillIn lines start at the margin. The earlier cards are spread in last, so the array stays
 * flat and the oldest end up at the bottom.
 */
export const kitchenQuestions = list(
  'Kitchen Questions',
  { picture: 'series-kitchen-questions', rows: 'words', corner: 'search', more: 'Other cards from the tin' },
  [
    talk(1, 'Do I have to forgive my landlord?', 'Tobias Creaser', 'Luke 17:1-6', {
      ...recorded,
      watch: { on: 'YouTube', id: 'PortMerrin1' },
      text: 'The card was in capitals, and the pen had gone through it twice. So I asked everyone in the Library to choose a shelf: “yes” by the atlases, “no” by the cookery books. It got crowded by the cookery books. Then we read what Jesus says, and found two things that come before the forgiving and are on nobody’s fridge magnet. “Rebuke him.” And: “If he repents.” So is forgiving the same as keeping quiet? I drew two houses on the board, with a road between them and a barrier at each end. I can lift mine. I can’t lift his. And while mine is up I may still write to the tenancy board, politely, with photographs of the mould. Gordon called out the number of the form. A man who had been silent all evening copied down both, the form and the verse.',
      article: {
        'Luke 17:3-5':
          '> “Be careful. If your brother sins against you, rebuke him. If he repents, forgive him. If he sins against you seven times in the day, and seven times returns, saying, ‘I repent,’ you shall forgive him.” The apostles said to the Lord, “Increase our faith.”',
        'For home groups': `
          1. Which shelf would you have gone to?
          2. Why do the apostles answer: “Increase our faith”?
          3. What is easier for you, to rebuke somebody or to forgive them?
          4. Is there a barrier at your end of a road?`,
      },
      notes: true,
      share: true,
    }),
    talk(2, 'Is it all right to be angry with a dead man?', 'Samir Haddad', 'Psalm 55:12-23', {
      ...recorded,
      watch: { on: 'YouTube', id: 'PortMerrin2' },
      text: 'Tobias gave me this card, because I sit with many people after a funeral. In the first week they say that he was a good man. In the fifth week, often while they look for a paper from the bank, they say another sentence, and put a hand over their mouth. I have said such a sentence. My father would not leave Aleppo when we begged him. I was angry with him for six years, and for three of these he was dead. Where does one send a letter like that? The psalm sends it to God: “It was you, a man like me, my companion.” So write yours by hand, with everything in it. Afterwards you may give it to me in a closed envelope. Frank burns them in the boiler of the church. He doesn’t read them. He takes off his cap.',
      article: {
        'Psalm 55:12-14, 16-17':
          '> For it was not an enemy who insulted me, then I could have endured it. Neither was it he who hated me who raised himself up against me, then I would have hidden myself from him. But it was you, a man like me, my companion, and my familiar friend. We took sweet fellowship together. We walked in God’s house with company. … As for me, I will call on God. Yahweh will save me. Evening, morning, and at noon, I will cry out in distress. He will hear my voice.',
        'For home groups': `
          1. Why do we say only good things about the dead?
          2. The psalm is angry and trusting by turns. Which lines could you say aloud?
          3. What would you do with a letter that can’t be delivered?`,
      },
      notes: true,
      share: true,
    }),
    talk(3, 'Why did God make mosquitoes?', 'Tobias Creaser', 'Job 39:1-18', {
      ...recorded,
      watch: { on: 'YouTube', id: 'PortMerrin3', isEmbeddable: false },
      text: 'Written in purple felt pen, by somebody who is seven and had been allowed to stay up for the answer. Geography first: swallows eat them, trout eat them, and only the mothers bite, because they need blood for their eggs. “So she’s shopping,” said the girl. Then we read a speech in which God tells Job what he is proud of. Mountain goats. A wild donkey that laughs at traffic. The ostrich, who is fast and not clever. He never once says what they are for. Is that an answer? I asked, and waited, and a man by the window said slowly that he’d always taken the world to be made for him, and had been let down by it since about grade four. I can’t tell you why there are mosquitoes. God’s list of favourites is longer than mine. She went home with a fresh bite and showed it to everybody.',
      article: {
        'Job 39:5-8':
          '> “Who has set the wild donkey free? Or who has loosened the bonds of the swift donkey, whose home I have made the wilderness, and the salt land his dwelling place? He scorns the tumult of the city, neither does he hear the shouting of the driver. The range of the mountains is his pasture. He searches after every green thing.”',
        'For home groups': `
          1. Which animal would you have left out?
          2. Why might God answer a man in pain with goats and ostriches?
          3. What would change if the world had not been made for us alone?`,
      },
      notes: true,
      share: true,
    }),
    talk(4, 'Why pray, if God already knows?', 'Tobias Creaser', 'Matthew 6:5-13', {
      ...recorded,
      watch: true,
      text: 'When I come home from a funeral, Jill knows how it was before I have my boots off. She can tell from the way I shut the car door. Then she asks me all the same, and I tell her. Why do we do that? I put the question to the room, and a retired surveyor said: “Because otherwise it’s just information.” I wrote that on the board and should have gone home. Your Father knows what you need before you ask him, says Jesus, and in the next breath he teaches them to ask. We tried out how short a prayer can be. The record is held by a lobsterman, with one word, and the word was “Well?”',
      article: {
        'Matthew 6:6-8':
          '> “But you, when you pray, enter into your inner room, and having shut your door, pray to your Father who is in secret; and your Father who sees in secret will reward you openly. In praying, don’t use vain repetitions as the Gentiles do; for they think that they will be heard for their much speaking. Therefore don’t be like them, for your Father knows what things you need before you ask him.”',
        'For home groups': `
          1. Who knows how you are without asking, and asks you anyway?
          2. What do you never pray about because it seems too small, or too obvious?
          3. Try a prayer of one word, and then two minutes of quiet. How long were they?`,
      },
      notes: true,
      share: true,
    }),
    talk(5, 'Will I know my husband in heaven?', 'Priya Varghese', '1 Corinthians 13:8-13', {
      ...recorded,
      watch: true,
      text: 'She had signed her card, which hardly anybody does, and she said that I may tell you this. They were married for fifty-three years. In the last two he didn’t know her. He was always polite. He would ask whether she had come far, and whether they treated her well here. So when she asked if she will know him, I answered too fast. I spoke about bodies and about the wounds in Jesus’ hands, and she listened to the end. Then she said, “Yes, dear. But will he know me?” I had answered the card, and not her. We read verse 12 again, very slowly, and stopped at the last words: “even as I was also fully known.” It doesn’t say how. It says on whose side the knowing starts. She asked me to write it down for her, in large letters, for beside the clock.',
      article: {
        '1 Corinthians 13:8-13':
          '> Love never fails. But where there are prophecies, they will be done away with. Where there are various languages, they will cease. Where there is knowledge, it will be done away with. For we know in part and we prophesy in part; but when that which is complete has come, then that which is partial will be done away with. When I was a child, I spoke as a child, I felt as a child, I thought as a child. Now that I have become a man, I have put away childish things. For now we see in a mirror, dimly, but then face to face. Now I know in part, but then I will know fully, even as I was also fully known. But now faith, hope, and love remain—these three. The greatest of these is love.',
        'For home groups': `
          1. Who knows you best? What do they know that you never told them?
          2. What does love still do when memory has gone?
          3. “We see in a mirror, dimly.” Which question do you hope to have answered one day?
          4. Is there somebody who no longer recognises you, and whom you could visit?`,
      },
      notes: true,
      share: true,
    }),
    talk(6, 'Can I believe only some of it?', 'Tobias Creaser', 'Mark 9:14-29', {
      ...recorded,
      watch: true,
      text: 'There were two boxes on the card, drawn with a ruler: yes and no. I can’t work with two boxes. So everybody got a slip of paper and wrote down, without a name, how much of it they believe tonight, in per cent. We came to 61. Three people had put 100. One had put 4, and under it: “on a good day”. That is the faith of this church, on a wet Wednesday, measured in a school library. Then we read about a father with a sick boy: “I believe. Help my unbelief!” How much was that, in per cent? And what does Jesus do with the rest? He doesn’t ask for it. He takes the boy by the hand. I’d like you to notice that he healed all of him, and not 61 per cent. The slips are in my desk. I read them when I have a 4 myself.',
      fillIn: `“I [believe]. Help my [unbelief]!”

Tonight I would write [a number] per cent on my slip.

Jesus took the boy by the [hand] and raised him up.`,
      article: {
        'Mark 9:21-24':
          '> He asked his father, “How long has it been since this has been happening to him?” He said, “From childhood. Often it has cast him both into the fire and into the water to destroy him. But if you can do anything, have compassion on us and help us.” Jesus said to him, “If you can believe, all things are possible to him who believes.” Immediately the father of the child cried out with tears, “I believe. Help my unbelief!”',
        'For home groups': `
          1. Write your own number on a slip, mix them, and add them up.
          2. Which line of what we say on Sundays do you say most quietly?
          3. Who has believed something for you when you couldn’t?`,
      },
      notes: true,
      share: true,
    }),
    // The name is written as feeds write it.
    talk(6, 'Salt &amp; light', 'Tobias Creaser', 'Matthew 5:13-16', {
      ...recorded,
      watch: true,
      text: 'There was no question on this card, only two words and the sign between them. So we asked it ourselves: which of the two would you rather be? Most people chose light. Nobody has ever praised a soup for being salted, they said, only complained when it wasn’t. Then Jill put two bowls on the table, and one of them had been forgotten on purpose. Jesus doesn’t tell anybody to become salt. “You are”, he says, to people who had come up a hill to listen, and not one of them had been asked for a reference. We finished the good bowl first.',
      article: {
        'Matthew 5:13-16':
          '> “You are the salt of the earth, but if the salt has lost its flavor, with what will it be salted? It is then good for nothing, but to be cast out and trodden under the feet of men. You are the light of the world. A city located on a hill can’t be hidden. Neither do you light a lamp and put it under a measuring basket, but on a stand; and it shines to all who are in the house. Even so, let your light shine before men, that they may see your good works and glorify your Father who is in heaven.”',
        'For home groups': `
          1. Which of the two would you rather be?
          2. Who has been salt for you without knowing it?
          3. Where in your week is there a measuring basket?`,
      },
      notes: true,
      share: true,
    }),
    talk(7, 'Why does nobody here talk about money?', 'Gordon Tanner', '1 Timothy 6:6-19', {
      ...recorded,
      watch: true,
      text: 'In my last year at the credit union I earned 71,400 dollars. Our house is paid for. My wife and I give away eleven per cent, before tax. There, and the ceiling is still up. For 26 years people sat across from me and told me about affairs, about drink, and in one case about a parrot. They told me all that more readily than the figure on their card. Why? I think that we take it for a mark out of ten. Paul writes to the rich that they shouldn’t be arrogant, and I always looked round to see whom he meant. Then one evening I worked out where a retired manager in Port Merrin stands among everybody alive. I’ll spare you the decimals. We should be “ready to distribute”, he says. Ready is a practical word. It means that you’ve been to the bank.',
      article: {
        '1 Timothy 6:17-19':
          '> Charge those who are rich in this present age that they not be arrogant, nor have their hope set on the uncertainty of riches, but on the living God, who richly provides us with everything to enjoy; that they do good, that they be rich in good works, that they be ready to distribute, willing to share; laying up in store for themselves a good foundation against the time to come, that they may lay hold of eternal life.',
        'For home groups': `
          1. What did money sound like in the house where you grew up?
          2. How much would be enough? Write the figure down, and show it only if you like.
          3. What did you last buy that you really enjoyed?
          4. What would it take for you to be ready by Friday?`,
      },
      notes: true,
      share: true,
    }),
    talk(8, 'Who made God, then?', 'Everett Downey', 'Psalm 90:1-12', {
      ...recorded,
      watch: true,
      text: 'Tobias passed me this one since I’m the nearest thing we’ve got to a maker. Every boat has a builder. I had a father. He had one. You go back up the line, and either it never stops or you come to somebody who wasn’t built. I don’t care for either. But when you plank a hull you don’t begin with a plank. You begin with a line, and the line isn’t made of wood. You can’t paint it or sell it, and there’s no boat without it. That’s as far as I got in a week, and I had the radio off. “From everlasting to everlasting, you are God.” Are, it says, not were. A lad at the back asked me whether I was sure. I said I was seventy-four, and had he read the rest of the psalm?',
      article: {
        'Psalm 90:1-4':
          '> Lord, you have been our dwelling place for all generations. Before the mountains were born, before you had formed the earth and the world, even from everlasting to everlasting, you are God. You turn man to destruction, saying, “Return, you children of men.” For a thousand years in your sight are just like yesterday when it is past, like a watch in the night.',
        'For home groups': `
          1. What question did you ask as a child that nobody could answer?
          2. Which would trouble you more, a line without a beginning or a maker whom nobody made?
          3. Read on to verse 12. How would you number your days?`,
      },
      notes: true,
      share: true,
    }),
    talk(9, 'Where was God when the boat didn’t come back?', 'Nora Comeau', 'Psalm 69:1-17', {
      ...recorded,
      watch: true,
      text: 'I know who wrote the card, and so do you, and we’ll leave it there. There are 118 names on the wall by the harbour. I sold tickets to two of them. So I won’t give you a reason. People gave her reasons, with casseroles, and she has told me which of the two was any use. This psalm was written by somebody with water up to the neck. He doesn’t explain the water. His throat is dry from shouting, and his eyes fail, looking for his God. Looking, as you look from the breakwater. Where was God? I believe that he was in the boat. I can’t prove it, and on some nights it makes me angrier. On Wednesday nobody had an answer, and nobody left. We put out the big light and read the names aloud. It takes nine minutes. She read his.',
      article: {
        'Psalm 69:1-3, 14-15':
          '> Save me, God, for the waters have come up to my neck! I sink in deep mire, where there is no foothold. I have come into deep waters, where the floods overflow me. I am weary with my crying. My throat is dry. My eyes fail looking for my God. … Deliver me out of the mire, and don’t let me sink. Let me be delivered from those who hate me, and out of the deep waters. Don’t let the flood waters overwhelm me, neither let the deep swallow me up. Don’t let the pit shut its mouth on me.',
        'For home groups': `
          1. What have people said to you in grief that you wish they hadn’t?
          2. “I am weary with my crying.” What do you do when even prayer wears you out?
          3. Go to the wall of names together and read one column. You don’t have to say anything after it.`,
      },
      notes: true,
      share: true,
    }),
    talk(10, 'What do I say to my neighbour who prays five times a day?', 'Samir Haddad', 'Acts 17:22-31', {
      ...recorded,
      watch: true,
      text: 'Say good morning. I could stop here, but Tobias has promised you half an hour. In Aleppo a widow lived above our pharmacy, Umm Khalid. When she fasted, she sent us soup at sunset, because it isn’t right to cook and let the neighbours only smell it. When we had our feast, my wife carried up the eggs, the red ones. Did we speak about God? For twenty years, on the stairs. I told her that I see his face in Jesus. She told me, kindly, that I was mistaken, and asked about my knees. In Athens Paul first walks through the whole town and looks carefully. Only then does he open his mouth. When the windows of our church were broken, her sons came with plastic sheets and nails before our own priest was there. I have not finished thinking about those nails.',
      article: {
        'Acts 17:22-23, 26-28':
          '> Paul stood in the middle of the Areopagus and said, “You men of Athens, I perceive that you are very religious in all things. For as I passed along and observed the objects of your worship, I also found an altar with this inscription: ‘TO AN UNKNOWN GOD.’ What therefore you worship in ignorance, I announce to you. … He made from one blood every nation of men to dwell on all the surface of the earth, having determined appointed seasons and the boundaries of their dwellings, that they should seek the Lord, if perhaps they might reach out for him and find him, though he is not far from each one of us. ‘For in him we live, move, and have our being.’ As some of your own poets have said, ‘For we are also his offspring.’”',
        'For home groups': `
          1. What do you know about how your neighbours pray?
          2. Paul had walked through the town before he spoke. What would he notice in ours?
          3. How can you say what you believe and still be asked about your knees?
          4. Whose soup could you accept?`,
      },
      notes: true,
      share: true,
    }),
    ...earlierCards,
  ],
);
