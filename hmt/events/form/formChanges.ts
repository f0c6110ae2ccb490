// What an edit has changed, for analytics.
import { CheckinCheckinType } from '@/hmt/core/apiTypes/checkin';
import type { ValueOf } from '@/hmt/core/apiTypes/enumeration';
import type { EventFormKey, EventFormValues } from './eventFields';
import { serializeFrequencyModifier } from './recurrenceRules';

export const FormChangeOptions = {
  Added: 'added',
  Deleted: 'deleted',
  Empty: 'empty',
  Modified: 'modified',
  Same: 'same',
} as const;
export type FormChangeOptions = ValueOf<typeof FormChangeOptions>;

const { Added, Deleted, Empty, Modified, Same } = FormChangeOptions;

/** 0, false and an empty text count as absent. */
function compare(before: unknown, now: unknown): FormChangeOptions {
  if (before && now) return before === now ? Same : Modified;
  if (before) return Deleted;
  return now ? Added : Empty;
}

type Switch = (values: EventFormValues) => boolean;

const repeats: Switch = ({ recurs }) => recurs;
const hasResources: Switch = ({ usesResources }) => usesResources;
const hasCheckin: Switch = ({ checkinType }) => checkinType !== CheckinCheckinType.None;
const hasAnnouncement: Switch = values => hasCheckin(values) && values.checkinAnnouncementOpen;

/** Fields that only have a meaning while another one is on. */
const switches: Partial<Record<EventFormKey, Switch>> = {
  recurFrequency: repeats,
  recurInterval: repeats,
  recurFreqModifier: repeats,
  recurEndDate: repeats,
  checkinAnnouncementTitle: hasAnnouncement,
  checkinAnnouncementBody: hasAnnouncement,
  checkinAnnouncementOpen: hasCheckin,
  checkinLabelQuantity: hasCheckin,
  checkinLabelType: hasCheckin,
  setup: hasResources,
  cleanup: hasResources,
};

const getComparable = (values: EventFormValues, key: EventFormKey): unknown =>
  key === 'recurFreqModifier'
    ? serializeFrequencyModifier({
        recurFrequency: values.recurFrequency,
        modifier: values.recurFreqModifier,
      })
    : values[key];

function getChange(before: EventFormValues, now: EventFormValues, key: EventFormKey): unknown {
  if (key === 'applyChangesTo' || key === 'confirmChange') return now[key];
  const isOn = switches[key];
  const [old, current] = [getComparable(before, key), getComparable(now, key)];
  if (!isOn) return compare(old, current);
  if (!isOn(now)) return isOn(before) ? Deleted : Empty;
  if (!isOn(before)) return current ? Added : Empty;
  return old === current ? Same : compare(old, current);
}

/** By field. The scope of the edit and its confirmation are given as they are. */
export const getChangedFormValues = (
  before: EventFormValues,
  now: EventFormValues,
): Record<EventFormKey, unknown> =>
  Object.fromEntries(
    Object.keys(now).map(key => [key, getChange(before, now, key as EventFormKey)]),
  ) as Record<EventFormKey, unknown>;
