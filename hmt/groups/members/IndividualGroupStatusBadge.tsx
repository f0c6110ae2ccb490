// A person's status in a group, as an icon, a label or both.
import { IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';
import type { JoinedIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { StatusIcon } from '@/hmt/kit/controls/StatusIcon';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { mapIndividualGroupStatus, useIndividualGroupStatusColors } from './statusLook';

interface Props {
  membership: JoinedIndividualGroup | null;
  variant?: 'full' | 'icon' | 'label';
}

const HEIGHT = 16;

/** Renders nothing for somebody who has nothing to do with the group, unless it is full. */
export function IndividualGroupStatusBadge({ membership, variant = 'full' }: Props) {
  const look = useIndividualGroupStatusColors(membership);
  if (!look) return null;
  const icon = (
    <StatusIcon
      backgroundColor={look.iconBg}
      diameter={HEIGHT}
      iconDiameter={look.iconDiameter}
      name={look.icon}
    />
  );
  if (variant === 'icon') return icon;
  return (
    <Box
      alignItems="center"
      alignSelf="flex-start"
      backgroundColor={look.labelBg}
      borderRadius={HEIGHT / 2}
      height={HEIGHT}
      horizontal
    >
      {variant === 'full' && icon}
      <KitText color={look.labelColor} paddingHorizontal={6} type="text12">
        {mapIndividualGroupStatus(membership)}
      </KitText>
    </Box>
  );
}

/** Tells the user that their request to join hasn't been answered. */
export function PendingRequestBadge({ membership }: Pick<Props, 'membership'>) {
  if (membership?.status !== IndividualGroupStatus.Requesting) return null;
  return (
    <Box center horizontal paddingTop="sm">
      <IndividualGroupStatusBadge membership={membership} />
    </Box>
  );
}
