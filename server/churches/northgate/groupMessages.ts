// What is written in "Northgate Newcomers", made by rule.
import type { GroupPeople, MessageSource } from '@/server/hmt/groups/source';
import { cycle, districts, gatherings } from './words';

/**
 * Builds the messages of one large group without any randomness: each author, subject and comment
 * is picked from a list by the message's index, so the same people always give the same messages.
 * One fixed question with 300 comments comes first, then the usual ones.
 */
const group = 'Northgate Newcomers';
/**
 * Includes the question, so 299 usual messages are made.
 */
const messageCount = 300;
const commentCount = 300;

const answers = [
  'I’ll come.',
  'Is there parking?',
  'We were there last time, and it was good.',
  'Can I bring the children?',
  'Which door is it?',
  'I can take two people with me from Old Town.',
  'Not this time, but please ask again.',
];

export function messages(groups: GroupPeople[]): MessageSource[] {
  // Throws when the group isn't among those passed in.
  const { people } = groups.find(({ name }) => name === group)!;
  // People advance by 3 and answers by 1: two answers from 4 take people 4 and 7 with answers 4
  // and 5.
  const answersOf = (count: number, from: number) =>
    Array.from({ length: count }, (_, index): [string, string] => [
      cycle(people, from + 3 * index),
      cycle(answers, from + index),
    ]);
  // Subjects repeat after 200, the least common multiple of 40 gatherings and 50 districts.
  const usual = Array.from({ length: messageCount - 1 }, (_, index): MessageSource => {
    const gathering = cycle(gatherings, index);
    const district = cycle(districts, index);
    return {
      group,
      subject: `${gathering} in ${district}`,
      from: cycle(people, 7 * index),
      daysAgo: 2 + index,
      time: `${8 + (index % 12)}:15`,
      isNew: index < 3,
      text: `Who would like to come along?\nI’m new in ${district} myself, and I’d rather not go alone.`,
      comments: answersOf(index % 5, index),
    };
  });
  const question: MessageSource = {
    group,
    subject: 'Where do you live, and what do you miss?',
    from: 'Hannah Marsh',
    daysAgo: 45,
    time: '18:00',
    text: 'One line from everybody. You may be neighbours and not know it.',
    comments: Array.from({ length: commentCount }, (_, index) => [
      cycle(people, 1 + index),
      `${cycle(districts, index)}. I miss ${cycle(missed, index)}.`,
    ]),
  };
  return [question, ...usual];
}

/**
 * Seven entries against 50 districts repeat only after 350, so all 300 comments differ.
 */
const missed = [
  'the sea',
  'my sister’s kitchen',
  'a bakery that opens at six',
  'hills',
  'being known by the bus driver',
  'my old choir',
  'nothing yet',
];
