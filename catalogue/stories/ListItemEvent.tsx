import { EventListItem } from '@/app/lists/rows/EventListItem';
import type { TemplateProps } from '@/app/lists/rows/rowProps';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { eventFixture, selectedRoute } from '@/catalogue/fixtures/listItem';

const from = (start: string, end?: string) => ({
  timeframe: { start_time: Date.parse(start), end_time: end && Date.parse(end) },
});
const twoMonths = from('2018-06-21T11:00:00Z', '2018-07-02T11:00:00Z');

const entries: Record<string, Partial<TemplateProps>> = {
  'Event single digit date': {},
  'Event single digit date last': { last: true },
  'Event double digit date': from('2018-06-25T11:00:00Z'),
  'Event with multi day, same month': from('2018-06-21T11:00:00Z', '2018-06-25T11:00:00Z'),
  'Event with multi day, different month': twoMonths,
  'Event with location': { showLocation: true, tidbit: '0.5mi' },
  'Event with multi day, different month & location': { ...twoMonths, showLocation: true, tidbit: '1999mi' },
  'Event selected': { route: selectedRoute, hideRowIndicator: true },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, changes] of Object.entries(entries)) {
    storiesOf('Components|List item/Event').add(`${name} (list-90dp-section)`, () => (
      <EventListItem {...eventFixture} {...changes} />
    ));
  }
};
export default stories;
