import { defaultModuleState, type ModuleMeta } from '@/hmt/core/entities/status';

/** The meta of a list without entries, for one that is fed from elsewhere. */
export const mockMeta = (properties: Partial<ModuleMeta>): ModuleMeta => ({
  ...defaultModuleState,
  ...properties,
});
