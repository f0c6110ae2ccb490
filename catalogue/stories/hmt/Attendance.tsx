/*
 * Shows the attendance cells and the people card on top of a prepared store and stubbed requests.
 * `optionsOf` puts the records into the state by id and answers requests according to the event in
 * their address, which is how one set of options yields loaded, loading, failed and overfull
 * cards. The cells and cards receive only ids and find their records in that state.
 */
import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { RequestError } from '@/hmt/core/api/types';
import type { ModuleState } from '@/hmt/core/store/state';
import { AttendanceCandidateCell } from '@/hmt/events/attendance/AttendanceCandidateCell';
import { AttendedPeopleCard } from '@/hmt/events/attendance/AttendedPeopleCard';
import {
  type AttendanceState,
  attendanceReducer,
  initialAttendanceState,
} from '@/hmt/events/attendance/attendanceSlice';
import { AttendanceOccurrenceCell } from '@/hmt/events/attendance/GroupAttendanceOccurrencesScreen';
import type { GroupsState } from '@/hmt/groups/model/groupsState';
import { List } from '@/hmt/kit/lists/List';
import { createGroupState, individuals } from './groupRecords';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

/**
 * Ids join the individual and the event, so individual 3 becomes `3:1`. `Object.keys` gives
 * strings, hence the conversion for `individualId`.
 */
const people = Object.keys(individuals).map(id => ({ id: `${id}:1`, individualId: Number(id), eventId: 1 }));

/**
 * The index supplies the day: `1:20270301` is not reported and `1:20270302` has met. The cards
 * below refer to the first of these ids, so a change of the pattern has to be made there too.
 */
const summaries = (['NOT_REPORTED', 'MET'] as const).map((status, index) => ({
  id: `1:2027030${index + 1}`,
  status,
  start: `2027-03-0${index + 1}T19:00:00-04:00`,
  end: `2027-03-0${index + 1}T21:00:00-04:00`,
  event: { id: 1, name: 'Monday supper' },
}));

/**
 * Turns a list into the map by id that the store's entities use. With duplicate ids the last row
 * wins.
 */
const byId = <Row extends { id: string }>(rows: Row[]) => Object.fromEntries(rows.map(row => [row.id, row]));

const group = createGroupState({});

/** The people card's candidates depend on the event. */
const optionsOf = (attendance: Partial<AttendanceState>) => ({
  areaReducers: {
    groups: combineReducers({ attendance: attendanceReducer }) as unknown as Reducer<GroupsState>,
  },
  state: {
    ...group,
    entities: {
      ...group.entities,
      attendanceIndividual: byId(people),
      attendanceSummaries: byId(summaries),
    },
    groups: { attendance: { ...initialAttendanceState, ...attendance } },
  } as unknown as Partial<ModuleState>,
  // Chooses the outcome by event. Event 2 gets a promise that never settles, which keeps its card
  // loading; event 3 gets an error; event 4 gets the same few people but a total of 2100, so the
  // count is too large without 2100 records being made. Any other event gets a total that matches
  // the data. The slash at the end of each prefix keeps `events/20/` from being taken for event 2.
  answer({ url }: { url: string }) {
    if (url.startsWith('events/2/')) return new Promise<never>(() => {});
    if (url.startsWith('events/3/')) return { error: new RequestError('This story has no answer') };
    const total = url.startsWith('events/4/') ? 2100 : people.length;
    return { data: people, paging: { page: 1, nextPage: 0, total, totalPages: 1 } };
  },
});

/**
 * The part before the colon is the event, and it selects the answer above: 1 succeeds, 2 hangs, 3
 * fails and 4 reports too many.
 */
const PeopleCards = () => (
  <Variants
    isWide
    variants={{
      'Somebody came': <AttendedPeopleCard id="1:20270301" />,
      Loading: <AttendedPeopleCard id="2:20270301" />,
      'Not loaded': <AttendedPeopleCard id="3:20270301" />,
      'Too many people': <AttendedPeopleCard id="4:20270301" />,
    }}
  />
);

const title = 'Church management|Attendance';

/**
 * Two groups under one title, because the options apply to a whole group and the last story needs
 * another state. The first marks individuals 1 and 3 as present and adds one visitor; the second
 * keeps the initial attendance, so the same card id shows nobody yet.
 */
export const attendanceStories = [
  moduleStories(
    title,
    {
      People: () => <List cellComponent={AttendanceCandidateCell} items={people.map(({ id }) => id)} />,
      Dates: () => (
        <List
          cellComponent={AttendanceOccurrenceCell}
          items={summaries.map(({ id }) => id)}
          variant="elevated"
        />
      ),
      'People card': PeopleCards,
    },
    optionsOf({ individualIds: { 1: true, 3: true }, visitors: 1 }),
  ),
  moduleStories(
    title,
    { 'People card, nobody yet': () => <AttendedPeopleCard id="1:20270301" /> },
    optionsOf({}),
  ),
];
