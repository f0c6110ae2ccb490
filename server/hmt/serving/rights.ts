// Who may see and change what of serving.
import { action } from '@/server/hmt/actions';
import { personActions } from '@/server/hmt/people/rights';
import type { Person } from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import { signedIn, type Viewing } from '@/server/hmt/route';
import { openRequestsFor } from './requests';
import { type Assignment, servingOf } from './state';
import { hasStarted, placementOf } from './turns';

const forbidden = (message: string) => new Refusal('FORBIDDEN', message);

const isFamily = (viewing: Viewing, person: Person | undefined) =>
  viewing.viewer !== null && viewing.viewer.familyId === person?.familyId;

/** A family sees each other’s turns, blockout dates and preferences. */
export function demandFamily(viewing: Viewing, familyId: number): void {
  if (signedIn(viewing).familyId !== familyId) throw forbidden('This is somebody else’s family');
}

export function demandRelative(viewing: Viewing, personId: number): Person {
  const person = viewing.church.people.find(personId);
  demandFamily(viewing, person.familyId);
  return person;
}

const canDecideFor = (viewing: Viewing, person: Person | undefined): boolean =>
  person !== undefined && personActions(viewing, person).canEditProfile.allowed;

/** People decide for themselves, and heads of a household for their family. */
export function demandDecision(viewing: Viewing, personId: number): Person {
  const person = viewing.church.people.find(personId);
  if (!canDecideFor(viewing, person)) throw forbidden('This is somebody else’s decision');
  return person;
}

/** Schedules, plans and files are for the families of those who may serve in the category. */
export function demandVolunteer(viewing: Viewing, categoryId: number): void {
  const { church } = viewing;
  const { members } = church.families.find(signedIn(viewing).familyId);
  const positions = servingOf(church).positions.filter(position => position.categoryId === categoryId);
  const teams = new Set(positions.map(({ teamId }) => church.teams.find(teamId)));
  if (![...teams].some(team => members.some(id => team.members.has(id)))) {
    throw forbidden('Nobody in the family serves there');
  }
}

/** The reasons name an open request, and only the family sees them. */
export function assignmentActions(viewing: Viewing, assignment: Assignment) {
  const { church } = viewing;
  const person = church.people.get(assignment.personId);
  if (!isFamily(viewing, person)) return { canFindReplacement: action(false) };
  const { eventPosition, category, team } = placementOf(church, assignment.eventPositionId);
  const isPossible =
    assignment.status !== 'DECLINED' &&
    !category.withoutRequests.has(team.id) &&
    !hasStarted(church, eventPosition);
  const [request] = openRequestsFor(church, assignment);
  const reason =
    request && (request.inExchangeId ? 'HAS_ACTIVE_SWAP_REQUEST' : 'HAS_ACTIVE_REPLACEMENT_REQUEST');
  return {
    canFindReplacement: action(isPossible && canDecideFor(viewing, person), ...(reason ? [reason] : [])),
  };
}
