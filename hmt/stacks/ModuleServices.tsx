// What runs in the background while the church has the module: its sign-in and its analytics.
import './slices';
import { ModuleAuthSync } from '@/hmt/core/auth/ModuleAuthSync';
import { useHMTModuleContext } from '@/hmt/core/host/contexts';
import { ModuleAnalyticsBridge } from '@/hmt/core/ModuleAnalyticsBridge';
import { ModuleStoreProvider } from '@/hmt/core/store/ModuleStoreProvider';

export const ModuleServices = () => (
  <ModuleStoreProvider>
    <ModuleAuthSync />
    <ModuleAnalyticsBridge sendAnalyticsEvent={useHMTModuleContext().sendAnalyticsEvent} />
  </ModuleStoreProvider>
);
