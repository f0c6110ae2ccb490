/*
 * Renders a scrolling gallery of date boxes: a fixed set of timeframes first, then one driven by
 * knobs. Times are epoch milliseconds.
 */
import { ScrollView } from 'react-native';
import { Datebox } from '@/app/design/labels/Datebox';
import { number } from '@/catalogue/engine/knobs';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * Date.UTC counts months from 0, so 5 is June and june(25) is 25 June 2018 at 11:00 UTC.
 */
const june = (day: number) => Date.UTC(2018, 5, day, 11);

const entries = {
  'Single digit date': { start_time: Date.UTC(2018, 4, 31, 21) },
  'Double digit date': { start_time: june(25) },
  'Multi day, same month': { start_time: june(21), end_time: june(25) },
  'Multi day, different month': { start_time: june(21), end_time: Date.UTC(2018, 6, 2, 11) },
};

/**
 * Taken once when the module loads, so the default of the start knob does not shift with each
 * render.
 */
const now = Date.now();

export const Dateboxes = () => (
  <ScrollView>
    {Object.entries(entries).map(([title, timeframe]) => (
      <StorySection key={title} title={title}>
        <Datebox timeframe={timeframe} />
      </StorySection>
    ))}
    <StorySection title="Dynamic datebox with knobs">
      <Datebox
        timeframe={{
          start_time: number('Start time', now),
          all_day: number('All day', 0),
          end_time: number('End time', 0),
        }}
      />
    </StorySection>
  </ScrollView>
);
