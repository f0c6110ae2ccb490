// The `actions` of records: what the viewer may do with them.
import type { EntityAction } from '@/hmt/core/apiTypes/entityActions';
import { Refusal } from './refusal';

/** The reasons are codes that screens know, such as "HAS_ACTIVE_SWAP_REQUEST". */
export const action = (allowed: boolean, ...reasons: string[]): Required<EntityAction> => ({
  allowed,
  reasons,
});

/** Guards a route by the same actions that replies carry. */
export function demand<Name extends string>(actions: Record<Name, EntityAction>, name: NoInfer<Name>): void {
  if (!actions[name].allowed) throw new Refusal('FORBIDDEN', `"${name}" is not allowed`);
}
