// A group in a list of groups, with the user's status in it.
import type { ComponentProps } from 'react';
import type { EntityId } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { IndividualGroupStatusBadge } from '@/hmt/groups/members/IndividualGroupStatusBadge';
import { type JoinedIndividualGroup, useIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { Cell } from '@/hmt/kit/cells/Cell';
import { CheckableAvatar } from '@/hmt/kit/people/CheckableAvatar';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { useNavigateToIndividualGroup } from './groupHistory';

interface AvatarProps extends Omit<ComponentProps<typeof CheckableAvatar>, 'image' | 'fallback' | 'variant'> {
  membership: JoinedIndividualGroup | null;
}

export function IndividualGroupAvatar({ membership, diameter = 56, ...avatar }: AvatarProps) {
  return (
    <CheckableAvatar
      {...avatar}
      diameter={diameter}
      fallback={<IconButton diameter={24} fill={Color.secondaryText} name="GroupsFilled" />}
      image={membership?.group?.images?.thumbnail}
      variant="square"
    />
  );
}

/** The id is that of a membership, also of one without a status. */
export function IndividualGroupCell({ id }: { id: EntityId }) {
  const membership = useIndividualGroup(id);
  const open = useNavigateToIndividualGroup(id);
  return (
    <Cell
      leftContent={<IndividualGroupAvatar membership={membership} />}
      onPress={open}
      subtext={<IndividualGroupStatusBadge membership={membership} />}
      text={membership?.group?.name}
    />
  );
}
