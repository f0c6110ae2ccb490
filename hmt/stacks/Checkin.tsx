import './slices';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { CheckinFamilyMembersScreen } from '@/hmt/events/checkin/family/CheckinFamilyMembersScreen';
import { RestartOnNewDay } from '@/hmt/events/checkin/RestartOnNewDay';
import { CheckinRoute } from '@/hmt/events/checkin/routes';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { lazyScreen } from '@/hmt/kit/navigation/lazyScreen';
import { ModuleErrorBoundary } from '@/hmt/kit/shell/ModuleErrorBoundary';
import { ModuleShell } from '@/hmt/kit/shell/ModuleShell';

const TextNotificationsScreen = lazyScreen(
  async () =>
    (await import('@/hmt/events/checkin/recipients/TextNotificationsScreen')).TextNotificationsScreen,
);
const PrecheckSuccessScreen = lazyScreen(
  async () => (await import('@/hmt/events/checkin/success/PrecheckSuccessScreen')).PrecheckSuccessScreen,
);
const CheckinSuccessScreen = lazyScreen(
  async () => (await import('@/hmt/events/checkin/success/CheckinSuccessScreen')).CheckinSuccessScreen,
);

const CheckinNavigator = createStackNavigator(
  [
    [CheckinRoute.FamilyMembers, CheckinFamilyMembersScreen],
    [CheckinRoute.TextNotifications, TextNotificationsScreen],
    [CheckinRoute.PrecheckSuccess, PrecheckSuccessScreen, undefined, { gestureEnabled: false }],
    [CheckinRoute.CheckinSuccess, CheckinSuccessScreen],
  ],
  RestartOnNewDay,
);

export const Checkin = (instance: ModuleInstance) => (
  <ModuleErrorBoundary module="checkin">
    <ModuleShell {...instance} ignoreLoadingState>
      <CheckinNavigator />
    </ModuleShell>
  </ModuleErrorBoundary>
);
