import { useHMTModuleInstanceContext } from '@/hmt/core/host/contexts';
import { ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';

/** A header with the name of the module as its title. */
export const ModuleHeader = (props: Omit<ScreenHeaderProps, 'title'>) => (
  <ScreenHeader {...props} title={useHMTModuleInstanceContext().moduleName} />
);
