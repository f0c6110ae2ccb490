import './slices';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { ModuleErrorBoundary } from '@/hmt/kit/shell/ModuleErrorBoundary';
import { ModuleShell } from '@/hmt/kit/shell/ModuleShell';
import { PlaceholderScreen } from './PlaceholderScreen';

const PublicNeedsNavigator = createStackNavigator([['ModulePlaceholder', PlaceholderScreen]]);

export const PublicNeeds = (instance: ModuleInstance) => (
  <ModuleErrorBoundary module="publicNeeds">
    <ModuleShell {...instance}>
      <PublicNeedsNavigator />
    </ModuleShell>
  </ModuleErrorBoundary>
);
