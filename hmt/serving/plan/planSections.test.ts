import type { ServicePlanItem } from '@/hmt/core/apiTypes/servingRecords';
import { formatShortTime } from '@/hmt/kit/format/dates';
import { getItemStart, getServicePlanItemSections, isItemPlaceholder, type PlanEntry } from './planSections';

const start = new Date('2027-03-07T10:00');

/** Such as "-2 Prelude 5": its place, its name and its minutes. In capitals, it is a section header. */
function toItem(text: string, id: number): ServicePlanItem {
  const [orderBy, name = '', minutes] = text.split(' ');
  return {
    id,
    name,
    description: '',
    orderBy: Number(orderBy),
    duration: Number(minutes) * 60,
    itemType: name === name.toUpperCase() ? 'SECTION_HEADER' : 'ITEM',
    song: null,
    attachments: [],
  };
}

function toTexts(entry: PlanEntry): string[] {
  if (isItemPlaceholder(entry)) return [`${formatShortTime(entry.date)} ${entry.type}`];
  return entry.map(item => `${formatShortTime(getItemStart(item, start))} ${item.name}`);
}

test.each([
  [
    'items before and after the start, and a section',
    ['-2 Prelude 5', '-1 Notices 10', '0 Hymn 20', '1 MESSAGE 0', '2 Sermon 30'],
    [
      ['', '9:45 AM Prelude', '9:50 AM Notices'],
      ['', '10:00 AM start'],
      ['', '10:00 AM Hymn'],
      ['MESSAGE', '10:20 AM Sermon'],
      ['', '10:50 AM end'],
    ],
  ],
  [
    'no opening item: the service begins with the first item that isn’t before it',
    ['-1 Notices 10', '1 Hymn 5', '2 Sermon 30'],
    [
      ['', '9:50 AM Notices', '10:00 AM Hymn', '10:05 AM Sermon'],
      ['', '10:35 AM end'],
    ],
  ],
  [
    'headers with a duration of their own, one of them without items',
    ['-2 GATHERING 5', '-1 Prelude 5', '0 WELCOME 5', '1 WORD 2', '2 RESPONSE 0', '3 Hymn 5'],
    [
      [''],
      ['GATHERING', '9:55 AM Prelude'],
      ['', '10:00 AM start'],
      ['', '10:00 AM WELCOME'],
      ['WORD'],
      ['RESPONSE', '10:07 AM Hymn'],
      ['', '10:12 AM end'],
    ],
  ],
  ['an empty plan', [], [[''], ['', '10:00 AM end']]],
])('the clock times of %s', (_, items, expected) => {
  const sections = getServicePlanItemSections({ items: items.map(toItem), duration: 3900 }, start);
  expect(sections.map(({ title, data }) => [title, ...data.flatMap(toTexts)])).toEqual(expected);
  expect(sections.at(-1)?.data[0]).toMatchObject({ duration: 3900 });
});
