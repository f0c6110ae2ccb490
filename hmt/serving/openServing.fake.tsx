// Test setup: opens the serving stack for a person of the demo church, on a Wednesday in March.
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { settle } from '@/hmt/groups/openGroups.fake';
import { openModule } from '@/hmt/stacks/openModule.fake';
import { Serving } from '@/hmt/stacks/Serving';
import type { Church } from '@/server/hmt/church';
import { named, personNamed } from '@/server/hmt/people/state';
import { type Assignment, servingOf } from '@/server/hmt/serving/state';

export const now = new Date('2027-03-10T15:00:00Z');

const instance: ModuleInstance = {
  isBackEnabled: false,
  moduleName: 'Serving',
  renderProfileButton: () => null,
};
export const ServingTab = () => <Serving {...instance} />;

/** By default for Hannah. `press` and the like are in `openGroups.fake.tsx`. */
export async function openServing(options?: Parameters<typeof openModule>[1]) {
  const opened = await openModule(ServingTab, { as: 'Hannah Marsh', now, ...options });
  await settle();
  const church = await opened.server.openChurch();
  const failWrites = (isFailing: boolean) => {
    opened.server.world.switches.hmtCalls = isFailing ? 'writesFail' : 'normal';
  };
  return { ...opened, church, failWrites };
}

/** What somebody does in a position from today on. */
export function turnOf(church: Church, who: string, position: string): Assignment {
  const { assignments, eventPositions, positions } = servingOf(church);
  const { id: personId } = personNamed(church, who);
  const { id: positionId } = named(positions, position);
  const [turn] = assignments.filter(assignment => {
    const place = eventPositions.find(assignment.eventPositionId);
    return (
      assignment.personId === personId &&
      place.positionId === positionId &&
      new Date(place.events[0].end) >= now
    );
  });
  if (!turn) throw new Error(`${who} has no turn in ${position}`);
  return turn;
}
