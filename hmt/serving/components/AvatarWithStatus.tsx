import type { ReactNode } from 'react';
import { Box } from '@/hmt/kit/primitives/Box';
import type { ShownState } from './assignmentStatus';
import { BasicServingAssignmentStatus } from './ServingAssignmentStatus';

interface Props {
  assignment: ShownState;
  /** The avatar. */
  children: ReactNode;
}

/** The badge overlaps the avatar, and reaches into the room before the text. Without one, the text keeps its place. */
export const AvatarWithStatus = ({ assignment, children }: Props) => (
  <Box alignItems="center" horizontal width={52}>
    {children}
    <Box marginLeft={-8}>
      <BasicServingAssignmentStatus assignment={assignment} />
    </Box>
  </Box>
);
