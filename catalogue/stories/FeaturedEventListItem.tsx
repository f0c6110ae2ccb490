/*
 * Registers one featured event row for each timeframe in a table, changing nothing else about the
 * event.
 */
import { FeaturedEventListItem } from '@/app/content/home/cards/FeaturedEventListItem';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { timeframeOf } from '@/catalogue/fixtures/cards';
import { eventFixture } from '@/catalogue/fixtures/listItem';

/**
 * The last two entries both start on 21 June: one ends on the 25th within the month, the other on
 * 2 July and so crosses into the next.
 */
const timeframes = {
  'Event single digit date': eventFixture.timeframe,
  'Event double digit date': timeframeOf('2018-06-25T11:00:00Z'),
  'Event with multi day, same month': timeframeOf('2018-06-21T11:00:00Z', '2018-06-25T11:00:00Z'),
  'Event with multi day, different month': timeframeOf('2018-06-21T11:00:00Z', '2018-07-02T11:00:00Z'),
};

const stories: StoryFunction = storiesOf => {
  for (const [name, timeframe] of Object.entries(timeframes)) {
    // The timeframe follows the spread, so it replaces the fixture's own in a fresh copy.
    storiesOf('Components|List item/Featured Event').add(name, () => (
      <FeaturedEventListItem
        item={{ ...eventFixture, timeframe }}
        onPressLabel={action('onPressLabel')}
        onPressShare={action('onPressShare')}
      />
    ));
  }
};
export default stories;
