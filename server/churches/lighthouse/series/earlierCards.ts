// The first cards from the biscuit tin, back to the evening when there was only one in it.
import { type Item, talk, talks } from '@/server/content/source';

/**
 * Gathers eighteen talks, numbered 11 to 28, into one array for other modules to place. Ten are
 * written out in full with `talk`, and eight are short lines that go through `talks`. Both kinds
 * take their picture and the listening flag from the one object below, so a change to it reaches
 * the whole set. The numbers climb as the array goes on, while in the finished series they fall.
 */
export const recorded = { picture: 'series-kitchen-questions', listen: true } as const;

/**
 * In the full cards `...recorded` stands first, and the order counts: a later field with the same
 * name wins. A card that needs its own picture can therefore name one below the spread. Put last,
 * the spread would overwrite that picture with the shared one. Fields that the shared object
 * doesn't have, such as `watch` or `notes`, are added beside it and have to be repeated on each
 * full card.
 */
export const earlierCards: Item[] = [
  talk(11, 'How old is the rock under this school?', 'Tobias Creaser', 'Job 38:1-11', {
    ...recorded,
    watch: true,
    text: 'About five hundred million years, and I passed a piece of it round. The grey slate in our schoolyard was once mud on the floor of a sea, and that sea lay off Africa. The children from Room 7 have been eating their sandwiches on Africa. On the back of the card stood, in pencil: “and does that mean the Bible is wrong?” So what do you do with two answers? I used to keep them in separate drawers, one for Monday and one for Sunday, and in nine years as a teacher I never opened both at once. “Where were you when I laid the foundations of the earth?” God asks Job. He isn’t after a date. We sat there and held the stone. It takes a while to get warm, and then it stays warm for surprisingly long.',
    fillIn: `“Where were you when I laid the [foundations] of the earth?”

To the sea God says: “You may come here, but no [further].”

I have kept two answers in two [drawers]. They were about [a question].`,
    article: {
      'Job 38:4-7':
        '> “Where were you when I laid the foundations of the earth? Declare, if you have understanding. Who determined its measures, if you know? Or who stretched the line on it? What were its foundations fastened on? Or who laid its cornerstone, when the morning stars sang together, and all the sons of God shouted for joy?”',
      'For home groups': `
        1. Pick up a stone on your way. Where do you think it has been?
        2. Did you ever have to choose between what you learned and what you believed?
        3. Job had asked why. Is a question a fair reply?`,
    },
    notes: true,
    share: true,
  }),
  talk(12, 'Do I have to come to church?', 'Nora Comeau', 'Hebrews 10:19-25', {
    ...recorded,
    watch: true,
    text: 'No. I said so, sat down, and finished my soup. Then somebody asked why I come, apart from the key. I told them about a Sunday when I didn’t believe a word, and was leading the service. We got to the creed. I opened my mouth, and the whole quiet service said it, forty people, slightly out of time. I leaned on that like a rail. Hebrews says that we should keep meeting so that we can provoke one another. To love, it adds, in case anybody had started. Some of us can only come by screen, and Priya will notice if you’re missing. But I can’t lean on you if you aren’t there. So, do you have to? No. Would you, though? Row six has a draught, and the woman who sits in it has begun to bring a second blanket.',
    article: {
      'Hebrews 10:24-25':
        '> Let’s consider how to provoke one another to love and good works, not forsaking our own assembling together, as the custom of some is, but exhorting one another, and so much the more as you see the Day approaching.',
      'For home groups': `
        1. What would you miss if there were no more Sundays? What would you not miss?
        2. Who has provoked you to something good?
        3. Who used to sit near you and doesn’t any more? What would be a kind way to ask?`,
    },
    notes: true,
    share: true,
  }),
  talk(13, 'Will my dog be there?', 'Abby Zwicker', 'Isaiah 11:1-9', {
    ...recorded,
    watch: true,
    text: 'Tobias handed this one to me, because it came from Room 7 and there was a paw print on the card. A real one. So I asked the experts. Eleven children say yes. One says only the good dogs, and she was shouted down by a boy whose dog has eaten two couches. Then I read them Isaiah. Wolf, lamb, leopard, calf, bear, and a small child in front with no leash. They went very quiet. Do you know what they noticed? That nobody in it is afraid. I’d been looking for a verse that says yes or no about dogs. I haven’t got one, and I told them so. But if you’re six and you buried him on Thursday under the apple tree, that’s not quite what you are asking. You’re asking if God knew his name. It was Biscuit.',
    article: {
      'Isaiah 11:6-9':
        '> The wolf will live with the lamb, and the leopard will lie down with the young goat, the calf, the young lion, and the fattened calf together; and a little child will lead them. The cow and the bear will graze. Their young ones will lie down together. The lion will eat straw like the ox. The nursing child will play near a cobra’s hole, and the weaned child will put his hand on the viper’s den. They will not hurt nor destroy in all my holy mountain; for the earth will be full of the knowledge of Yahweh, as the waters cover the sea.',
      'For home groups': `
        1. Which animal have you loved, and what did it teach you?
        2. What are you afraid of that would be harmless in Isaiah’s picture?
        3. When a child asks you something that you can’t answer, what do you do with your face?
        4. Why is it a little child who leads them?`,
    },
    notes: true,
    share: true,
  }),
  talk(14, 'What if I never marry?', 'Bernadette Surette', 'Isaiah 56:1-8', {
    ...recorded,
    watch: true,
    text: 'I am the chaplain of the hospital on Kirk Hill. I’m sixty-seven, I have never married, and I was asked tonight so that nobody with a husband would have to answer. For years people comforted me before I had complained. There was always a cousin. Did I mind? On some evenings very much, usually with a jar that I couldn’t open. In Isaiah there is a man who says of himself, “I am a dry tree.” God doesn’t promise him a family. He promises him a name “better than of sons and of daughters”, and inside the walls, too, not by the door. I have had that verse over my sink since I was thirty-one. I’ve been the last person to hold somebody’s hand more than four hundred times. As for the jars, I bought a tool.',
    article: {
      'Isaiah 56:3-5':
        '> Let no foreigner who has joined himself to Yahweh speak, saying, “Yahweh will surely separate me from his people.” Do not let the eunuch say, “Behold, I am a dry tree.” For Yahweh says, “To the eunuchs who keep my Sabbaths, choose the things that please me, and hold fast to my covenant, I will give them in my house and within my walls a memorial and a name better than of sons and of daughters. I will give them an everlasting name that will not be cut off.”',
      'For home groups': `
        1. What do people comfort you about without having been asked?
        2. Where do guests who come alone sit, at your table and in our pews?
        3. What would you like your name to stand for?`,
    },
    notes: true,
    share: true,
  }),
  talk(15, 'How do I know it was God and not just me?', 'Everett Downey', '1 Samuel 3:1-10', {
    ...recorded,
    watch: true,
    text: 'I can speak about this for half an hour or tell you what I know, which takes four minutes. I believe I’ve heard God once. I was fairing a plank, nobody else in the shed, and it came to me that I should go and see my brother. We hadn’t spoken for nine years, over a winch. It wasn’t a voice. It was more like when a board is out of true and you can’t leave it alone. Samuel gets it wrong three times, and it’s old Eli, nearly blind and not much of a priest, who works it out. So here’s my rule. If it’s what I wanted anyway, I ask somebody old. If I don’t want it at all and it won’t go away, I get my coat. Did I go that day? I finished the plank first. He was in. He still had the winch.',
    article: {
      '1 Samuel 3:8-10':
        '> Yahweh called Samuel again the third time. He arose and went to Eli and said, “Here I am; for you called me.” Eli perceived that Yahweh had called the child. Therefore Eli said to Samuel, “Go, lie down. It shall be, if he calls you, that you shall say, ‘Speak, Yahweh; for your servant hears.’” So Samuel went and lay down in his place. Yahweh came, and stood, and called as at other times, “Samuel! Samuel!” Then Samuel said, “Speak; for your servant hears.”',
      'For home groups': `
        1. Who is your Eli?
        2. Have you ever been sure that God wanted something, and been wrong?
        3. Is there a thing that won’t go away? Where did you put your coat?`,
    },
    notes: true,
    share: true,
  }),
  talk(16, 'Why were the children of Jericho killed?', 'Tobias Creaser', 'Joshua 5:13–6:27', {
    ...recorded,
    watch: true,
    text: 'I have drawn that map for years, with arrows. Jordan, Gilgal, Jericho. Arrows are very tidy. Then this card lay in the tin, in a teenager’s writing, and I found that I had never once looked at what the arrows do when they arrive. I don’t know the answer. I can tell you that the diggers at Jericho have trouble finding the walls, and that whoever wrote it down was writing long afterwards. It helps me a little. It wouldn’t help a mother in the story. What do you do with a page like that? We left a chair free for the question, and it’s still there, by the globe. But before the trumpets Joshua meets a man with a sword and asks, “Are you for us, or for our enemies?” And the answer is “No.” I hear that now whenever I draw an arrow.',
    article: {
      'Joshua 5:13-15':
        '> When Joshua was by Jericho, he lifted up his eyes and looked, and behold, a man stood in front of him with his sword drawn in his hand. Joshua went to him and said to him, “Are you for us, or for our enemies?” He said, “No; but I have come now as commander of Yahweh’s army.” Joshua fell on his face to the earth, and worshiped, and asked him, “What does my lord say to his servant?” The prince of Yahweh’s army said to Joshua, “Take off your sandals, for the place on which you stand is holy.” Joshua did so.',
      'For home groups': `
        1. Which page of the Bible do you skip?
        2. Joshua offers two answers, and gets neither. What has he misunderstood?
        3. Where do people today say that God is on their side of the map?
        4. Can you leave a chair free for a question and not hurry to fill it?`,
    },
    notes: true,
    share: true,
  }),
  talk(17, 'What do I do about a church that hurt me?', 'Nora Comeau', 'Ezekiel 34:1-16', {
    ...recorded,
    watch: true,
    text: 'First, you may sit near the door. Some of you do, and I’ve stopped waving you forward. The card didn’t say which church it was. It could have been this one; we are a hundred and fifty years old, and there are things in our minute books that I read standing up. Ezekiel was sent to shepherds who had eaten well, worn the wool and lost the sheep. Have you noticed that he doesn’t tell the sheep to be more forgiving? God says that he’ll go himself. “I will seek that which was lost.” Now I’m one of those shepherds, by trade, so I read this as a letter to me. If it was us, I’d like to hear it, on the bench by the fish plant, or from someone whom you send. If you’d rather say nothing and sit by the door, there’s a cushion.',
    article: {
      'Ezekiel 34:11-12, 16':
        '> For the Lord Yahweh says: “Behold, I myself, even I, will search for my sheep, and will seek them out. As a shepherd seeks out his flock in the day that he is among his sheep that are scattered abroad, so I will seek out my sheep. I will deliver them out of all places where they have been scattered in the cloudy and dark day. … I will seek that which was lost, and will bring back that which was driven away, and will bind up that which was broken, and will strengthen that which was sick; but I will destroy the fat and the strong. I will feed them in justice.”',
      'For home groups': `
        1. Nobody has to tell a story tonight. What would make it safe to tell one later?
        2. Whom does Ezekiel blame, and whom not?
        3. What could a church do in the first week after somebody has been hurt?`,
    },
    notes: true,
    share: true,
  }),
  talk(18, 'May I take communion if we fought in the car?', 'Tobias Creaser', '1 Corinthians 11:17-34', {
    ...recorded,
    watch: true,
    text: 'The card came with a diagram: a car, two stick figures in front, three behind, and lightning. I asked who else had driven to church like that, and about half the hands went up, some of them beside each other. In Corinth it was worse. The rich came early and ate everything, and when the dock workers got there after their shift, the others were drunk. Paul tells them to examine themselves, and for centuries we have heard that as: stay away until you’re fit to come. But what does he tell them to do in the end? A boy of ten found it: “Wait for one another.” So, may you? Here is what I have seen from the front. He comes up the left aisle and she comes up the right, and they get to the bread at the same time. One of them has to wait.',
    article: {
      '1 Corinthians 11:20-21, 33':
        '> When therefore you assemble yourselves together, it is not the Lord’s supper that you eat. For in your eating each one takes his own supper first. One is hungry, and another is drunken. … Therefore, my brothers, when you come together to eat, wait for one another.',
      'For home groups': `
        1. What do you fight about on the way to something important?
        2. Who comes late to our table because of their work, and what is left for them?
        3. What is the smallest thing that has ever ended a quarrel in your house?`,
    },
    notes: true,
    share: true,
  }),
  talk(19, 'Why four Gospels and not one?', 'Tobias Creaser', 'Luke 1:1-4', {
    ...recorded,
    watch: true,
    text: 'I brought four charts of our own harbour. The first is for lobstermen and shows the bottom. The second, for the ferry, has lights and depths. The third was made by the fire brigade, and it has every hydrant and exactly one rock. The fourth is by my nephew, who is five; it has a whale, and our house is larger than the church. Which one is right? They went round, and somebody found that Sheep Island isn’t in the same place on any two of them. Then I asked a better question: which would you want in fog? Luke says at the start how he worked. He went through it all again, from the first, for one reader who needed to be sure. I find that kind of him. That rock, by the way, is on all four charts. I have marked it in red.',
    fillIn: `Luke asked people who had been [eyewitnesses].

He wrote for one reader, called [Theophilus], so that he could be [certain].

The Gospel that I know least is [a name].`,
    article: {
      'Luke 1:1-4':
        '> Since many have undertaken to set in order a narrative concerning those matters which have been fulfilled among us, even as those who from the beginning were eyewitnesses and servants of the word delivered them to us, it seemed good to me also, having traced the course of all things accurately from the first, to write to you in order, most excellent Theophilus; that you might know the certainty concerning the things in which you were instructed.',
      'For home groups': `
        1. Draw your street from memory, each of you alone, and compare.
        2. Which of the four Gospels would you take with you in fog?
        3. What is the rock that all four have marked?`,
    },
    notes: true,
    share: true,
  }),
  talk(20, 'What do I say to a friend who is dying?', 'Priya Varghese', 'Mark 14:32-42', {
    ...recorded,
    watch: true,
    text: 'Less than you are planning to. I’ve heard some beautiful speeches given to people who wanted the window open. So here is a list from the night shift. Knock, even if the door is open. Sit down, because if you stand you are leaving. Ask “What was your night like?” and not “How are you?” Talk about the hockey. If you cry, cry, and bring your own tissues. In the garden Jesus is more frightened than anyone had ever seen him, and he has three friends with him. What does he ask them for? “Stay here and watch.” They fall asleep, three times, and I have always had a weakness for them, since I know that chair. So if you have put off your visit for so long that you’re ashamed, go this afternoon. Take the chair.',
    article: {
      'Mark 14:33-34, 37':
        '> He took with him Peter, James, and John, and began to be greatly troubled and distressed. He said to them, “My soul is exceedingly sorrowful, even to death. Stay here and watch.” … He came and found them sleeping, and said to Peter, “Simon, are you sleeping? Couldn’t you watch one hour?”',
      'For home groups': `
        1. What would you want in your room, and whom?
        2. Why do we fill a silence at a sickbed?
        3. Is there a visit that you’ve been putting off? Tell the others its first name.
        4. What did you learn from somebody’s last weeks?`,
    },
    notes: true,
    share: true,
  }),
  ...talks(recorded, [
    [21, 'What do angels do all day?', 'Tobias Creaser', 'Hebrews 1:1-14'],
    [22, 'Why do the wrong people get rich?', 'Tobias Creaser', 'Psalm 73'],
    [23, 'Can I skip Leviticus?', 'Tobias Creaser', 'Leviticus 19:9-18'],
    [24, 'Did Jesus ever laugh?', 'Tobias Creaser', 'Matthew 23:23-28'],
    [25, 'Have I done the thing that can’t be forgiven?', 'Priya Varghese', 'Mark 3:20-30'],
    [26, 'Is it silly to pray for a parking space?', 'Tobias Creaser', 'Luke 11:5-13'],
    [27, 'Who decided what goes into the Bible?', 'Tobias Creaser', '2 Timothy 3:14-17'],
    [28, 'Does it count if I was baptized as a baby?', 'Tobias Creaser', 'Romans 6:3-11'],
  ]),
];
