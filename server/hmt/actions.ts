// The `actions` of records: what the viewer may do with them.
import type { EntityAction } from '@/hmt/core/apiTypes/entityActions';
import { Refusal } from './refusal';

/** The reasons are codes that screens know, such as "HAS_ACTIVE_SWAP_REQUEST". */
export const action = (allowed: boolean, ...reasons: string[]): Required<EntityAction> => ({
  allowed,
  reasons,
});

/** Guards a route by the same actions that replies carry. The app offers only what was allowed when it last asked. */
export function demand<Name extends string>(actions: Record<Name, EntityAction>, name: NoInfer<Name>): void {
  if (!actions[name].allowed) throw new Refusal('FORBIDDEN', 'You are no longer allowed to do this.');
}
