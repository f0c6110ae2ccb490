// Who may check in whom.
import type { Church } from '@/server/hmt/church';
import type { Family } from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import { signedIn, type Viewing } from '@/server/hmt/route';
import { checkinOf } from './state';

/** The ids of the family and of whom the church has entrusted to it: a family itself names people for its own children. */
export function peopleOf(church: Church, { id, members, authorized }: Family): Set<number> {
  const entrusted = checkinOf(church).entrusted.get(id);
  return new Set([...members, ...authorized.filter(person => entrusted?.has(person))]);
}

export function demandOwnFamily(viewing: Viewing, familyId: number): Family {
  if (signedIn(viewing).familyId !== familyId) {
    throw new Refusal('FORBIDDEN', 'This is somebody else’s family');
  }
  return viewing.church.families.find(familyId);
}

export function demandCheckin(viewing: Viewing, ids: readonly number[]): void {
  const { church } = viewing;
  const people = peopleOf(church, church.families.find(signedIn(viewing).familyId));
  if (!ids.every(id => people.has(id))) {
    throw new Refusal('FORBIDDEN', 'Somebody isn’t in the family, nor entrusted to it');
  }
}

/** 0 is the first campus. */
export function campusWith({ campuses }: Church, id: number) {
  const [first] = campuses;
  return id === 0 ? first! : campuses.find(id);
}
