import { useEffect } from 'react';
import { GroupRoute } from '@/hmt/groups/routes';
import { useNavigation, useNavigationParams } from '@/hmt/kit/navigation/hooks';
import type { ModuleRouteName } from '@/hmt/kit/navigation/routes';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

interface Options {
  groupId: number;
  /** The route of the calling screen, to which the list of members returns. */
  route: ModuleRouteName;
  /** The param of that route in which the choice comes back. No two pickers of a screen may share it. */
  param: string;
  title: string;
  onSelected(individualId: number): void;
  currentlySelectedId?: number | null;
}

/** Returns a press handler that opens the group's members, to pick one. */
export function useSelectGroupMember({
  groupId,
  route,
  param,
  title,
  onSelected,
  currentlySelectedId,
}: Options): () => void {
  const { setParams } = useNavigation();
  const params = useNavigationParams() as Record<string, unknown> | undefined;
  const selectedId = params?.[param] as number | null | undefined;
  const takeSelection = useStableCallback((individualId: number) => {
    onSelected(individualId);
    // Otherwise it would be delivered again.
    setParams({ [param]: null });
  });
  useEffect(() => {
    if (selectedId) takeSelection(selectedId);
  }, [selectedId, takeSelection]);

  const openMembers = useRoute(GroupRoute.GroupMembers, {
    groupId,
    readOnly: true,
    title,
    onIndividualSelectedOptions: { route, param, currentlySelectedId },
  });
  return () => void openMembers();
}
