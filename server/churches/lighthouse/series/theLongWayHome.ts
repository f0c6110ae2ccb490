// Ruth, a chapter a week.
import { list, talk, talks } from '@/server/content/source';

/**
 * Both ways of adding a talk below use this object: talks() takes it once as its first argument
 * for the two short rows, and the two full entries spread it themselves. An edit here therefore
 * reaches all four chapters. The name is local to this module, so it doesn't clash with the
 * constant of the same name in the other series, where watch is an object and not simply true.
 */
const recorded = { picture: 'series-the-long-way-home', listen: true, watch: true } as const;

/**
 * The result of talks() is spread so that its rows sit in the same flat array as the single talk()
 * entries. Each row holds number, title, speaker and passage, in the order of talk()'s first four
 * arguments, and has no place for a text or an article. To give chapter 1 or 2 those, turn its row
 * into a talk() call that starts with ...recorded, as chapter 3 does. Numbers run against the
 * chapters: Ruth 1 is 22 and Ruth 4 is 19, one above the 18 that opens the night watch series.
 */
export const theLongWayHome = list(
  'The Long Way Home',
  { picture: 'series-the-long-way-home', rows: 'words', more: 'The other chapters' },
  [
    ...talks(recorded, [
      [22, 'Three women at a crossroads', 'Nora Comeau', 'Ruth 1'],
      [21, 'A field that belonged to Boaz', 'Nora Comeau', 'Ruth 2'],
    ]),
    talk(20, 'Midnight on the threshing floor', 'Nora Comeau', 'Ruth 3', {
      ...recorded,
      text: 'I’ve been nervous about this chapter since we planned the series. A mother-in-law sends a young widow, washed and perfumed, to a man who has had a good supper and is asleep beside his barley. What was Naomi thinking? They were two women without an income, and the harvest was nearly in. Plans like that are made at kitchen tables when the tin is empty. I have sat at some of those tables. But then watch what people do in the dark, where nobody would ever know. Ruth says exactly what she wants. Boaz gets a fright, and after that he is careful. He sees to it that there’ll be no talk. We are a small town. We know whose truck stood where overnight, and by nine it’s a story. I have told some of those stories, and told them well. I wish that I had them back.',
      article: {
        'Ruth 3:8-11':
          '> At midnight, the man was startled and turned himself; and behold, a woman lay at his feet. He said, “Who are you?” She answered, “I am Ruth your servant. Therefore spread the corner of your garment over your servant; for you are a near kinsman.” He said, “You are blessed by Yahweh, my daughter. You have shown more kindness in the latter end than at the beginning, because you didn’t follow young men, whether poor or rich. Now, my daughter, don’t be afraid. I will do to you all that you say; for all the city of my people knows that you are a worthy woman.”',
        'For home groups': `
          1. What is the boldest thing that you ever asked of somebody?
          2. Was Naomi’s plan wise, desperate, or both?
          3. Boaz protects Ruth’s name. Whose name could you protect, and how?
          4. Leave one good story untold this week. Tell nobody which.`,
      },
      notes: true,
      share: true,
    }),
    talk(19, 'A sandal for a signature', 'Everett Downey', 'Ruth 4', {
      ...recorded,
      text: 'Some of you have bought land in this county, so you know what a lawyer costs. In Bethlehem you took off a shoe. There’s a man in the chapter who hasn’t got a name. He’s the nearer relative. He says yes to the field, hears that Ruth comes with it, does the sum again and says no. He wasn’t wicked. He looked after what he had, and that’s the last we hear of him. Boaz takes a field that he’ll have to hand on, a foreign wife, and an old woman with opinions. Would I have signed? I’m careful by trade. I measured that one twice, and it came out no both times. Then there’s a baby on Naomi’s lap, and the neighbours name him, which I don’t hold with. Obed. His grandson was King David. You couldn’t have seen that from the gate.',
      fillIn: `The nearer relative was afraid for his own [inheritance].

The deal was sealed with a [sandal], before [ten] witnesses.

Obed was the father of Jesse, and Jesse was the father of [David].`,
      article: {
        'Ruth 4:13-17':
          '> So Boaz took Ruth and she became his wife; and he went in to her, and Yahweh enabled her to conceive, and she bore a son. The women said to Naomi, “Blessed be Yahweh, who has not left you today without a near kinsman. Let his name be famous in Israel. He shall be to you a restorer of life and sustain you in your old age; for your daughter-in-law, who loves you, who is better to you than seven sons, has given birth to him.” Naomi took the child, laid him in her bosom, and became nurse to him. The women, her neighbors, gave him a name, saying, “A son is born to Naomi”. They named him Obed. He is the father of Jesse, the father of David.',
        'For home groups': `
          1. What did you once turn down for good reasons, and still think about?
          2. Naomi came home empty in chapter 1. Who has filled her hands by now?
          3. Would you have signed? Measure twice.`,
      },
      notes: true,
      share: true,
    }),
  ],
);
