// Signs the module in whenever the host's user or church changes, and when the phone is back online.
import { useEffect } from 'react';
import { useHMTModuleContext } from '@/hmt/core/host/contexts';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { network } from '@/platform/network';
import { login, loginIfNeeded, logout } from './signIn';

export function ModuleAuthSync() {
  const dispatch = useModuleDispatch();
  const { isSignedIn, userKey, organization } = useHMTModuleContext();
  const { key, hmt } = organization;
  const { tenantUrl } = hmt;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another user or church signs in anew.
  useEffect(() => {
    if (isSignedIn) void dispatch(login, tenantUrl);
    else void dispatch(logout, tenantUrl);
  }, [dispatch, isSignedIn, tenantUrl, userKey, key]);

  useEffect(() => {
    let wasOffline = false;
    return network.subscribe(isConnected => {
      if (isConnected && wasOffline) void dispatch(loginIfNeeded, tenantUrl);
      wasOffline = !isConnected;
    });
  }, [dispatch, tenantUrl]);
  return null;
}
