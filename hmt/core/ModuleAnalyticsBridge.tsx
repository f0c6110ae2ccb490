// Hands the module's analytics events to the host, with the ids that each event carries.
import { useEffect } from 'react';
import { organizationSelectors } from '@/hmt/core/auth/organization';
import { AppConfig } from '@/hmt/core/host/AppConfig';
import type { HostValues } from '@/hmt/core/host/contexts';
import { useCurrentUserId } from '@/hmt/core/records/currentUser';
import { useModuleSelector } from '@/hmt/core/store/context';

export function ModuleAnalyticsBridge({ sendAnalyticsEvent }: Pick<HostValues, 'sendAnalyticsEvent'>) {
  const currentUserId = useCurrentUserId();
  const organizationId = useModuleSelector(organizationSelectors.get)?.id;
  useEffect(() => {
    AppConfig.sendAnalyticsEvent = (name, entityId, attributes = {}, metrics) => {
      const ids = { UUID: entityId, HMTOrgId: organizationId, HMTIndividualId: currentUserId };
      const known = Object.entries(ids).flatMap(([key, id]) => (id ? [[key, String(id)]] : []));
      sendAnalyticsEvent({
        event: `HMTModule.${name}`,
        attributes: { ...attributes, ...Object.fromEntries(known) },
        metrics,
      });
    };
  }, [sendAnalyticsEvent, currentUserId, organizationId]);
  return null;
}
