import type { ServingEvent } from '@/hmt/core/apiTypes/servingRecords';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { ServingRoute } from '@/hmt/serving/routes';
import { AssociatedTimesSection } from './AssociatedTimesSection';
import { CardSection } from './CardSection';
import { PositionFilesSection } from './PositionFilesSection';
import { LinkCell, ScheduleCell } from './ScheduleCell';
import { BasicServingAssignmentStatus } from './ServingAssignmentStatus';
import { ServingAssignmentSummary, type ShownAssignment } from './ServingAssignmentSummary';

/** The body of the screens that show one assignment. */
export function ServingAssignmentDetails({ assignment }: { assignment: ShownAssignment }) {
  const { event, eventPositionId, schedule, scheduleId } = assignment;
  return (
    <ScreenScrollView padBottom>
      <CardSection marginTop={32}>
        <Box alignItems="center" marginTop={-16} minHeight={32}>
          <BasicServingAssignmentStatus assignment={assignment} variant="label" />
        </Box>
        <Box paddingTop>
          <ServingAssignmentSummary assignment={assignment} />
        </Box>
      </CardSection>
      <CardSection>
        <ScheduleCell scheduleId={scheduleId} />
        {event.servicePlanId ? (
          <>
            <Divider isInset />
            <PlanCell servicePlanId={event.servicePlanId} start={event.start} />
          </>
        ) : null}
      </CardSection>
      <AssociatedTimesSection associatedTimes={schedule?.associatedTimes} />
      <PositionFilesSection eventPositionId={eventPositionId} />
    </ScreenScrollView>
  );
}

const PlanCell = ({ servicePlanId, start }: Required<Pick<ServingEvent, 'servicePlanId' | 'start'>>) => (
  <LinkCell onPress={useRoute(ServingRoute.ServicePlan, { servicePlanId, start })} text="View Plan" />
);
