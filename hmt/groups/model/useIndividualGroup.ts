import { useMemo } from 'react';
import type { EntityId } from '@/hmt/core/entities/status';
import { groupModule } from '@/hmt/core/records/groupModule';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { individualGroupModule } from './individualGroupModule';

/** The membership with its group and person, or null while it isn't stored. */
export function useIndividualGroup(id: EntityId | null | undefined) {
  const membership = useModuleSelector(individualGroupModule.entitySelector(id));
  const group = useModuleSelector(groupModule.entitySelector(membership?.groupId ?? 0));
  const individual = useModuleSelector(individualModule.entitySelector(membership?.individualId ?? 0));
  return useMemo(() => membership && { ...membership, group, individual }, [membership, group, individual]);
}

export type JoinedIndividualGroup = NonNullable<ReturnType<typeof useIndividualGroup>>;
