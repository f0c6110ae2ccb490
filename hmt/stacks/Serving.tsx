import './slices';
import { useEffect } from 'react';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { useCurrentUserId } from '@/hmt/core/records/currentUser';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { useNavigationPopToTop } from '@/hmt/kit/navigation/hooks';
import { lazyScreen } from '@/hmt/kit/navigation/lazyScreen';
import { stackModalOptions } from '@/hmt/kit/navigation/routes';
import { ModuleErrorBoundary } from '@/hmt/kit/shell/ModuleErrorBoundary';
import { ModuleShell } from '@/hmt/kit/shell/ModuleShell';
import { ServingAssignmentsScreen } from '@/hmt/serving/list/ServingAssignmentsScreen';
import { ServingRoute } from '@/hmt/serving/routes';

const ServingAssignmentsCalendarScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/calendar/ServingAssignmentsCalendarScreen'))
      .ServingAssignmentsCalendarScreen,
);
const ServingAssignmentScreen = lazyScreen(
  async () => (await import('@/hmt/serving/assignment/ServingAssignmentScreen')).ServingAssignmentScreen,
);
const ServingDeclineAssignmentScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/assignment/ServingDeclineAssignmentScreen')).ServingDeclineAssignmentScreen,
);
const ServingSwapRequestScreen = lazyScreen(
  async () => (await import('@/hmt/serving/assignment/ServingSwapRequestScreen')).ServingSwapRequestScreen,
);
const ServingReplacementRequestScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/assignment/ServingReplacementRequestScreen'))
      .ServingReplacementRequestScreen,
);
const ServingBlockoutDateScreen = lazyScreen(
  async () => (await import('@/hmt/serving/blockout/ServingBlockoutDateScreen')).ServingBlockoutDateScreen,
);
const ServingMessageSchedulerScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/assignment/ServingMessageSchedulerScreen')).ServingMessageSchedulerScreen,
);
const ServingSwapAssignmentScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/requests/ServingSwapAssignmentScreen')).ServingSwapAssignmentScreen,
);
const ServingSwapAssignmentRecipientsScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/requests/ServingSwapAssignmentRecipientsScreen'))
      .ServingSwapAssignmentRecipientsScreen,
);
const ServingSwapAssignmentMessageScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/requests/ServingSwapAssignmentMessageScreen'))
      .ServingSwapAssignmentMessageScreen,
);
const ServingFindReplacementRecipientsScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/requests/ServingFindReplacementRecipientsScreen'))
      .ServingFindReplacementRecipientsScreen,
);
const ServingFindReplacementMessageScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/requests/ServingFindReplacementMessageScreen'))
      .ServingFindReplacementMessageScreen,
);
const ServingPreferencesScreen = lazyScreen(
  async () => (await import('@/hmt/serving/preferences/ServingPreferencesScreen')).ServingPreferencesScreen,
);
const ServingFamilyFilterScreen = lazyScreen(
  async () => (await import('@/hmt/serving/list/ServingFamilyFilterScreen')).ServingFamilyFilterScreen,
);
const ServingIndividualAvailabilityScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/preferences/ServingIndividualAvailabilityScreen'))
      .ServingIndividualAvailabilityScreen,
);
const ServingServicePlanScreen = lazyScreen(
  async () => (await import('@/hmt/serving/plan/ServingServicePlanScreen')).ServingServicePlanScreen,
);
const ServingScheduleScreen = lazyScreen(
  async () => (await import('@/hmt/serving/schedule/ServingScheduleScreen')).ServingScheduleScreen,
);
const ServingEditIndividualPositionTimesScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/preferences/ServingEditIndividualPositionTimesScreen'))
      .ServingEditIndividualPositionTimesScreen,
);
const ServingOpenPositionsScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/openPositions/ServingOpenPositionsScreen')).ServingOpenPositionsScreen,
);
const ServingOpenPositionScreen = lazyScreen(
  async () =>
    (await import('@/hmt/serving/openPositions/ServingOpenPositionScreen')).ServingOpenPositionScreen,
);

/** The deeper screens show records of the person who opened them. */
function PopWhenPersonChanges() {
  const currentUserId = useCurrentUserId();
  const popToTop = useNavigationPopToTop();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another person pops the stack.
  useEffect(popToTop, [currentUserId]);
  return null;
}

const ServingNavigator = createStackNavigator(
  [
    [ServingRoute.Assignments, ServingAssignmentsScreen],
    [ServingRoute.AssignmentsCalendar, ServingAssignmentsCalendarScreen],
    [ServingRoute.Assignment, ServingAssignmentScreen, stackModalOptions],
    [ServingRoute.DeclineAssignment, ServingDeclineAssignmentScreen, stackModalOptions],
    [ServingRoute.SwapRequest, ServingSwapRequestScreen, stackModalOptions],
    [ServingRoute.ReplacementRequest, ServingReplacementRequestScreen, stackModalOptions],
    [ServingRoute.BlockoutDate, ServingBlockoutDateScreen],
    [ServingRoute.MessageScheduler, ServingMessageSchedulerScreen],
    [ServingRoute.SwapAssignment, ServingSwapAssignmentScreen],
    [ServingRoute.SwapAssignmentRecipients, ServingSwapAssignmentRecipientsScreen],
    [ServingRoute.SwapAssignmentMessage, ServingSwapAssignmentMessageScreen],
    [ServingRoute.FindReplacementRecipients, ServingFindReplacementRecipientsScreen],
    [ServingRoute.FindReplacementMessage, ServingFindReplacementMessageScreen],
    [ServingRoute.ServingPreferences, ServingPreferencesScreen],
    [ServingRoute.FamilyFilter, ServingFamilyFilterScreen, stackModalOptions],
    [ServingRoute.IndividualAvailability, ServingIndividualAvailabilityScreen],
    [ServingRoute.ServicePlan, ServingServicePlanScreen],
    [ServingRoute.Schedule, ServingScheduleScreen],
    [ServingRoute.EditIndividualPositionTimes, ServingEditIndividualPositionTimesScreen],
    [ServingRoute.OpenPositions, ServingOpenPositionsScreen],
    [ServingRoute.OpenPosition, ServingOpenPositionScreen, stackModalOptions],
  ],
  PopWhenPersonChanges,
);

export const Serving = (instance: ModuleInstance) => (
  <ModuleErrorBoundary module="serving">
    <ModuleShell ignoreLoadingState {...instance}>
      <ServingNavigator />
    </ModuleShell>
  </ModuleErrorBoundary>
);
