// Creates the reports on the past occurrences of the demo's events.
import { DateTime } from 'luxon';
import { reports as lighthouse } from '@/server/churches/lighthouse/congregation/reports';
import { reports as northgate } from '@/server/churches/northgate/reports';
import type { Church } from '@/server/hmt/church';
import { daysOf } from '@/server/hmt/events/series';
import type { Event } from '@/server/hmt/events/state';
import { type Group, membersOf } from '@/server/hmt/people/state';
import type { ReportSource } from './source';
import type { Report } from './state';

/**
 * The keys must equal the churches' keywords, by which `seedReports` looks them up.
 */
const sources: Record<string, ReportSource> = { lighthouse, northgate };

const visitors = [0, 1, 0, 0, 2, 0, 3];

/** One in so many members stays at home, each time others. */
const share = 6;

/**
 * Wraps around at the end, so index 9 in a list of seven gives the entry at index 2. The list must
 * not be empty.
 */
const cycle = <Value>(values: readonly Value[], index: number): Value => values[index % values.length]!;

/**
 * Works out the sets of attendees once for a group and returns a function that makes the report
 * for an index. Nothing is random, so the same members and index give the same report.
 */
function createReports(group: Group, { notes, cancellations }: ReportSource) {
  const members = membersOf(group);
  // Each set leaves out every sixth member from another starting point: of 13 members, the first
  // set lacks those at 0, 6 and 12. A group of four gets four sets, as a fifth would leave out
  // nobody.
  const present = Array.from(
    { length: Math.min(share, members.length) },
    (_, turn) => new Set(members.filter((_, index) => index % share !== turn)),
  );
  return (index: number): Report => {
    // Groups differ.
    const turn = index + group.id;
    const base = { prayerRequests: '', emailTo: 'NONE' } as const;
    // This comes before the notes: turn 13 would get a note by the rule below, but 13 % 9 is 4, so
    // the group didn't meet.
    if (turn % 9 === 4) {
      const attendees = new Set<number>();
      return { ...base, status: 'DID_NOT_MEET', visitors: 0, notes: cycle(cancellations, turn), attendees };
    }
    return {
      ...base,
      status: 'MET',
      visitors: cycle(visitors, turn),
      notes: turn % 4 === 1 ? cycle(notes, turn) : '',
      attendees: cycle(present, turn),
    };
  };
}

/** On what began before the demo did. */
export function seedReports(church: Church, events: Iterable<Event>): void {
  const source = sources[church.keyword]!;
  // Holds the local time of the demo's beginning as text, once for each time zone. It has the form
  // of a series' start, so the two can be compared as strings.
  const clocks = new Map(
    [...church.campuses].map(({ timezone }) => [
      timezone,
      DateTime.fromJSDate(church.begunAt, { zone: timezone }).toFormat("yyyy-MM-dd'T'HH:mm:ss"),
    ]),
  );
  // Gathered by group and not by event, because the number of missing reports counts across all
  // events of a group.
  const past = new Map<number, { event: Event; day: string; start: string }[]>();
  for (const event of events) {
    const { series, groupId } = event;
    const now = clocks.get(series.timezone)!;
    const occurrences = past.get(groupId) ?? [];
    for (const day of daysOf(series, series.start.slice(0, 10), now.slice(0, 10))) {
      // Joins the day with the time of the series, such as "2026-03-09" and "T19:00:00".
      const start = day + series.start.slice(10);
      // The days include today, so what begins later today has to be left out here.
      if (start <= now) occurrences.push({ event, day, start });
    }
    past.set(groupId, occurrences);
  }
  for (const [groupId, occurrences] of past) {
    const group = church.groups.find(groupId);
    const reportAt = createReports(group, source);
    // Must be sorted first, so that the cut takes off the latest: of 10 occurrences with 3
    // missing, the oldest 7 get reports.
    occurrences
      .sort((a, b) => (a.start < b.start ? -1 : 1))
      .slice(0, occurrences.length - (source.missing[group.name] ?? 0))
      .forEach(({ event, day }, index) => void event.reports.set(day, reportAt(index)));
  }
}
