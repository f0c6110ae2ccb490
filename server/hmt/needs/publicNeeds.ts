// Needs that groups offer to the whole church: who signs up for them needs no group.
import { z } from 'zod';
import type { Church } from '@/server/hmt/church';
import { Refusal } from '@/server/hmt/refusal';
import { id, paged, type Route, route, type Viewing } from '@/server/hmt/route';
import { presentPublicNeed } from './present';
import { groupOf, type Item, isOpen, needsOf, upcomingItemsOf } from './state';

const publicNeedsOf = (church: Church) => needsOf(church).needs.filter(({ isPublic }) => isPublic);

type OwnCall = Viewing & { ids: { id: number } };

function demandOwn({ viewer, ids }: OwnCall): void {
  if (viewer?.id !== ids.id) throw new Refusal('FORBIDDEN', 'These are somebody else’s needs');
}

const isTakenBy =
  (personId: number) =>
  ({ assigneeId }: Item) =>
    assigneeId === personId;

export const publicNeedRoutes: Route[] = [
  /** The campus 0 means all. */
  route('GET needs/public', { query: { campusId: id.default(0) } }, call => {
    const { church, query } = call;
    const isItemOpen = (item: Item) => isOpen(church, item);
    const found = publicNeedsOf(church).filter(
      need =>
        (query.campusId === 0 || query.campusId === groupOf(church, need).campusId) &&
        upcomingItemsOf(church, need).some(isItemOpen),
    );
    return paged(found, call.paging, need => presentPublicNeed(call, need, isItemOpen));
  }),

  /** Also of needs that are no longer public, so that a promise isn't forgotten. */
  route('GET individuals/{id}/need_items', {}, call => {
    demandOwn(call);
    const isOwn = isTakenBy(call.ids.id);
    const found = needsOf(call.church).needs.filter(need => upcomingItemsOf(call.church, need).some(isOwn));
    return paged(found, call.paging, need => presentPublicNeed(call, need, isOwn));
  }),

  /** Takes what is still open. The reply tells what was granted. */
  route('PUT individuals/{id}/need_items', { body: { needItemIds: z.array(id) } }, call => {
    demandOwn(call);
    const { church, ids, body } = call;
    const isOwn = isTakenBy(ids.id);
    const needs = publicNeedsOf(church).filter(need => {
      const granted = upcomingItemsOf(church, need).filter(
        item => body.needItemIds.includes(item.id) && (isOpen(church, item) || isOwn(item)),
      );
      for (const item of granted) item.assigneeId = ids.id;
      return granted.length > 0;
    });
    return needs.map(need => presentPublicNeed(call, need, isOwn));
  }),
];

/** Somebody else takes the earliest open item of every public need, while the user still thinks about it. */
export function takeEarliestItems(church: Church): void {
  const users = new Set(church.signIns.people.values());
  for (const need of publicNeedsOf(church)) {
    const item = upcomingItemsOf(church, need).find(item => isOpen(church, item));
    const { campusId } = groupOf(church, need);
    // The last ones are nobody whom the demo tells of.
    const helper = church.people
      .filter(it => it.campusId === campusId && it.familyPosition !== 'CHILD' && !users.has(it.id))
      .at(-1);
    if (item && helper) item.assigneeId = helper.id;
  }
}
