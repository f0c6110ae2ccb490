// The state of an assignment, as a round badge or as a pill with a text.
import { Color } from '@/hmt/core/host/colors';
import { useModuleSelector } from '@/hmt/core/store/context';
import { StatusIcon } from '@/hmt/kit/controls/StatusIcon';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { servingAssignmentModule } from '@/hmt/serving/model/servingAssignmentModule';
import {
  type ShownState,
  useServingAssignmentStatusColors,
  useServingAssignmentStatusLabel,
} from './assignmentStatus';

interface Props {
  variant?: 'badge' | 'label';
}

/** Renders nothing for a status without a badge. */
export function BasicServingAssignmentStatus({
  assignment,
  variant = 'badge',
}: Props & { assignment: ShownState }) {
  const colors = useServingAssignmentStatusColors(assignment);
  const text = useServingAssignmentStatusLabel(assignment);
  if (!colors) return null;
  const isBadge = variant === 'badge';
  const icon = (
    <StatusIcon
      backgroundColor={colors.iconBg}
      diameter={isBadge ? 28 : 18}
      fill={Color.white}
      iconDiameter={isBadge ? 18 : 12}
      name={colors.icon}
    />
  );
  // Only the badge of somebody who has checked in has no text.
  const name = {
    accessibilityLabel: text || 'Checked in',
    accessibilityRole: 'image',
    accessible: true,
  } as const;
  if (isBadge) return <Box {...name}>{icon}</Box>;
  return (
    <Box backgroundColor={colors.labelBg} borderRadius={16} center horizontal padding="sm" {...name}>
      {icon}
      <KitText color={colors.labelColor} marginLeft="xs" type="text10">
        {text}
      </KitText>
    </Box>
  );
}

/** Shows the status of a stored assignment. */
export function ServingAssignmentStatus({ assignmentId, ...props }: Props & { assignmentId: string }) {
  const assignment = useModuleSelector(servingAssignmentModule.entitySelector(assignmentId));
  return assignment && <BasicServingAssignmentStatus {...props} assignment={assignment} />;
}
