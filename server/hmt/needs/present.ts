// Turns needs and their items into the records that replies hold.
import type { NeedItem as ItemRecord, Need as NeedRecord, PublicNeed } from '@/hmt/core/apiTypes/needRecords';
import { presentGroup, presentPerson } from '@/server/hmt/people/present';
import type { Viewing } from '@/server/hmt/route';
import { itemActions, needActions } from './rights';
import { assigneeOf, groupOf, type Item, isOpen, itemsOf, type Need, upcomingItemsOf } from './state';

export function presentItem(viewing: Viewing, item: Item): ItemRecord {
  const { id, needId, name, date } = item;
  const assignee = assigneeOf(viewing.church, item);
  return {
    id,
    needId,
    name,
    date,
    assignee: assignee ? presentPerson(viewing, assignee) : null,
    actions: itemActions(viewing, item),
  };
}

function presentShared(viewing: Viewing, need: Need, counted: Item[]) {
  const { church } = viewing;
  const coordinator = church.people.get(need.coordinatorId);
  return {
    id: need.id,
    name: need.name,
    description: need.description,
    group: presentGroup(viewing, groupOf(church, need)),
    coordinator: coordinator ? presentPerson(viewing, coordinator) : null,
    itemsTaken: counted.filter(item => !isOpen(church, item)).length,
    totalItems: counted.length,
  };
}

export function presentNeed(viewing: Viewing, need: Need): NeedRecord {
  const items = itemsOf(viewing.church, need);
  return {
    ...presentShared(viewing, need, items),
    groupId: need.groupId,
    isPublic: need.isPublic,
    items: items.map(item => presentItem(viewing, item)),
    actions: needActions(viewing, need),
  };
}

/** With those of its items that are asked for. */
export function presentPublicNeed(
  viewing: Viewing,
  need: Need,
  isWanted: (item: Item) => boolean,
): PublicNeed {
  const items = upcomingItemsOf(viewing.church, need);
  return {
    ...presentShared(viewing, need, items),
    address: groupOf(viewing.church, need).address,
    items: items.filter(isWanted).map(item => presentItem(viewing, item)),
  };
}
