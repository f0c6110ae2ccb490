// What a valid event is. Each field shows the message of its first rule that fails.
import * as z from 'zod/mini';
import { CheckinCheckinType, CheckinLabelType } from '@/hmt/core/apiTypes/checkin';
import { EventApplyChangesTo, EventRecurrenceFrequency, EventTypeId } from '@/hmt/core/apiTypes/events';
import { countTextCharactersInHTML } from '@/hmt/kit/richText/convertHtmlToText';
import { getDay, getEndOfDay, getMinutesBetween } from './clockTimes';
import {
  EVENT_ANNOUNCEMENT_CHARACTER_LIMIT,
  type EventFormKey,
  type EventFormValues,
  type MonthPosition,
} from './eventFields';
import { defaultLocale, Locale, type Localize, translateToEnglish } from './localization';
import { listModifiers } from './recurrenceRules';

const english = {
  required: 'This field is required',
  invalid: 'This value is not valid',
  tooLong: (limit: number) => `At most ${limit} characters are possible`,
  tooLarge: (limit: number) => `At most ${limit} is possible`,
};

/** For rules without a message of their own. */
const defaultMessages: Record<number, typeof english> = {
  [Locale.es]: {
    required: 'Este campo es obligatorio',
    invalid: 'Este valor no es válido',
    tooLong: limit => `Se permiten ${limit} caracteres como máximo`,
    tooLarge: limit => `El valor máximo es ${limit}`,
  },
};

/** What is wrong with the field; of a list, with each of its entries. */
type Rule = (values: EventFormValues) => string | (string | undefined)[] | undefined;

const isAbsent = (value: unknown) => value === null || value === undefined || value === '';
const isNumber = (value: unknown) => !isAbsent(value) && Number.isFinite(Number(value));

/** Takes the stored values of an event that is edited: some may be what the form itself wouldn't accept. */
export function eventValidationFields(
  localize: Localize = translateToEnglish,
  locale: Locale = defaultLocale,
  stored?: EventFormValues,
): Record<EventFormKey, Rule> {
  const messages = defaultMessages[locale] ?? english;
  const say = (key: string) => localize(`form_validation.event.${key}`);

  const optional = () => undefined;
  const required =
    (key: EventFormKey, message = messages.required): Rule =>
    values =>
      isAbsent(values[key]) ? message : undefined;
  const optionalNumber =
    (key: EventFormKey): Rule =>
    values =>
      isAbsent(values[key]) || isNumber(values[key]) ? undefined : messages.invalid;
  const positive =
    (key: EventFormKey, message: string): Rule =>
    values =>
      Number(values[key]) > 0 ? undefined : message;
  const longest =
    (key: EventFormKey, limit: number, message = messages.tooLong(limit)): Rule =>
    values =>
      String(values[key] ?? '').length > limit ? message : undefined;
  const oneOf =
    (key: EventFormKey, options: object): Rule =>
    values =>
      Object.values(options).includes(values[key]) ? undefined : messages.invalid;
  const oneOfOrNone =
    (key: EventFormKey, options: object): Rule =>
    values =>
      isAbsent(values[key]) ? undefined : oneOf(key, options)(values);
  const firstOf =
    (...rules: Rule[]): Rule =>
    values => {
      for (const rule of rules) {
        const error = rule(values);
        if (error) return error;
      }
      return undefined;
    };
  const when =
    (condition: (values: EventFormValues) => boolean, ...rules: Rule[]): Rule =>
    values =>
      condition(values) ? firstOf(...rules)(values) : undefined;
  const minutes =
    (key: 'setup' | 'cleanup', getLimit: (values: EventFormValues) => number): Rule =>
    values => {
      if (stored && Number(values[key]) === Number(stored[key])) return undefined;
      const limit = getLimit(values);
      return Number(values[key]) > limit ? messages.tooLarge(limit) : undefined;
    };

  /** An all-day event's times are hidden and not sent, so they mustn't keep it from being saved. */
  const hasResourceTimes = ({ usesResources, allDay }: EventFormValues) => usesResources && !allDay;
  const hasCheckin = ({ checkinType }: EventFormValues) => checkinType !== CheckinCheckinType.None;
  const hasAnnouncement = (values: EventFormValues) => hasCheckin(values) && values.checkinAnnouncementOpen;

  return {
    name: required('name', say('name')),
    groupId: positive('groupId', say('group')),
    ownerId: positive('ownerId', say('owner')),
    start: firstOf(required('start', say('start_date')), ({ start, end, allDay }) =>
      !allDay && end && start > end ? say('start_time') : undefined,
    ),
    end: required('end', say('end_date')),
    recurs: required('recurs'),
    recurFrequency: oneOf('recurFrequency', EventRecurrenceFrequency),
    recurInterval: firstOf(required('recurInterval'), optionalNumber('recurInterval')),
    recurFreqModifier: ({ recurs, recurFrequency, recurFreqModifier: modifier }) => {
      if (!recurs) return undefined;
      if (recurFrequency === EventRecurrenceFrequency.MonthlyByDate) {
        return isNumber(modifier) ? undefined : messages.invalid;
      }
      if (recurFrequency !== EventRecurrenceFrequency.MonthlyByDay) return undefined;
      return listModifiers<MonthPosition>(modifier).map(row =>
        Boolean(row?.weekOfMonth) === Boolean(row?.dayOfWeek) ? undefined : say('recur_freq_modifier'),
      );
    },
    recurEndDate: when(
      // One date can move past the end of its series.
      ({ recurs, applyChangesTo }) =>
        recurs && !(stored && applyChangesTo === EventApplyChangesTo.OnlyThisDate),
      ({ recurEndDate, start }) =>
        recurEndDate && recurEndDate < getDay(start) ? say('recur_end_date') : undefined,
    ),
    roomDescription: when(hasCheckin, longest('roomDescription', 15)),
    roomRatio: when(hasCheckin, optionalNumber('roomRatio')),
    attendMaxQuantity: when(hasCheckin, optionalNumber('attendMaxQuantity')),
    checkinLabelType: when(hasCheckin, oneOfOrNone('checkinLabelType', CheckinLabelType)),
    groupingId: when(hasCheckin, positive('groupingId', say('grouping_id'))),
    checkinType: oneOf('checkinType', CheckinCheckinType),
    checkinAnnouncementOpen: required('checkinAnnouncementOpen'),
    checkinAnnouncementTitle: when(
      hasAnnouncement,
      longest('checkinAnnouncementTitle', 30, say('announcement_title_long')),
      required('checkinAnnouncementTitle', say('announcement_title')),
    ),
    checkinAnnouncementBody: when(
      hasAnnouncement,
      longest('checkinAnnouncementBody', 64_000, say('announcement_body_long')),
      required('checkinAnnouncementBody', say('announcement_body')),
      ({ checkinAnnouncementBody: body }) => {
        const length = countTextCharactersInHTML(body);
        if (length === 0) return say('announcement_body_text');
        if (length <= EVENT_ANNOUNCEMENT_CHARACTER_LIMIT) return undefined;
        const params = { limit: EVENT_ANNOUNCEMENT_CHARACTER_LIMIT };
        return localize({ label: 'form_validation.event.announcement_limit', params });
      },
    ),
    checkinLabelQuantity: when(
      hasCheckin,
      when(
        ({ checkinLabelType }) => checkinLabelType === CheckinLabelType.Name,
        required('checkinLabelQuantity', say('label_quantity')),
      ),
      optionalNumber('checkinLabelQuantity'),
    ),
    locationCity: optional,
    locationState: optional,
    locationStreet: optional,
    locationZip: optional,
    locationName: longest('locationName', 50, 'Location Name is too long'),
    usesResources: optional,
    setup: firstOf(
      optionalNumber('setup'),
      when(
        hasResourceTimes,
        minutes('setup', ({ start }) => getMinutesBetween(getDay(start), start)),
      ),
    ),
    cleanup: firstOf(
      optionalNumber('cleanup'),
      when(
        hasResourceTimes,
        minutes('cleanup', ({ end }) => getMinutesBetween(end, getEndOfDay(end))),
      ),
    ),
    phone: when(({ phone }) => phone !== stored?.phone, longest('phone', 50, say('phone'))),
    allDay: optional,
    description: optional,
    typeId: oneOf('typeId', EventTypeId),
    photo: optional,
    applyChangesTo: oneOfOrNone('applyChangesTo', EventApplyChangesTo),
    confirmChange: optional,
  };
}

export function eventValidationSchema(localize?: Localize, locale?: Locale, stored?: EventFormValues) {
  const rules = Object.entries(eventValidationFields(localize, locale, stored));
  return z.custom<EventFormValues>().check(({ value, issues }) => {
    const add = (message: string | undefined, path: (string | number)[]) => {
      if (message) issues.push({ code: 'custom', input: value, message, path });
    };
    for (const [name, rule] of rules) {
      const error = rule(value);
      if (Array.isArray(error)) for (const [index, message] of error.entries()) add(message, [name, index]);
      else add(error, [name]);
    }
  });
}
