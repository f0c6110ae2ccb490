import './slices';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { ModuleErrorBoundary } from '@/hmt/kit/shell/ModuleErrorBoundary';
import { ModuleShell } from '@/hmt/kit/shell/ModuleShell';
import { PlaceholderScreen } from './PlaceholderScreen';

const ServingNavigator = createStackNavigator([['ModulePlaceholder', PlaceholderScreen]]);

export const Serving = (instance: ModuleInstance) => (
  <ModuleErrorBoundary module="serving">
    <ModuleShell {...instance} ignoreLoadingState>
      <ServingNavigator />
    </ModuleShell>
  </ModuleErrorBoundary>
);
