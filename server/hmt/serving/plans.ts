// Orders of service.
import type { ServicePlan, ServicePlanItem } from '@/hmt/core/apiTypes/servingRecords';
import type { Viewing } from '@/server/hmt/route';
import type { PlanItemSource, PlanSource } from './source';
import type { Category, Plan, Serving } from './state';

type Item = Omit<ServicePlanItem, 'id' | 'orderBy'>;

/** Each week has a plan of its own. */
export function addPlan(
  state: Serving,
  keyword: string,
  { id: categoryId }: Category,
  source: PlanSource,
): Plan {
  const readItem = ({ name, description, minutes, song }: PlanItemSource): Item => {
    const item = { name, description, duration: minutes * 60, itemType: 'ITEM' as const };
    if (!song) return { ...item, song: null, attachments: [] };
    const { path, sheet, link, ...facts } = song;
    state.sheets.set(path, { title: name, authors: facts.authors, text: sheet });
    const attachments: ServicePlanItem['attachments'] = [
      { id: 1, sourceType: 'chordpro', label: 'Chords', url: `/hmt/${keyword}/songs/${path}` },
      { id: 2, sourceType: 'link', label: link[0], url: link[1] },
    ];
    return { ...item, song: facts, attachments };
  };
  const readHeader = (name: string): Item => ({
    name,
    description: '',
    duration: 0,
    itemType: 'SECTION_HEADER',
    song: null,
    attachments: [],
  });
  const items = [
    ...source.before.map(readItem),
    ...source.items.map(item => ('header' in item ? readHeader(item.header) : readItem(item))),
  ].map((item, index) => ({ ...item, id: index + 1, orderBy: index - source.before.length }));
  return state.plans.add({
    categoryId,
    name: source.name,
    subtitle: source.subtitle,
    duration: items.reduce((sum, { duration }) => sum + duration, 0),
    items,
  });
}

export const completeAddress = ({ origin }: Pick<Viewing, 'origin'>, url: string) =>
  url.startsWith('/') ? origin + url : url;

export const presentPlan = (viewing: Viewing, { categoryId, items, ...plan }: Plan): ServicePlan => ({
  ...plan,
  items: items.map(item => ({
    ...item,
    attachments: item.attachments.map(it => ({ ...it, url: completeAddress(viewing, it.url) })),
  })),
});
