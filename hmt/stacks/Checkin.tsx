import './slices';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { ModuleErrorBoundary } from '@/hmt/kit/shell/ModuleErrorBoundary';
import { ModuleShell } from '@/hmt/kit/shell/ModuleShell';
import { PlaceholderScreen } from './PlaceholderScreen';

const CheckinNavigator = createStackNavigator([['ModulePlaceholder', PlaceholderScreen]]);

export const Checkin = (instance: ModuleInstance) => (
  <ModuleErrorBoundary module="checkin">
    <ModuleShell {...instance} ignoreLoadingState>
      <CheckinNavigator />
    </ModuleShell>
  </ModuleErrorBoundary>
);
