// This season’s talks: the meals in the Gospel of Luke, newest first.
import { list, talk } from '@/server/content/source';

/**
 * Fields that the eight talks below have in common. It has to stand above the list, because the
 * talks are built as soon as the module loads and a const can't be read before its own line has
 * run. The “as const” keeps the exact strings and true as types, where watch.on would otherwise
 * widen to any string; it makes the fields readonly for the compiler but freezes nothing at run
 * time. Spreading copies only the top level, so the talks are handed one and the same watch
 * object, and changing it in place would change it for them all.
 */
const recorded = {
  picture: 'series-room-at-the-table',
  listen: true,
  watch: { on: 'the streaming library' },
} as const;

/**
 * The numbers rise from 1 to 8 going down while the passages go back from Luke 15 to Luke 5, so
 * the season follows the Gospel when read from the bottom up. A talk added at the top as 1 would
 * break that run unless the others moved up by one. The picture name is written both here and in
 * the shared fields, and the two have to be changed together. Talks 1, 5, 7 and 8 have a fillIn
 * with words in square brackets: usually the missing word, as in “[twice]”, but “[a name]” in talk
 * 7 describes what the reader supplies, so it can't be checked as an answer.
 */
export const roomAtTheTable = list(
  'Room at the Table',
  { picture: 'series-room-at-the-table', rows: 'words', more: 'More from the table' },
  [
    talk(1, 'The brother who stayed in the yard', 'Nora Comeau', 'Luke 15:11-32', {
      ...recorded,
      text: 'You know this one. The younger son leaves with his money, ends up among pigs, comes home, and his father runs. I have told it at bedsides, and once on the ferry, to a boy who had got on without a bag. This time I stayed outside with the other brother. He comes in from the field and hears music. Nobody had gone to fetch him. Has that happened to you? You did the work, and the party started without you. I think he has a case. And his father comes out to him too, the second time in one day that the old man leaves the house for a son. There Luke stops. We never hear whether the brother went in. The door is open, the calf is getting cold, and from the yard you can hear them dancing.',
      fillIn: `The father goes out [twice]: once to the road, and once to the [yard].

The older son says “this your son”. His father answers “this, your [brother]”.

Luke doesn’t tell us whether he went [in].`,
      article: {
        'Luke 15:28-32':
          '> “But he was angry and would not go in. Therefore his father came out and begged him. But he answered his father, ‘Behold, these many years I have served you, and I never disobeyed a commandment of yours, but you never gave me a goat, that I might celebrate with my friends. But when this your son came, who has devoured your living with prostitutes, you killed the fattened calf for him.’ He said to him, ‘Son, you are always with me, and all that is mine is yours. But it was appropriate to celebrate and be glad, for this, your brother, was dead, and is alive again. He was lost, and is found.’”',
        'For home groups': `
          1. Which of the two sons would your family say that you are?
          2. What is the goat that you never got?
          3. Write one more sentence to the story, each of you alone. Then read them out.
          4. Is there a party in Port Merrin that you are standing outside of?`,
      },
      notes: true,
      share: true,
    }),
    talk(2, 'Five yoke of oxen', 'Nora Comeau', 'Luke 14:15-24', {
      ...recorded,
      text: 'Three people can’t come to supper. One has bought a field. One has bought oxen and must try them out, all ten. One has got married. I’ve heard worse reasons for missing choir. None of them is doing anything wrong. They’re full, that’s all, and my own excuse is nearly always church. So the master sends out to the lanes, and then to the hedges: “Compel them to come in.” People have done dreadful things with that verse. Aisling compels them by giving them a pot of soup to hold. So on Thursday I asked Ellen to lay two places more at the next Long Table than she has names in her exercise book. “Who for?” she said. I didn’t know, and I still don’t. She wrote down a two.',
      article: {
        'Luke 14:21-23':
          '> “That servant came, and told his lord these things. Then the master of the house, being angry, said to his servant, ‘Go out quickly into the streets and lanes of the city, and bring in the poor, maimed, blind, and lame.’ The servant said, ‘Lord, it is done as you commanded, and there is still room.’ The lord said to the servant, ‘Go out into the highways and hedges, and compel them to come in, that my house may be filled.’”',
        'For home groups': `
          1. Field, oxen, wedding: which of the three excuses is closest to yours?
          2. The servant has to go out three times. What do you imagine he said at the hedges?
          3. When did somebody talk you into something, and you were glad of it afterwards?
          4. Lay one place too many this week. Tell each other who sat there.`,
      },
      notes: true,
      share: true,
    }),
    talk(3, 'A seating plan', 'Tobias Creaser', 'Luke 14:1-14', {
      ...recorded,
      text: 'Every term I drew a seating plan for my geography class, and within a week it had turned into a map of who was afraid of whom. Where would you have sat? By the radiator? Jesus has been asked to dinner by people who are watching him, and he watches them back. He sees how they choose their chairs. Then he gives advice that sounds like a trick: take the lowest place, and you’ll be called up to a better one. Is that humility, or just patience? I asked this at Harbour and waited. A minute is long in a church with pews. At last somebody in the fourth row said: “It’s only a trick if you keep looking up to see whether he’s coming.” I have noticed since then that I always take the chair from which I can see the door.',
      article: {
        'Luke 14:8-11':
          '> “When you are invited by anyone to a wedding feast, don’t sit in the best seat, since perhaps someone more honorable than you might be invited by him, and he who invited both of you would come and tell you, ‘Make room for this person.’ Then you would begin, with shame, to take the lowest place. But when you are invited, go and sit in the lowest place, so that when he who invited you comes, he may tell you, ‘Friend, move up higher.’ Then you will be honored in the presence of all who sit at the table with you. For everyone who exalts himself will be humbled, and whoever humbles himself will be exalted.”',
        'For home groups': `
          1. Draw the table of your childhood. Who sat where, and who decided it?
          2. Where do you sit in church, and what would happen if someone else sat there first?
          3. In verse 13 Jesus changes the guest list too. Who on it could never invite you back?`,
      },
      notes: true,
      share: true,
    }),
    talk(4, 'Paint over rot', 'Everett Downey', 'Luke 11:37-54', {
      ...recorded,
      text: 'A man from down the shore brought me a lobster boat once, to look over before he bought her. Lovely job. Three coats, you could have shaved in it. I put my knife in by the keel and it went in to the handle. That’s the cup in this passage, clean on the outside, and that’s the sermon, but I am told I have twenty minutes. I used to enjoy this chapter, since I took it to be about Pharisees. Then I noticed how polite I am to people I can’t stand, and that I call it manners. So where does the knife go in? He gives the repair as well, in verse 41: give away what is inside. You start on a rotten plank from the inside too. Only then do you find out how far it has gone.',
      article: {
        'Luke 11:39-41':
          '> The Lord said to him, “Now you Pharisees cleanse the outside of the cup and of the platter, but your inward part is full of extortion and wickedness. You foolish ones, didn’t he who made the outside make the inside also? But give for gifts to the needy those things which are within, and behold, all things will be clean to you.”',
        'For home groups': `
          1. Read the whole passage aloud three times. What did you miss the first time?
          2. Where do you keep the paint fresh?
          3. Are good manners any use without a good heart? Argue both sides.
          4. Who is allowed to put a knife in your planks?`,
      },
      notes: true,
      share: true,
    }),
    talk(5, 'Martha’s pulse', 'Priya Varghese', 'Luke 10:38-42', {
      ...recorded,
      text: 'On every ward at night there is one nurse who can’t sit down. I was that nurse. If a patient wanted to talk, I straightened the blanket while they did it, so they stopped, and had a very straight blanket. When Jesus says “Martha, Martha,” I hear my own name twice. Who does he think is making the dinner? But he doesn’t mention the cooking at all. He says that she is anxious and troubled about many things. He has taken her pulse. Some of you are having strangers to supper, and have told me in the chat, at two in the morning, that you’ve washed the curtains. I once sat on the end of a man’s bed for the length of a cup of tea. It was his last week, and he told his daughter about it. I looked it up in the chart. Eight minutes.',
      fillIn: `Martha was distracted with much [serving].

Jesus doesn’t speak about the food. He says that she is [anxious] and troubled about [many] things.

What somebody needs from me may take about [eight] minutes.`,
      article: {
        'Luke 10:40-42':
          '> But Martha was distracted with much serving, and she came up to him, and said, “Lord, don’t you care that my sister left me to serve alone? Ask her therefore to help me.” Jesus answered her, “Martha, Martha, you are anxious and troubled about many things, but one thing is needed. Mary has chosen the good part, which will not be taken away from her.”',
        'For home groups': `
          1. Are you more at home in the kitchen or on the floor beside Mary? Who taught you that?
          2. What do your hands do when a conversation comes close?
          3. Martha says what annoys her, and she says it to Jesus. When did you last pray like that?`,
      },
      notes: true,
      share: true,
    }),
    talk(6, 'Groups of about fifty', 'Nora Comeau', 'Luke 9:10-17', {
      ...recorded,
      text: 'The Sheep Island ferry may carry 148. I know what happens to your stomach when 148 are aboard and the next family comes running down the slip with a pushchair. So I feel for the twelve. It’s late, there are no shops, and they have a sensible plan: send everybody home. “You give them something to eat,” says Jesus. What happened after that I can’t explain, and I’m wary of people who can. But first he has them sit down in groups of about fifty. You can’t eat with a crowd. You can eat with faces. I asked Wanda Paul how she does it every Saturday, on two burners. “You cook for the one in front of you,” she said, “and then you don’t stop.” Had the food ever run out? “Once. We made toast.”',
      article: {
        'Luke 9:13-17':
          '> But he said to them, “You give them something to eat.” They said, “We have no more than five loaves and two fish, unless we should go and buy food for all these people.” For they were about five thousand men. He said to his disciples, “Make them sit down in groups of about fifty each.” They did so, and made them all sit down. He took the five loaves and the two fish, and looking up to the sky, he blessed them, broke them, and gave them to the disciples to set before the multitude. They ate and were all filled. They gathered up twelve baskets of broken pieces that were left over.',
        'For home groups': `
          1. What do you count first when somebody needs something: your time, your money or your strength?
          2. The disciples’ plan was practical, and even kind. What was wrong with it?
          3. Twelve baskets were left over. What do you have left over that somebody else could use?`,
      },
      notes: true,
      share: true,
    }),
    talk(7, 'Simon forgot the water', 'Nora Comeau', 'Luke 7:36-50', {
      ...recorded,
      text: 'I have given a dinner like Simon’s. The plates were warm, the right people came, and I couldn’t tell you one thing that anybody said. Simon leaves out three small matters: water for his guest’s feet, a kiss at the door, oil for his head. Then a woman walks in from the street and does all three with what she has, which is tears, and her hair, and a jar. “Do you see this woman?” asks Jesus. Well, had he? On the boat we counted passengers with a clicker, and after a few years you can click past anyone. So I set myself one new name a day. By Thursday I had learned that the man who hoses down the fish plant lot, where we all park on Sundays, is called Leo. He sings tenor. Ifeoma has been told.',
      fillIn: `“Do you [see] this woman?”

What Simon left out: [water] for the feet, a [kiss], and [oil] for the head.

The name that I have learned this week: [a name].`,
      article: {
        'Luke 7:44-47':
          '> Turning to the woman, he said to Simon, “Do you see this woman? I entered into your house, and you gave me no water for my feet, but she has wet my feet with her tears, and wiped them with the hair of her head. You gave me no kiss, but she, since the time I came in, has not ceased to kiss my feet. You didn’t anoint my head with oil, but she has anointed my feet with ointment. Therefore I tell you, her sins, which are many, are forgiven, for she loved much. But one to whom little is forgiven, loves little.”',
        'For home groups': `
          1. No water, no kiss, no oil: which would you mind most as a guest?
          2. What does this town know about people before it has met them?
          3. “One to whom little is forgiven, loves little.” Have you found that to be true?
          4. Learn one new name before you meet again. Whose was it?`,
      },
      notes: true,
      share: true,
    }),
    talk(8, 'Levi gives a party', 'Nora Comeau', 'Luke 5:27-39', {
      ...recorded,
      text: 'For eleven years I sat behind a small window on the ferry and took people’s money. Nobody is rude to a purser. They look at your hands, that’s all. So I have a soft spot for Levi at his tax office, who took a good deal more than the fare. Jesus doesn’t ask to see the books. He says two words. And Levi, who has just left everything, goes home and cooks! I used to hear this as a story about the people whom Jesus lets in. But it’s Levi’s house. Jesus is the one who is let in, and he eats what he’s given. This season we’ll sit down with people whom we don’t know yet, and most of you have asked me whom you should invite. I would like to know something else. Whose invitation would you be slow to accept?',
      fillIn: `Jesus says two words to Levi: “[Follow] me!”

Levi leaves [everything], and the next thing he does is to give a [feast].

It is the [sick] who need a physician.`,
      article: {
        'Luke 5:27-32':
          '> After these things he went out and saw a tax collector named Levi sitting at the tax office, and said to him, “Follow me!” He left everything, and rose up and followed him. Levi made a great feast for him in his house. There was a great crowd of tax collectors and others who were reclining with them. Their scribes and the Pharisees murmured against his disciples, saying, “Why do you eat and drink with the tax collectors and sinners?” Jesus answered them, “Those who are healthy have no need for a physician, but those who are sick do. I have not come to call the righteous, but sinners, to repentance.”',
        'For home groups': `
          1. Whose hands do you see every week without knowing the face above them?
          2. If you had to fill your table tonight, who would come?
          3. Why do they complain to the disciples and not to Jesus?
          4. Have you ever stayed away because of who else would be there?`,
      },
      notes: true,
      share: true,
    }),
  ],
);
