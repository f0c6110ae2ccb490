/*
 * Shows calendars with events near today, and the answer bar and guest avatars for each state of
 * an answer. The calendar stories compute their days from the current date and share one set of
 * props. The answer stories start from a table of cases, which state turns into one event and one
 * answer each, numbered by position. The components then receive only those ids, so the order of
 * the table links the titles to the records.
 */
import { action } from '@/catalogue/engine/action';
import type { GroupEvent } from '@/hmt/core/apiTypes/eventRecords';
import type { EventAttendeeStatus } from '@/hmt/core/apiTypes/events';
import type { ModuleState } from '@/hmt/core/store/state';
import { EventGuestAvatar } from '@/hmt/events/details/EventGuestAvatar';
import { EventRsvpArea } from '@/hmt/events/details/EventRsvpArea';
import { CalendarSectionList } from '@/hmt/kit/calendar/CalendarSectionList';
import { addDays } from '@/hmt/kit/calendar/days';
import { GroupCalendarDay } from '@/hmt/kit/calendar/GroupCalendarDay';
import { MonthCalendar } from '@/hmt/kit/calendar/MonthCalendar';
import { EventCell } from '@/hmt/kit/details/EventCell';
import { formatDate, formatISO8601Date } from '@/hmt/kit/format/dates';
import { getNow } from '@/hmt/kit/format/now';
import { Box } from '@/hmt/kit/primitives/Box';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

/**
 * Computed once when the module loads, so all calendar stories agree on the day.
 */
const today = formatISO8601Date(getNow());
/**
 * Today, tomorrow and the third day from now, with a gap between. For 2026-03-30 that is 30 March,
 * 31 March and 2 April, so late in a month the days spill into the next.
 */
const days = [0, 1, 3].map(count => addDays(today, count));
/**
 * Gives the three days the values 1, 2 and 3, so each is marked differently.
 */
const markedDates = Object.fromEntries(days.map((day, index) => [day, index + 1]));
/**
 * Each section has one item, and that item is the day itself as a string.
 */
const sections = days.map(day => ({ id: day, title: formatDate(day, 'MMMM d'), data: [day] }));

/**
 * The prop is named id, but what it holds is the day, to which the two times are appended.
 */
const Supper = ({ id: day }: { id: string }) => (
  <EventCell end={`${day}T21:00`} name="Harbour supper" onPress={action('Event')} start={`${day}T19:00`} />
);

const ofCalendar = {
  cellComponent: Supper,
  date: getNow(),
  dayComponent: GroupCalendarDay,
  // The items are plain strings, so the day is its own key; it stays unique because no day occurs
  // in two sections.
  keyExtractor: (day: string) => day,
  markedDates,
  onDateChange: action('Date'),
  sections,
  today,
};

export const calendarStories = moduleStories('Church management|Calendar', {
  Month: () => <CalendarSectionList {...ofCalendar} />,
  Week: () => <CalendarSectionList {...ofCalendar} view="week" />,
  'With title and arrows': () => (
    <MonthCalendar
      dayComponent={GroupCalendarDay}
      initialDay={today}
      markedDates={markedDates}
      onMonthChange={action('Month')}
      today={today}
    />
  ),
});

/**
 * All fields are optional, and state fills the gaps: no status becomes null, no guests become 0,
 * and no event leaves a record with only its id.
 */
interface Case {
  status?: EventAttendeeStatus;
  event?: Partial<GroupEvent>;
  additionalGuests?: number;
}

const form = { url: 'https://lighthouse.members.example/forms/1', formId: 1, closed: false };

/**
 * The order carries meaning. The position gives the event id, counted from 1, and Guests skips the
 * first three cases because they have no status. A new case without an answer belongs among those
 * three, and the numbers in Guests must then move with it.
 */
const cases: Record<string, Case> = {
  Unanswered: {},
  'With a form': { event: { registration: form } },
  Full: { event: { isFull: true } },
  Going: { status: 'GOING', additionalGuests: 2 },
  Maybe: { status: 'MAYBE' },
  'Not going': { status: 'NOT_GOING' },
  'Not going, and full by now': { status: 'NOT_GOING', event: { isFull: true } },
  Invited: { status: 'NOT_RESPONDED' },
  Requesting: { status: 'REQUESTING' },
};
/**
 * Object.keys and Object.values run in the same order, so a name and its record share an index.
 */
const names = Object.keys(cases);

const hannah = {
  id: 1,
  name: 'Hannah Marsh',
  firstName: 'Hannah',
  lastName: 'Marsh',
  images: { thumbnail: null, medium: null },
};

/** Each case is an event of its own, which the user has answered so. */
const state = {
  entities: {
    individuals: { 1: hannah },
    events: Object.fromEntries(
      Object.values(cases).map(({ event }, index) => [index + 1, { id: index + 1, ...event }]),
    ),
    individualEvents: Object.fromEntries(
      Object.values(cases).map(({ status = null, additionalGuests = 0 }, index) => {
        // The id joins the person and the event: "Going" is the fourth case and gets 1:4. Guests
        // builds the same text, so both must change together.
        const id = `1:${index + 1}`;
        return [id, { id, individualId: 1, eventId: index + 1, status, additionalGuests }];
      }),
    ),
  },
  appConfig: { currentUserId: 1, tokens: { accessToken: '', refreshToken: '' } },
} as unknown as Partial<ModuleState>;

const AnswerBars = () => (
  <Variants
    isWide
    variants={Object.fromEntries(
      names.map((name, index) => [name, <EventRsvpArea eventId={index + 1} key={name} />]),
    )}
  />
);

/**
 * After slice the index starts at 0 again, so 4 is added to get back to the event id: "Going"
 * gives 1:4 and "Requesting", the last of the six, 1:9.
 */
const Guests = () => (
  <Box horizontal padding style={{ gap: 16 }}>
    {names.slice(3).map((name, index) => (
      <EventGuestAvatar id={`1:${index + 4}`} includeCount key={name} />
    ))}
  </Box>
);

export const eventStories = moduleStories(
  'Church management|Event answer',
  { 'Answer bar': AnswerBars, Guests },
  { state, answer: () => ({}) },
);
