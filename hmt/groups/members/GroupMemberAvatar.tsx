// The picture of a person in a group, with a badge for leaders. Around their birthday it turns into a cake for a while.
import type { ComponentProps, ReactNode } from 'react';
import type { EntityId } from '@/hmt/core/entities/status';
import { isGroupLeader } from '@/hmt/groups/model/statuses';
import { useIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { useNow } from '@/hmt/kit/format/now';
import { datesAreWithinDayRange } from '@/hmt/kit/format/relativeDates';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { IndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { Box } from '@/hmt/kit/primitives/Box';
import { AnimationPlayer } from './AnimationPlayer';
import { birthdayAnimation } from './birthdayAnimation';
import { IndividualGroupStatusBadge } from './IndividualGroupStatusBadge';
import { useCellVisibilityEffect } from './useCellVisibilityEffect';

interface Props extends Omit<ComponentProps<typeof IndividualAvatar>, 'id' | 'badge'> {
  individualGroupId: EntityId;
  /** Whether the cell around it is in view. */
  isVisible?: boolean;
}

export function GroupMemberAvatar({ individualGroupId, isVisible = false, diameter = 40, ...avatar }: Props) {
  const { individual, status } = useIndividualGroup(individualGroupId) ?? {};
  const isReadOnly = useNavigationParam('readOnly', false);
  const now = useNow();
  const birthday = individual?.birthday;
  const badge = isGroupLeader(status) && (
    <IndividualGroupStatusBadge individualGroupId={individualGroupId} variant="icon" />
  );
  const picture = <IndividualAvatar {...avatar} badge={badge} diameter={diameter} id={individual?.id} />;
  if (isReadOnly || !birthday || !datesAreWithinDayRange(now, birthday)) return picture;
  return (
    // A list's cells are recycled, and each person has a celebration of their own.
    <Celebration key={individualGroupId} diameter={diameter} isVisible={isVisible}>
      {picture}
    </Celebration>
  );
}

interface CelebrationProps {
  isVisible: boolean;
  diameter: number;
  children: ReactNode;
}

function Celebration({ isVisible, diameter, children }: CelebrationProps) {
  const size = diameter - 4;
  if (!useCellVisibilityEffect(isVisible)) return children;
  return (
    <Box center height={diameter} width={diameter}>
      <AnimationPlayer animation={birthdayAnimation} height={size} width={size} />
    </Box>
  );
}

/** For lists that scroll sideways. */
export const GroupMemberAvatarCell = ({ id, isVisible }: { id: EntityId; isVisible?: boolean }) => (
  <GroupMemberAvatar includeName individualGroupId={id} isVisible={isVisible} />
);
