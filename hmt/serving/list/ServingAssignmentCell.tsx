// The row of an assignment. A swipe accepts or declines it.
import { memo, useEffect, useRef } from 'react';
import { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import type { EntityId } from '@/hmt/core/entities/status';
import { useModuleSelector } from '@/hmt/core/store/context';
import { Cell } from '@/hmt/kit/cells/Cell';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { formatDate, OWN_OFFSET, shortTimeFormat } from '@/hmt/kit/format/dates';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { SwipeableRow, type SwipeableRowHandle } from '@/hmt/kit/swipe/SwipeableRow';
import { AvatarWithStatus } from '@/hmt/serving/components/AvatarWithStatus';
import { FamilyAvatar } from '@/hmt/serving/components/FamilyAvatar';
import { BasicServingAssignmentStatus } from '@/hmt/serving/components/ServingAssignmentStatus';
import { useServingAssignmentSwipeActions } from '@/hmt/serving/components/useServingAssignmentSwipeActions';
import { familyFilterSelectors } from '@/hmt/serving/model/familyFilter';
import { type StoredAssignment, servingAssignmentModule } from '@/hmt/serving/model/servingAssignmentModule';
import { ServingRoute } from '@/hmt/serving/routes';
import { pluralize } from '@/lib/pluralize';

interface Props {
  /** The id of a stored assignment. */
  id: EntityId;
  /** Called after a swipe has answered it. The Serve screen's own lists reload by themselves. */
  onAnswered?: () => void;
}

/** Renders nothing while the assignment isn't in the store. */
export function ServingAssignmentCell({ id, onAnswered }: Props) {
  const assignment = useModuleSelector(servingAssignmentModule.entitySelector(id));
  return assignment && <Row assignment={assignment} onAnswered={onAnswered} />;
}

/** Opens the request through which the assignment is offered, or the assignment. */
function useOpenAssignment({ id, assignmentSwapId, replacementId }: StoredAssignment) {
  const openAssignment = useRoute(ServingRoute.Assignment, { id });
  const openSwap = useRoute(ServingRoute.SwapRequest, { id: assignmentSwapId ?? 0 });
  const openReplacement = useRoute(ServingRoute.ReplacementRequest, { id: replacementId ?? 0 });
  if (replacementId) return openReplacement;
  return assignmentSwapId ? openSwap : openAssignment;
}

/** Such as "+2 other times", if the same people serve several times. */
function getOtherTimes(schedule: StoredAssignment['schedule']): string | null {
  const others = (schedule?.events?.length ?? 0) - 1;
  return schedule?.samePeopleServeAllTimes && others > 0
    ? `+${others} other ${pluralize('time', others)}`
    : null;
}

interface RowProps extends Pick<Props, 'onAnswered'> {
  assignment: StoredAssignment;
}

/** Lists also tell their cells where they are, which changes with the other rows. */
const Row = memo(function Row({ assignment, onAnswered }: RowProps) {
  const { id, event, position, schedule, status, volunteer } = assignment;
  const hasFamilyFilter = useModuleSelector(familyFilterSelectors.hasFamilyFilter);
  const row = useCloseOnChange(status);
  const open = useOpenAssignment(assignment);
  const isDeclined = status === AssignmentStatus.Declined;
  return (
    <SwipeableRow ref={row} widthOffset={16} {...useServingAssignmentSwipeActions(assignment, onAnswered)}>
      <Cell
        activeType="opacity"
        appearDisabled={isDeclined}
        elevation={1}
        leftContent={
          hasFamilyFilter ? (
            <AvatarWithStatus assignment={assignment}>
              <FamilyAvatar id={volunteer.individual} />
            </AvatarWithStatus>
          ) : (
            // Without a badge, the text keeps its place.
            <Box width={28}>
              <BasicServingAssignmentStatus assignment={assignment} />
            </Box>
          )
        }
        marginHorizontal
        marginVertical="xs"
        onPress={open}
        rightContent={<CalendarDateTile date={event.start} rounded zone={OWN_OFFSET} />}
        subtext={[formatDate(event.start, `EEEE, ${shortTimeFormat}`, OWN_OFFSET), getOtherTimes(schedule)]}
        testID={`servingAssignment-${id}`}
        text={
          <KitText textDecorationLine={isDeclined ? 'line-through' : undefined} type="text7">
            {position.name}
          </KitText>
        }
      />
    </SwipeableRow>
  );
});

/** An answered assignment has other actions, and may still be in its place. */
function useCloseOnChange(status: AssignmentStatus) {
  const row = useRef<SwipeableRowHandle>(null);
  const shown = useRef(status);
  useEffect(() => {
    if (shown.current !== status) void row.current?.close();
    shown.current = status;
  }, [status]);
  return row;
}
