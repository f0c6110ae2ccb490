// What somebody who can't serve may do instead of declining.
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useModuleSelector } from '@/hmt/core/store/context';
import { IconTile } from '@/hmt/kit/controls/IconTile';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Box } from '@/hmt/kit/primitives/Box';
import {
  assignmentCanFindReplacement,
  assignmentHasPendingReplacement,
  assignmentHasPendingSwap,
} from '@/hmt/serving/components/assignmentStatus';
import { MessageSchedulerButton } from '@/hmt/serving/components/MessageSchedulerButton';
import { servingAssignmentModule } from '@/hmt/serving/model/servingAssignmentModule';
import { ServingRoute } from '@/hmt/serving/routes';

export function DeclineAssignmentOptions({ assignmentId }: { assignmentId: string }) {
  const assignment = useModuleSelector(servingAssignmentModule.entitySelector(assignmentId));
  const findSwap = useRoute(ServingRoute.SwapAssignment, { assignmentId });
  const findReplacement = useRoute(ServingRoute.FindReplacementRecipients, { assignmentId });
  if (!assignment) return null;
  const canFind = assignmentCanFindReplacement(assignment);
  const isSwapPending = assignmentHasPendingSwap(assignment);
  const isReplacementPending = assignmentHasPendingReplacement(assignment);
  return (
    <Box horizontal justifyContent="space-evenly" padding>
      {canFind && !isReplacementPending && (
        <Tile>
          <IconTile
            disabled={isSwapPending}
            iconName="Swap2"
            label={isSwapPending ? 'Swap Pending...' : 'Swap With Someone'}
            onPress={findSwap}
            testID="swapAssignmentButton"
          />
        </Tile>
      )}
      {canFind && !isSwapPending && (
        <Tile>
          <IconTile
            disabled={isReplacementPending}
            iconName="Replace"
            iconSize={24}
            label={isReplacementPending ? 'Replacement Pending...' : 'Find A Replacement'}
            onPress={findReplacement}
            testID="findReplacementButton"
          />
        </Tile>
      )}
      <Tile>
        <MessageSchedulerButton
          assignmentId={assignmentId}
          scheduleId={assignment.scheduleId}
          testID="messageSchedulerButton"
          variant="full"
        />
      </Tile>
    </Box>
  );
}

const Tile = ({ children }: { children: ReactNode }) => (
  <Box flex horizontal marginHorizontal="xs" style={styles.tile}>
    {children}
  </Box>
);

const styles = StyleSheet.create({ tile: { maxWidth: 96 } });
