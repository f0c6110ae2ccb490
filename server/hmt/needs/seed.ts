// Creates what the demo's groups need.
import { DateTime } from 'luxon';
import { needs as lighthouse } from '@/server/churches/lighthouse/congregation/needs';
import { needs as northgate } from '@/server/churches/northgate/needs';
import { escapeHtml } from '@/server/content/article';
import { timesOf } from '@/server/content/when';
import type { Church } from '@/server/hmt/church';
import { createPeopleIndex, peopleOfGroups } from '@/server/hmt/groups/seed';
import type { GroupPeople } from '@/server/hmt/groups/source';
import { named } from '@/server/hmt/people/state';
import { Table } from '@/server/hmt/table';
import type { NeedSource } from './source';
import type { Needs } from './state';

const sources: Record<string, (groups: GroupPeople[]) => NeedSource[]> = {
  lighthouse: () => lighthouse,
  northgate,
};

export function seedNeeds(church: Church): Needs {
  const state: Needs = { needs: new Table(), items: new Table() };
  const idOf = createPeopleIndex(church);
  for (const source of sources[church.keyword]!(peopleOfGroups(church))) {
    const group = named(church.groups, source.group);
    const { timezone } = church.campuses.find(group.campusId);
    const now = DateTime.fromJSDate(church.begunAt, { zone: timezone });
    const need = state.needs.add({
      groupId: group.id,
      name: source.name,
      description: `<p>${escapeHtml(source.text)}</p>`,
      coordinatorId: idOf(source.coordinator),
      isPublic: source.isPublic ?? false,
    });
    for (const [name, when, takenBy] of source.items) {
      state.items.add({
        needId: need.id,
        name,
        date: timesOf(when, now)[0]!.start.toISODate()!,
        assigneeId: takenBy ? idOf(takenBy) : null,
      });
    }
  }
  return state;
}
