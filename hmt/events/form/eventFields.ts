// The fields of the form in which an event is written, and the texts of their options.
import type { CheckinCheckinType, CheckinLabelType } from '@/hmt/core/apiTypes/checkin';
import type {
  EventApplyChangesTo,
  EventRecurMonthlyByDay,
  EventRecurrenceDay,
  EventRecurrenceFrequency,
  EventTypeId,
} from '@/hmt/core/apiTypes/events';
import { type Field, useField } from '@/lib/forms/hooks';

export const EventFormField = {
  Name: 'name',
  GroupId: 'groupId',
  OwnerId: 'ownerId',
  Start: 'start',
  End: 'end',
  Recurs: 'recurs',
  RecurFrequency: 'recurFrequency',
  RecurInterval: 'recurInterval',
  RecurFreqModifier: 'recurFreqModifier',
  RecurEndDate: 'recurEndDate',
  CheckinType: 'checkinType',
  GroupingId: 'groupingId',
  AttendMaxQuantity: 'attendMaxQuantity',
  CheckinAnnouncementOpen: 'checkinAnnouncementOpen',
  CheckinAnnouncementTitle: 'checkinAnnouncementTitle',
  CheckinAnnouncementBody: 'checkinAnnouncementBody',
  CheckinLabelQuantity: 'checkinLabelQuantity',
  CheckinLabelType: 'checkinLabelType',
  RoomRatio: 'roomRatio',
  RoomDescription: 'roomDescription',
  AllDay: 'allDay',
  Description: 'description',
  LocationName: 'locationName',
  LocationStreet: 'locationStreet',
  LocationCity: 'locationCity',
  LocationState: 'locationState',
  LocationZip: 'locationZip',
  UsesResources: 'usesResources',
  Setup: 'setup',
  Cleanup: 'cleanup',
  Phone: 'phone',
  Photo: 'photo',
  RequireApproval: 'typeId',
  ApplyChangesTo: 'applyChangesTo',
  ConfirmChange: 'confirmChange',
} as const;

/** One row of a monthly event, such as the first Sunday. */
export interface MonthPosition {
  weekOfMonth?: EventRecurMonthlyByDay | null;
  dayOfWeek?: EventRecurrenceDay | null;
}

/** By frequency: the weekdays, the day of the month, or positions. A daily event keeps what was there before. */
export type FrequencyModifier = EventRecurrenceDay[] | number | MonthPosition[];

/** A number input that is empty holds an empty text. */
type TypedNumber = number | '' | null;

/** Times are those of the campus's clocks, without a zone: "2027-03-08T19:00:00.000". Days are "2027-03-08". */
export interface EventFormValues {
  name: string;
  /** 0 when none is chosen, as for the organizer and the grouping. */
  groupId: number;
  ownerId: number;
  start: string;
  end: string;
  recurs: boolean;
  recurFrequency: EventRecurrenceFrequency;
  recurInterval: number;
  recurFreqModifier: FrequencyModifier;
  recurEndDate: string | null;
  checkinType: CheckinCheckinType;
  groupingId: number;
  attendMaxQuantity: TypedNumber;
  checkinAnnouncementOpen: boolean;
  checkinAnnouncementTitle: string;
  /** HTML, as the description. */
  checkinAnnouncementBody: string;
  checkinLabelQuantity: TypedNumber;
  /** Empty for the check-in station's own setting. */
  checkinLabelType: CheckinLabelType | '';
  roomRatio: TypedNumber;
  roomDescription: string;
  allDay: boolean;
  description: string;
  locationName: string;
  locationStreet: string;
  locationCity: string;
  locationState: string;
  locationZip: string;
  usesResources: boolean;
  /** Minutes before the start, and after the end. */
  setup: TypedNumber;
  cleanup: TypedNumber;
  phone: string;
  /** The URL of the event's banner, or the URI of a local image. */
  photo: string | null;
  typeId: EventTypeId;
  applyChangesTo: EventApplyChangesTo | null;
  /** The user has confirmed the server's warnings. */
  confirmChange: boolean;
}

export type EventFormKey = keyof EventFormValues;

export const useEventField = <Key extends EventFormKey>(name: Key): Field<EventFormValues[Key]> =>
  useField<EventFormValues[Key]>(name);

/** The most visible characters of an announcement. */
export const EVENT_ANNOUNCEMENT_CHARACTER_LIMIT = 500;

export const ApplyChangesToField = {
  OnlyThisDateTitle: 'This date only',
  ThisAndFutureTitle: 'This date & future dates',
  AllDatesTitle: 'All dates in this event',
  DialogTitle: 'Apply Changes To:',
} as const;

export const CheckinLabelTypes = {
  Default: 'Use Check-In Station Default',
  Name: 'Name Tag Only',
  Secure: 'Secure Label with Pickup Tag',
  None: 'No Labels',
} as const;

export const CheckinTypes = {
  BasicTitle: 'Only at a Check-In Station',
  PrecheckTitle: 'Allow Pre-Check in Church App',
  InstantTitle: 'Allow Instant Check-In in Church App',
  BasicTooltipContent:
    'Individuals can only check into this event through a Manned or Self Check-In Station at church.',
  PrecheckTooltipContent: [
    "Individuals can check in on their own devices up to 2 hours before the event begins to reserve their spot in a classroom. This sets their event status as 'pre-checked'.",
    'If someone has pre-checked, it counts against room ratios and capacities.',
    "Labels won't print and attendance won't be recorded until they scan their pre-check barcode at church.",
  ].join('\n\n'),
  InstantTooltipContent: [
    "Individuals can check in on their own devices up to 2 hours before the event begins, and rather than having a status of 'pre-checked', they will be fully checked in and marked as attended to the event.",
    'Instant Check-In does not use Check-In labels.',
  ].join('\n\n'),
} as const;
