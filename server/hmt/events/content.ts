// The body of a new or an edited event. It is the whole event: what it leaves out is removed.
import { z } from 'zod';
import type { CheckinSettings, EventContent } from '@/hmt/core/apiTypes/eventRecords';
import type { EventRecurrenceFrequency } from '@/hmt/core/apiTypes/events';
import { personActions } from '@/server/hmt/people/rights';
import type { Group } from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import { day, id, type Viewing } from '@/server/hmt/route';
import type { ClockTimes, RecurrenceRule } from './series';
import { type Event, eventsOf } from './state';

const clockTime = z
  .string()
  .regex(/^\d{4}-\d\d-\d\dT\d\d:\d\d(:\d\d(\.\d{1,3})?)?$/)
  .refine(text => !Number.isNaN(Date.parse(`${text}Z`)))
  .transform(text => new Date(`${text}Z`).toISOString().replace(/(\.000)?Z$/, ''));

/** "20270308" */
export const occurrenceKey = z.string().regex(/^\d{8}$/);

/** A number that may have been left out, also as an empty input. */
const count = z
  .union([id, z.literal('').transform(() => 0)])
  .nullable()
  .transform(it => it ?? 0);

const positive = id.pipe(z.int().positive());

export const eventFields = {
  name: z.string().trim(),
  groupId: id,
  ownerId: id,
  start: clockTime,
  end: clockTime,
  // All-day events are known by their times.
  allDay: z.boolean(),
  recurs: z.boolean(),
  recurFrequency: z.enum(['D', 'W', 'MD', 'MP']),
  recurInterval: positive,
  recurFreqModifier: z.union([z.string(), z.number()]).nullable(),
  recurEndDate: day.nullable(),
  occurrence: occurrenceKey.nullable(),
  description: z.string(),
  locationName: z.string().trim(),
  locationStreet: z.string().trim(),
  locationCity: z.string().trim(),
  locationState: z.string().trim(),
  locationZip: z.string().trim(),
  phone: z.string().trim(),
  typeId: z.union([z.literal(1), z.literal(2)]),
  usesResources: z.boolean(),
  setup: clockTime.optional(),
  cleanup: clockTime.optional(),
  checkinType: z.enum(['NONE', 'BASIC', 'INSTANT', 'PRECHECK']),
  groupingId: count,
  attendMaxQuantity: count,
  checkinLabelQuantity: count,
  checkinLabelType: z
    .enum(['SECURE', 'NAME', 'NONE', ''])
    .nullable()
    .transform(it => it ?? ''),
  roomRatio: count,
  roomDescription: z.string().default(''),
  checkinAnnouncement: z.strictObject({ title: z.string(), body: z.string() }).nullable(),
  applyChangesTo: z.enum(['ONLY_THIS_DATE', 'THIS_AND_FUTURE_DATES', 'ALL_DATES']).nullable(),
  confirmChange: z.boolean(),
} satisfies Record<keyof EventContent, z.ZodType>;

const body = z.object(eventFields);
export type Content = z.output<typeof body>;

const weekday = '(SU|MO|TU|WE|TH|FR|SA)';
const position = `([1-4]\\+|1-) ${weekday}`;
const modifiers: Record<EventRecurrenceFrequency, RegExp> = {
  D: /^$/,
  W: new RegExp(`^${weekday}( ${weekday})*$`),
  MD: /^\d{1,2}$/,
  MP: new RegExp(`^${position}( ${position})*$`),
};

export function readRule(content: Content): RecurrenceRule | null {
  if (!content.recurs) return null;
  const { recurFrequency: frequency, recurInterval: interval, recurEndDate: until } = content;
  const modifier = String(content.recurFreqModifier ?? '');
  if (!modifiers[frequency].test(modifier))
    throw new Refusal('INVALID', 'The days of the series are missing');
  return { frequency, interval, modifier: modifier || null, until };
}

const minutesBetween = (from: string, to: string) =>
  Math.round((Date.parse(`${to}Z`) - Date.parse(`${from}Z`)) / 60_000);

export function checkContent(
  viewing: Viewing,
  group: Group,
  { name, start, end, ownerId, groupingId, checkinType }: Content,
  edited?: Event,
): void {
  const { church } = viewing;
  const isNewOwner = ownerId !== edited?.ownerId;
  const hasGrouping = eventsOf(church).groupings.get(group.id)?.has(groupingId);
  const fault =
    (name === '' && 'The name is missing') ||
    (end < start && 'The event ends before it starts') ||
    // The organizer gets rights, so it has to be somebody whom the viewer knows.
    (isNewOwner &&
      !personActions(viewing, church.people.find(ownerId)).canViewProfile.allowed &&
      'The organizer is a stranger') ||
    (checkinType !== 'NONE' && !hasGrouping && 'The group has no such attendance grouping');
  if (fault) throw new Refusal('INVALID', fault);
}

function readCheckin(content: Content): CheckinSettings {
  const { checkinType, groupingId, attendMaxQuantity, checkinLabelQuantity, checkinLabelType } = content;
  const { roomRatio, roomDescription, checkinAnnouncement: announcement } = content;
  return {
    checkinType,
    groupingId,
    attendMaxQuantity,
    checkinLabelQuantity,
    checkinLabelType,
    roomRatio,
    roomDescription,
    announcement,
  };
}

/** All but its dates. */
export function readDetails(content: Content, times: ClockTimes) {
  const { name, groupId, ownerId, description, typeId, usesResources, setup, cleanup } = content;
  const address = {
    name: content.locationName,
    street: content.locationStreet,
    city: content.locationCity,
    state: content.locationState,
    zip: content.locationZip,
  };
  return {
    name,
    groupId,
    ownerId,
    description,
    typeId,
    usesResources,
    setup: setup === undefined ? null : minutesBetween(setup, times.start),
    cleanup: cleanup === undefined ? null : minutesBetween(times.end, cleanup),
    address: Object.values(address).some(Boolean) ? address : null,
    phone: content.phone || null,
    checkin: readCheckin(content),
  } satisfies Partial<Event>;
}
