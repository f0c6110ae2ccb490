// Routes of groups' needs and their items.
import { z } from 'zod';
import { demand } from '@/server/hmt/actions';
import { groupActions } from '@/server/hmt/people/rights';
import { type Group, isInside, nameOf, statusIn } from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import { day, id, paged, type Route, route, signedIn, type Viewing } from '@/server/hmt/route';
import { presentItem, presentNeed } from './present';
import { publicNeedRoutes } from './publicNeeds';
import { itemActions, needActions } from './rights';
import { groupOf, type Item, isOpen, itemsOf, type Need, needsOf } from './state';

const needFields = {
  name: z.string(),
  description: z.string(),
  coordinatorId: id,
  isPublic: z.boolean(),
};

const itemFields = { name: z.string(), date: day, assigneeId: id.nullable().optional() };

const requireName = (name: string) => {
  if (!name.trim()) throw new Refusal('INVALID', 'The name is missing');
};

function requireMember({ church }: Viewing, group: Group, personId: number): void {
  if (isInside(statusIn(group, church.people.find(personId)))) return;
  throw new Refusal('INVALID', 'Only people of the group can be chosen');
}

type NeedCall = Viewing & { ids: { id: number } };

function findNeed(call: NeedCall, right: keyof ReturnType<typeof needActions>): Need {
  const need = needsOf(call.church).needs.find(call.ids.id);
  demand(needActions(call, need), right);
  return need;
}

const needs: Route[] = [
  // The newest first, where the app also puts a need that was just created.
  route('GET groups/{id}/needs', {}, call => {
    const group = call.church.groups.find(call.ids.id);
    demand(groupActions(call, group), 'canViewNeeds');
    const found = needsOf(call.church).needs.filter(({ groupId }) => groupId === group.id);
    return paged(found.reverse(), call.paging, need => presentNeed(call, need));
  }),

  route('GET needs/{id}', {}, call => {
    const need = needsOf(call.church).needs.find(call.ids.id);
    demand(groupActions(call, groupOf(call.church, need)), 'canViewNeeds');
    return presentNeed(call, need);
  }),

  route(
    'POST needs',
    { body: { ...needFields, groupId: id, items: z.array(z.strictObject(itemFields)) } },
    call => {
      const { items, ...fields } = call.body;
      const state = needsOf(call.church);
      const group = call.church.groups.find(fields.groupId);
      demand(groupActions(call, group), 'canCreateNeeds');
      requireMember(call, group, fields.coordinatorId);
      for (const { name } of [fields, ...items]) requireName(name);
      for (const { assigneeId } of items) if (assigneeId) requireMember(call, group, assigneeId);
      const need = state.needs.add(fields);
      for (const { assigneeId = null, ...item } of items) {
        state.items.add({ ...item, assigneeId, needId: need.id });
      }
      return presentNeed(call, need);
    },
  ),

  route('PUT needs/{id}', { body: z.object(needFields).partial().shape }, call => {
    const need = findNeed(call, 'canEdit');
    const { name = need.name, coordinatorId = need.coordinatorId } = call.body;
    requireName(name);
    if (coordinatorId !== need.coordinatorId) {
      demand(needActions(call, need), 'canReassignNeedCoordinator');
      requireMember(call, groupOf(call.church, need), coordinatorId);
    }
    need.name = name;
    need.coordinatorId = coordinatorId;
    need.description = call.body.description ?? need.description;
    need.isPublic = call.body.isPublic ?? need.isPublic;
    return presentNeed(call, need);
  }),

  route('DELETE needs/{id}', {}, call => {
    const need = findNeed(call, 'canDelete');
    const state = needsOf(call.church);
    for (const item of itemsOf(call.church, need)) state.items.delete(item);
    state.needs.delete(need);
  }),

  route('POST needs/{id}/inform', { body: { message: z.string(), from: z.string() } }, call => {
    const need = findNeed(call, 'canEdit');
    const { message, from } = call.body;
    if (!message.trim() || !from.trim()) throw new Refusal('INVALID', 'The message or its sender is missing');
    call.church.sendEmail({
      to: groupOf(call.church, need).name,
      subject: need.name,
      text: `${message}\n\n${from}`,
    });
  }),
];

function findItem(call: Viewing & { ids: { needId: number; itemId: number } }): Item {
  const item = needsOf(call.church).items.find(call.ids.itemId);
  if (item.needId !== call.ids.needId) throw new Refusal('NOT_FOUND', 'The need has no such item');
  return item;
}

const needItems: Route[] = [
  route('GET needs/{id}/items', {}, call => {
    const need = needsOf(call.church).needs.find(call.ids.id);
    demand(groupActions(call, groupOf(call.church, need)), 'canViewNeeds');
    return itemsOf(call.church, need).map(item => presentItem(call, item));
  }),

  route('POST needs/{id}/items', { body: itemFields }, call => {
    const need = findNeed(call, 'canEdit');
    const { assigneeId = null, ...fields } = call.body;
    requireName(fields.name);
    if (assigneeId) requireMember(call, groupOf(call.church, need), assigneeId);
    return presentItem(call, needsOf(call.church).items.add({ ...fields, assigneeId, needId: need.id }));
  }),

  route('PUT needs/{needId}/items/{itemId}', { body: z.object(itemFields).partial().shape }, call => {
    const item = findItem(call);
    const need = needsOf(call.church).needs.find(item.needId);
    demand(needActions(call, need), 'canEdit');
    const { name = item.name, date = item.date, assigneeId = item.assigneeId } = call.body;
    requireName(name);
    // Who has signed up for it may be in no group.
    if (assigneeId && assigneeId !== item.assigneeId) {
      requireMember(call, groupOf(call.church, need), assigneeId);
    }
    Object.assign(item, { name, date, assigneeId });
    return presentItem(call, item);
  }),

  route('DELETE needs/{needId}/items/{itemId}', {}, call => {
    const item = findItem(call);
    demand(itemActions(call, item), 'canDelete');
    needsOf(call.church).items.delete(item);
  }),
];

const assignments: Route[] = [
  route('PUT need_items/{id}/assigned_to', { body: { individualId: id } }, call => {
    const { church, body } = call;
    const item = needsOf(church).items.find(call.ids.id);
    const group = groupOf(church, needsOf(church).needs.find(item.needId));
    demand(groupActions(call, group), 'canViewNeeds');
    if (!isOpen(church, item)) throw new Refusal('CONFLICT', 'Somebody has taken this item');
    const isOwn = body.individualId === signedIn(call).id;
    demand(itemActions(call, item), isOwn ? 'canAssignSelf' : 'canChangeAssignment');
    requireMember(call, group, body.individualId);
    item.assigneeId = body.individualId;
    return presentItem(call, item);
  }),

  route('DELETE need_items/{id}/assigned_to', {}, call => {
    const { church } = call;
    const viewer = signedIn(call);
    const item = needsOf(church).items.find(call.ids.id);
    demand(itemActions(call, item), 'canRemoveAssignment');
    const { coordinatorId, name } = needsOf(church).needs.find(item.needId);
    const to = church.people.get(coordinatorId)?.email;
    if (to && item.assigneeId === viewer.id && coordinatorId !== viewer.id) {
      const text = `${nameOf(viewer)} can’t take this any more: ${item.name}, ${item.date}.`;
      church.sendEmail({ to, subject: name, text });
    }
    item.assigneeId = null;
    return presentItem(call, item);
  }),
];

export const needRoutes = [...needs, ...needItems, ...assignments, ...publicNeedRoutes];
