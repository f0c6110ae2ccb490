// Lays a service plan out as a list's sections. The server sends durations only, so the clock times are counted from
// the start of the service: backwards for what comes before it, and forwards for the rest.
import { useMemo } from 'react';
import type { ValueOf } from '@/hmt/core/apiTypes/enumeration';
import { ServicePlanItemType } from '@/hmt/core/apiTypes/serving';
import type { ServicePlan, ServicePlanItem } from '@/hmt/core/apiTypes/servingRecords';
import type { Section } from '@/hmt/kit/lists/sections';

export interface PlannedItem extends ServicePlanItem {
  /** Seconds from the start of the service; before it, from the item's end to that start. */
  offset: number;
}

export const ServiceItemPlaceholderType = { start: 'start', end: 'end' } as const;
export type ServiceItemPlaceholderType = ValueOf<typeof ServiceItemPlaceholderType>;

/** Marks the start or the end of the service. */
export interface ItemPlaceholder {
  type: ServiceItemPlaceholderType;
  date: Date;
  /** The length of the whole plan, in seconds. */
  duration?: number;
}

/** A group of items, or a marker. */
export type PlanEntry = PlannedItem[] | ItemPlaceholder;

export const isItemPlaceholder = (entry: PlanEntry): entry is ItemPlaceholder => !Array.isArray(entry);

const addSeconds = (date: Date, seconds: number) => new Date(date.getTime() + seconds * 1000);

export const getItemStart = ({ orderBy, offset, duration }: PlannedItem, serviceStart: Date): Date =>
  addSeconds(serviceStart, orderBy < 0 ? -(offset + duration) : offset);

/** Each item's offset is the length of those before it in the list. */
function addOffsets(items: readonly ServicePlanItem[]) {
  let length = 0;
  const planned = items.map((item): PlannedItem => {
    const offset = length;
    length += item.duration;
    return { ...item, offset };
  });
  return { planned, length };
}

type PlanContent = Pick<ServicePlan, 'duration' | 'items'>;

/** Each section holds one entry. Only those that begin with a section header have a title. */
export function getServicePlanItemSections(
  { duration, items }: PlanContent,
  serviceStart: Date,
): Section<PlanEntry>[] {
  const first = items.findIndex(({ orderBy }) => orderBy >= 0);
  const opening = first < 0 ? items.length : first;
  const leadIn = addOffsets(items.slice(0, opening).reverse()).planned.reverse();
  const service = addOffsets(items.slice(opening));

  let group: PlannedItem[] = [];
  const sections: Section<PlanEntry>[] = [{ title: '', data: [group] }];
  const addGroup = (title: string, ...content: PlannedItem[]) => {
    group = content;
    sections.push({ title, data: [group] });
  };
  const addPlaceholder = (placeholder: ItemPlaceholder) => sections.push({ title: '', data: [placeholder] });

  for (const item of [...leadIn, ...service.planned]) {
    if (item.orderBy === 0) {
      addPlaceholder({ type: ServiceItemPlaceholderType.start, date: serviceStart });
      addGroup('', item);
    } else if (item.itemType === ServicePlanItemType.SectionHeader) addGroup(item.name);
    else group.push(item);
  }
  const end = addSeconds(serviceStart, service.length);
  addPlaceholder({ type: ServiceItemPlaceholderType.end, date: end, duration });
  return sections;
}

export const useServicePlanItemSections = (
  { duration, items }: PlanContent,
  serviceStart: Date,
): Section<PlanEntry>[] =>
  useMemo(
    () => getServicePlanItemSections({ duration, items }, serviceStart),
    [duration, items, serviceStart],
  );
