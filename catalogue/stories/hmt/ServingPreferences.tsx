/*
 * Shows the controls with which people say when they can serve: a calendar for blockout ranges, a
 * time range, the marked days of a calendar, family tabs and preferred times. The calendars are
 * laid out from the current day, while the times are fixed. Each editable story holds its value in
 * local state and passes changes back in. Only the second group of stories gets a store, which
 * holds the individuals.
 */
import { useState } from 'react';
import { action } from '@/catalogue/engine/action';
import type { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import type { IndividualServingPositionTime } from '@/hmt/core/apiTypes/servingRecords';
import { Color } from '@/hmt/core/host/colors';
import { addDays, addMonths } from '@/hmt/kit/calendar/days';
import { MonthCalendar } from '@/hmt/kit/calendar/MonthCalendar';
import { formatISO8601Date } from '@/hmt/kit/format/dates';
import { getNow } from '@/hmt/kit/format/now';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { BlockoutDateRangeCalendar } from '@/hmt/serving/blockout/BlockoutDateRangeCalendar';
import { pressDay, type Selection } from '@/hmt/serving/blockout/selection';
import type { ServingCalendarDayMarking } from '@/hmt/serving/calendar/calendarList';
import { ServingCalendarDay } from '@/hmt/serving/calendar/ServingCalendarDay';
import { TimeRangePicker } from '@/hmt/serving/components/TimeRangePicker';
import { FamilyMemberTab } from '@/hmt/serving/preferences/FamilyMemberTab';
import { PreferredTimeEditorCell } from '@/hmt/serving/preferences/PreferredTimeEditorCell';
import { TabPager } from '@/hmt/serving/preferences/TabPager';
import { individuals } from './groupRecords';
import { moduleStories } from './moduleStories';

/**
 * Worked out once, when the module loads, and everything placed in the next month follows from it.
 */
const today = formatISO8601Date(getNow());
const nextMonth = addMonths(today, 1);

function RangeCalendar() {
  // The starting range is made by replaying two presses, on the day a month from now and nine days
  // after it, through the same function that handles real presses. The starting state thus follows
  // the calendar's own rules.
  const [{ start, end }, setSelection] = useState<Selection>(() =>
    [nextMonth, addDays(nextMonth, 9)].reduce(pressDay, { includeTime: false }),
  );
  // A selection may lack a start or an end, and a missing one is passed on without being
  // formatted.
  return (
    <BlockoutDateRangeCalendar
      end={end && formatISO8601Date(end)}
      onDayPress={({ dateString }) => setSelection(last => pressDay(last, dateString))}
      start={start && formatISO8601Date(start)}
    />
  );
}

const statuses: AssignmentStatus[] = ['PENDING', 'ACCEPTED', 'DECLINED'];
/**
 * The first, middle and last day of one blockout that spans several days.
 */
const [first, middle, last] = [
  { startingDay: true, endingDay: false },
  { startingDay: false, endingDay: false },
  { startingDay: false, endingDay: true },
];
/**
 * The index is the offset in days from the start. Offsets 1 to 3 form one blockout, offset 4 is a
 * plain day that separates it from the next, and offset 5 is a blockout that starts and ends on
 * the same day.
 */
const markings: ServingCalendarDayMarking[] = [
  { assignmentStatuses: statuses },
  { assignmentStatuses: ['ACCEPTED'], blockoutDate: first },
  { blockoutDate: middle },
  { assignmentStatuses: ['DECLINED'], blockoutDate: last },
  {},
  { blockoutDate: { startingDay: true, endingDay: true } },
];

const DaysOfCalendar = () => (
  <MonthCalendar
    dayComponent={ServingCalendarDay}
    initialDay={nextMonth}
    markedDates={Object.fromEntries(markings.map((marking, index) => [addDays(nextMonth, index), marking]))}
    today={today}
  />
);

function TimeRange() {
  // Months count from 0 in this constructor, so 2 is March: 7 March 2027, 8:30 in local time.
  const [start, setStart] = useState(new Date(2027, 2, 7, 8, 30));
  const [end, setEnd] = useState(new Date(2027, 2, 7, 12, 30));
  return (
    <TimeRangePicker endTime={end} onChangeEndTime={setEnd} onChangeStartTime={setStart} startTime={start} />
  );
}

export const blockoutDateStories = moduleStories('Church management|Blockout date', {
  'Range calendar': RangeCalendar,
  'Time range': TimeRange,
  'Days of the calendar': DaysOfCalendar,
});

const people = Object.values(individuals);

/**
 * Tabs are found by index and pages come from the same array, so both keep the same order and
 * number.
 */
const Tabs = () => (
  <TabPager
    onChangeTab={action('Tab')}
    renderTab={(index, isActive) => <FamilyMemberTab individualId={people[index]!.id} isActive={isActive} />}
  >
    {people.map(({ id, name }) => (
      <Box backgroundColor={Color.background} center flex key={id}>
        <KitText>{name}</KitText>
      </Box>
    ))}
  </TabPager>
);

const sunday: IndividualServingPositionTime = {
  id: 1,
  positionId: 1,
  individualId: 1,
  categoryId: 1,
  start: '2027-03-07 08:30:00',
  end: '2027-03-07 12:30:00',
};
/**
 * Ends before it starts, from 12:30 to 8:30, to show how the editor presents such a range.
 */
const reversed = { ...sunday, id: 2, start: sunday.end, end: sunday.start };

/**
 * Changes and deletions find their entry by id and build a new array from the latest one, so the
 * other entry is left as it is.
 */
function PreferredTimes() {
  const [times, setTimes] = useState([sunday, reversed]);
  return (
    <ScreenScrollView contentContainerStyle={{ gap: 16 }}>
      {times.map(time => (
        <PreferredTimeEditorCell
          key={time.id}
          onChange={changed => setTimes(all => all.map(it => (it.id === changed.id ? changed : it)))}
          onDelete={deleted => setTimes(all => all.filter(it => it.id !== deleted.id))}
          time={time}
        />
      ))}
    </ScreenScrollView>
  );
}

export const servingPreferenceStories = moduleStories(
  'Church management|Serving preference',
  { Tabs, 'Preferred times': PreferredTimes },
  { state: { entities: { individuals } } },
);
