// What the groups need, and what they ask the whole church for.
import type { NeedSource } from '@/server/hmt/needs/source';

/**
 * An item says what, when and, if somebody has taken it, who; without the third part it is still
 * open. Of the six lines under Monday suppers three are taken and three are open. The same thing
 * may be listed several times, so 'Soup' is told apart by its date. Group and people are matched
 * by name, and the coordinators here are leaders of the group that asks. The needs without
 * isPublic are those of the Breakwater Table. The tools are due when the work day at Hillside in
 * events.ts begins, in three weeks at 9:00, so move both together.
 */
export const needs: NeedSource[] = [
  {
    group: 'Breakwater Table',
    name: 'A new third step',
    text: 'Clarence’s third step is going. It takes three things and one dry Saturday.',
    coordinator: 'Beth Langille',
    items: [
      ['Board, one metre', 'Saturday', 'Pete Swinimer'],
      ['Screws', 'Saturday', 'Pete Swinimer'],
      ['Coffee for whoever kneels', 'Saturday', 'Clarence Mosher'],
    ],
  },
  {
    group: 'Breakwater Table',
    name: 'Monday suppers',
    text: 'One pot each Monday, for fourteen. Clarence’s stove has four rings, and two of them work.',
    coordinator: 'Hannah Marsh',
    items: [
      ['Soup', 'Monday', 'Hannah Marsh'],
      ['Bread', 'Monday', 'Beth Langille'],
      ['Soup', 'Monday in 1 week'],
      ['Bread', 'Monday in 1 week', 'Marion Swinimer'],
      ['Soup', 'Monday in 2 weeks'],
      ['Bread', 'Monday in 2 weeks'],
    ],
  },
  {
    group: 'Mending Circle',
    name: 'Soup for Saturday Kitchen',
    text: 'There are about 85 plates on a Saturday, and the stove holds two pots. Cook a third one at home, ten litres, and bring it to the Net Loft by 11:00 am. If there are nuts in it, write that on the lid.',
    coordinator: 'Wanda Paul',
    isPublic: true,
    items: [
      ['Vegetable soup', 'Saturday'],
      ['Fish chowder', 'Saturday in 1 week'],
      ['Pea soup', 'Saturday in 2 weeks'],
    ],
  },
  {
    group: 'English at the Table',
    name: 'Lifts to the hospital',
    text: 'It’s a long way to Halifax for somebody who hasn’t slept. You drive, and they talk or they don’t. The church pays for the gas. Start at the Net Loft at 7:30 am, and be ready to wait.',
    coordinator: 'Samir Haddad',
    isPublic: true,
    items: [
      ['Halifax and back', 'Tuesday', 'Rima Haddad'],
      ['Halifax and back', 'Thursday'],
      ['Halifax and back', 'Tuesday in 1 week'],
      ['Halifax and back', 'Thursday in 1 week'],
    ],
  },
  {
    group: 'Kirk Hill Suppers',
    name: 'Work day tools',
    text: 'The old school needs a day’s work, and it has one rake. Put your name on what you lend. I’ll draw a map of where everything went.',
    coordinator: 'Tobias Creaser',
    isPublic: true,
    items: [
      ['Ladder', 'Saturday in 3 weeks 9:00', 'Neil Zwicker'],
      ['Wheelbarrow', 'Saturday in 3 weeks 9:00'],
      ['Hedge shears', 'Saturday in 3 weeks 9:00'],
      ['Paint scrapers', 'Saturday in 3 weeks 9:00'],
    ],
  },
];
