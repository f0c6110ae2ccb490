// The picture of a person in a group, with a badge for leaders. Around their birthday it turns into a cake for a while.
import { type ComponentProps, type ReactNode, useState } from 'react';
import type { EntityId } from '@/hmt/core/entities/status';
import { isGroupLeader } from '@/hmt/groups/model/statuses';
import { type JoinedIndividualGroup, useIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { datesAreWithinDayRange, useToday } from '@/hmt/kit/format/relativeDates';
import { BasicIndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { Box } from '@/hmt/kit/primitives/Box';
import { useTimeout } from '@/lib/hooks/useTimeout';
import { Lottie } from '@/platform/ui/lottie';
import { birthdayAnimation } from './birthdayAnimation';
import { IndividualGroupStatusBadge } from './IndividualGroupStatusBadge';

interface Props extends Omit<ComponentProps<typeof BasicIndividualAvatar>, 'individual' | 'badge'> {
  membership: JoinedIndividualGroup | null;
  /** Where somebody is picked, nobody is celebrated. */
  isReadOnly?: boolean;
  /** Whether the cell around it is in view. */
  isVisible?: boolean;
}

/** Renders nothing while the person isn't in the store. */
export function GroupMemberAvatar({
  membership,
  isReadOnly = false,
  isVisible = false,
  diameter = 40,
  ...avatar
}: Props) {
  const today = useToday();
  if (!membership?.individual) return null;
  const { id, individual, status } = membership;
  const { birthday } = individual;
  const badge = isGroupLeader(status) && (
    <IndividualGroupStatusBadge membership={membership} variant="icon" />
  );
  const picture = (
    <BasicIndividualAvatar {...avatar} badge={badge} diameter={diameter} individual={individual} />
  );
  if (isReadOnly || !birthday || !datesAreWithinDayRange(today, birthday)) return picture;
  return (
    // A list's cells are recycled, and each person has a celebration of their own.
    <Celebration key={id} diameter={diameter} isVisible={isVisible}>
      {picture}
    </Celebration>
  );
}

const CELEBRATION_MS = 10_000;

/** True once in a cell's life, for a while from the first time that it is in view. */
function useIsCelebrating(isVisible: boolean): boolean {
  const [hasStarted, setHasStarted] = useState(isVisible);
  const [hasEnded, setHasEnded] = useState(false);
  if (isVisible && !hasStarted) setHasStarted(true);
  useTimeout(() => setHasEnded(true), CELEBRATION_MS, hasStarted);
  return hasStarted && !hasEnded;
}

interface CelebrationProps {
  isVisible: boolean;
  diameter: number;
  children: ReactNode;
}

function Celebration({ isVisible, diameter, children }: CelebrationProps) {
  const size = diameter - 4;
  if (!useIsCelebrating(isVisible)) return children;
  return (
    <Box center height={diameter} width={diameter}>
      <Lottie autoPlay loop source={birthdayAnimation} style={{ width: size, height: size }} />
    </Box>
  );
}

/** For lists that scroll sideways. */
export const GroupMemberAvatarCell = ({ id, isVisible }: { id: EntityId; isVisible?: boolean }) => (
  <GroupMemberAvatar includeName isVisible={isVisible} membership={useIndividualGroup(id)} />
);
