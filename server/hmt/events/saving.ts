// Creates and changes events. A change of a series concerns one date, those from one on, or all.
import { isDeepStrictEqual } from 'node:util';
import type { EventWarnings } from '@/hmt/core/apiTypes/eventRecords';
import type { Reports } from '@/server/hmt/attendance/state';
import { movePlaces } from '@/server/hmt/checkin/state';
import type { Church } from '@/server/hmt/church';
import type { Group } from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import { type Content, readDetails, readRule } from './content';
import { openToGuests } from './seed';
import {
  addDays,
  daysFrom,
  moveTo,
  nextOccurrence,
  occurrenceOn,
  type Series,
  type SeriesOccurrence,
} from './series';
import { answersTo, deleteOccurrence, type Event, eventsOf } from './state';

/**
 * The day is cut from the text as it stands, without converting between zones, so 23:30 stays on
 * its own day.
 */
const dayOf = (clock: string) => clock.slice(0, 10);

/** The event has to be confirmed first. */
export class NotAccepted extends Error {
  constructor(readonly warnings: EventWarnings) {
    super('The change isn’t confirmed');
  }
}

function demandDate(series: Series): Series {
  // An event without any occurrence would leave nothing to show, so both creating and editing pass
  // through this check before they store anything.
  if (!nextOccurrence(series)) throw new Refusal('INVALID', 'The event has no date');
  return series;
}

/** Keeps what the reply shows, also to the request for its banner that follows. */
function save(event: Event, changes: Partial<Event>, day: string): Event {
  const series = changes.series ?? event.series;
  // The search starts from the given day. If the series has nothing from there on, its first date
  // is shown instead.
  const shown = nextOccurrence(series, day) ?? nextOccurrence(series);
  return Object.assign(event, changes, { savedDay: shown?.day });
}

/**
 * The zone comes from the campus of the group, so giving an event to a group of another campus can
 * change its zone.
 */
const timezoneOf = ({ campuses }: Church, { campusId }: Group) => campuses.find(campusId).timezone;

export function createEvent(church: Church, group: Group, content: Content): Event {
  const { start, end } = content;
  const timezone = timezoneOf(church, group);
  const series = demandDate({ start, end, timezone, rule: readRule(content), excluded: [] });
  const event = eventsOf(church).events.add({
    ...readDetails(content, content),
    series,
    pictures: null,
    ...openToGuests(),
  });
  return save(event, {}, dayOf(start));
}

/** It takes over the answers, the banner and the settings. */
function addCopy(church: Church, { id: _, answers, ...event }: Event): Event {
  // The id is left out, so that the copy gets its own. The answers are copied one by one, so that
  // a later change to one event's guests doesn't reach the other's.
  const copies = [...answers].map(([personId, answer]) => [personId, { ...answer }] as const);
  return eventsOf(church).events.add({ ...event, answers: new Map(copies) });
}

/** The reports go with their dates, so many days on. One whose date the series hasn't got any more is lost. */
const moveReports = (reports: Reports, series: Series, days: number): Reports =>
  new Map(
    [...reports].flatMap(([day, report]) => {
      // With `days` at 2, the report of the 3rd goes to the 5th, and stays only if the series has
      // a date on the 5th.
      const moved = addDays(day, days);
      return occurrenceOn(series, moved) ? [[moved, report] as const] : [];
    }),
  );

const countDates = (count: number) => (count === 1 ? 'one date' : `${count} dates`);

function warn(church: Church, event: Event, reported: number, kept: number): void {
  // People who were invited but haven't answered aren't counted. They have told nobody that they
  // can come.
  const answers = answersTo(church, event).filter(({ answer }) => answer.status !== 'NOT_RESPONDED').length;
  const people = answers === 1 ? 'one person who has' : `${answers} people who have`;
  // With 5 reports of which 3 are kept, the texts speak of 3 dates changed and of the attendance
  // of 2 dates deleted.
  const errors = [
    ...(answers > 0 ? [`change the date or time for ${people} answered`] : []),
    ...(kept > 0 ? [`change ${countDates(kept)} with recorded attendance`] : []),
    ...(reported > kept ? [`delete the attendance of ${countDates(reported - kept)}`] : []),
  ];
  if (errors.length > 0) throw new NotAccepted({ statusType: 'NOT_ACCEPTED', errors });
}

/** Its days count in any order, such as "MO WE" or "1- FR 2+ TU". */
const comparable = (rule: Series['rule']) =>
  rule && { ...rule, modifier: rule.modifier?.match(/(\d[+-] )?[A-Z]{2}/g)?.sort() ?? rule.modifier };

/** Gives the event that holds the edited date now. */
export function editEvent(
  church: Church,
  group: Group,
  event: Event,
  { day, ...shown }: SeriesOccurrence,
  content: Content,
): Event {
  const { series } = event;
  // A single event has no dates to choose between. Its one date is also its first, so `isWhole`
  // below is true and it is edited in place.
  const scope = series.rule ? content.applyChangesTo : 'THIS_AND_FUTURE_DATES';
  if (!scope) throw new Refusal('INVALID', 'It isn’t said which dates to change');

  // A time that the clock change has moved on that day isn't a change of the series.
  const isSameTime = shown.start.startsWith(content.start) && shown.end.startsWith(content.end);
  // Take a series at 02:30 that shows 03:30 on the day the clocks go forward. If 03:30 comes back
  // unchanged, the series keeps 02:30.
  const times = isSameTime ? moveTo(day, series) : { start: content.start, end: content.end };
  const timezone = timezoneOf(church, group);
  const rule = scope === 'ONLY_THIS_DATE' ? null : readRule(content);
  const isSameRule =
    scope === 'ONLY_THIS_DATE' || isDeepStrictEqual(comparable(rule), comparable(series.rule));
  // A new name or description alone is no move and needs no confirmation.
  const isMoved = !isSameTime || !isSameRule || timezone !== series.timezone;

  const newDay = dayOf(times.start);
  // For all dates the series keeps its first day and takes over the new times. An excluded day is
  // let in again when the edited date moves onto it, as it would be missing otherwise.
  const changed = demandDate({
    ...(scope === 'ALL_DATES' ? moveTo(dayOf(series.start), times) : times),
    timezone,
    rule,
    excluded: rule ? series.excluded.filter(excluded => excluded !== newDay) : [],
  });

  const isEdited = (other: string) =>
    scope === 'ALL_DATES' || other === day || (scope === 'THIS_AND_FUTURE_DATES' && other > day);
  // These are the reports of the dates that the change concerns. Those of earlier dates stay out
  // of the count and, when the series is split, with the old event.
  const reported = new Map([...event.reports].filter(([other]) => isEdited(other)));
  const days = daysFrom(day, newDay);
  const reports = moveReports(reported, changed, days);
  // This has to come before the lines below, which change the stored events.
  if (isMoved && !content.confirmChange) warn(church, event, reported.size, reports.size);

  const changes = { ...readDetails(content, content), series: changed, reports };
  // Changing the first date and those after it concerns the whole series. A split there would
  // leave the old event without a date.
  const isWhole =
    scope === 'ALL_DATES' || (scope !== 'ONLY_THIS_DATE' && nextOccurrence(series)?.day === day);
  if (isWhole) {
    movePlaces(church, event.id, isEdited, { id: event.id, days });
    return save(event, changes, newDay);
  }
  // `addCopy` passes on the old event's map of reports, and `save` then gives the copy its own.
  // After that the loop can delete from the old one.
  const added = save(addCopy(church, event), changes, newDay);
  for (const other of reported.keys()) event.reports.delete(other);
  // The places follow the same test and the same number of days as the reports, so both end up on
  // the same dates.
  movePlaces(church, event.id, isEdited, { id: added.id, days });
  // The old event has to give up what the copy now holds, or dates would show twice. A split at
  // the 15th ends the old rule on the 14th.
  if (scope === 'ONLY_THIS_DATE') deleteOccurrence(church, event, { day, ...shown });
  else event.series = { ...series, rule: series.rule && { ...series.rule, until: addDays(day, -1) } };
  return added;
}
