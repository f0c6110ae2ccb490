import './slices';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { ModuleErrorBoundary } from '@/hmt/kit/shell/ModuleErrorBoundary';
import { ModuleShell } from '@/hmt/kit/shell/ModuleShell';
import { PlaceholderScreen } from './PlaceholderScreen';

const GroupsNavigator = createStackNavigator([['ModulePlaceholder', PlaceholderScreen]]);

export const Groups = (instance: ModuleInstance) => (
  <ModuleErrorBoundary module="groups">
    <ModuleShell {...instance}>
      <GroupsNavigator />
    </ModuleShell>
  </ModuleErrorBoundary>
);
