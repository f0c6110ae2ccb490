import type { Feature } from '@/app/core/store/feature';
import { ConnectedHMTModuleProvider } from './ConnectedHMTModuleProvider';
import { moduleStacks } from './moduleStacks';

/** The church-management module. */
export const moduleFeature = {
  containers: moduleStacks,
  layers: { aroundTabs: ConnectedHMTModuleProvider },
} satisfies Feature;
