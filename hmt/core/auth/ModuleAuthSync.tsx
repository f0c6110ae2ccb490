// Signs the module in whenever the host's user or church changes.
import { useEffect } from 'react';
import { useHMTModuleContext } from '@/hmt/core/host/contexts';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { login, logout } from './signIn';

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
  return null;
}
