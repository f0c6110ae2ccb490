// What Northgate's groups ask the whole church for, made by rule.
import type { When } from '@/server/content/source';
import type { GroupPeople } from '@/server/hmt/groups/source';
import type { NeedSource } from '@/server/hmt/needs/source';
import { cycle } from './words';

const needCount = 60;

const tasks = ['Cake', 'Soup', 'Folding chairs', 'Washing up', 'A lift home', 'Paper cups', 'Door and coats'];

/** The two groups of more than a thousand people come first. */
const largeGroups = 2;

export const needs = (groups: GroupPeople[]): NeedSource[] =>
  groups.slice(largeGroups, largeGroups + needCount).map(({ name, people }, index) => ({
    group: name,
    name: `Help for ${name}`,
    text: 'We have more guests than hands. Whatever you take, come ten minutes early.',
    coordinator: people[0]!,
    isPublic: true,
    items: Array.from({ length: 3 + (index % 4) }, (_, item): [string, When, string?] => [
      cycle(tasks, index + item),
      `in ${1 + ((index + 5 * item) % 40)} days`,
      item === 1 ? people[1] : undefined,
    ]),
  }));
