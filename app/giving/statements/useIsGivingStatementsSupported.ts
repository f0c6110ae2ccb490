import { useState } from 'react';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { useAppSelector } from '@/app/core/store/hooks';
import { getIsGivingStatementsEnabled } from '@/app/design/church/settingsSlice';
import { useClient } from '@/app/giving/graphql/client';
import { getOrgKeyFromActiveTenant } from '@/app/tenant/tenant';

/**
 * Whether giving statements are offered. Takes the last known answer as soon as there is a client, and keeps to it:
 * the screen must not change under the user when a newer one arrives.
 */
export function useIsGivingStatementsSupported(): boolean {
  const client = useClient();
  const organizationKey = useAppSelector(getOrgKeyFromActiveTenant);
  const isEnabled = useAppSelector(getIsGivingStatementsEnabled);
  const [isSupported, setIsSupported] = useState<boolean>();
  if (client && isSupported === undefined) {
    setIsSupported(client.readIsGivingStatementsSupported(organizationKey));
  }
  return supportedFeatures.GIVING_STATEMENTS() && isEnabled && isSupported === true;
}
