// Surrounds one mounted stack of the module with what its screens need, and holds them back while the module's
// sign-in runs or has failed.
import { type ReactNode, useMemo } from 'react';
import { appAuthSelectors } from '@/hmt/core/auth/appAuth';
import { ApiStatus } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { HMTModuleInstanceContext, type ModuleInstance } from '@/hmt/core/host/contexts';
import { appConfigSelectors } from '@/hmt/core/store/appConfig';
import { useModuleSelector } from '@/hmt/core/store/context';
import { ModuleStoreProvider } from '@/hmt/core/store/ModuleStoreProvider';
import { ModuleHeader } from '@/hmt/kit/header/ModuleHeader';
import { PortalHost, PortalProvider } from '@/hmt/kit/modal/Portal';
import { Box } from '@/hmt/kit/primitives/Box';
import { Fade } from '@/hmt/kit/primitives/Fade';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { BottomBarProvider } from '@/hmt/kit/toast/bottomBars';
import { Notification } from '@/hmt/kit/toast/Notification';
import { AuthFailureView } from './AuthFailureView';

interface GateProps {
  /** Shows the screens even if sign-in failed. */
  ignoreAuthFailure?: boolean;
  /** Shows the screens while sign-in runs, and without a token. */
  ignoreLoadingState?: boolean;
  children: ReactNode;
}

export function ModuleShell({
  isBackEnabled,
  moduleName,
  renderProfileButton,
  ...gate
}: ModuleInstance & GateProps) {
  const instance = useMemo(
    () => ({ isBackEnabled, moduleName, renderProfileButton }),
    [isBackEnabled, moduleName, renderProfileButton],
  );
  return (
    <PortalProvider>
      <ModuleStoreProvider>
        <HMTModuleInstanceContext value={instance}>
          <Gate {...gate} />
        </HMTModuleInstanceContext>
      </ModuleStoreProvider>
    </PortalProvider>
  );
}

const running: ApiStatus[] = [ApiStatus.NotStarted, ApiStatus.Loading, ApiStatus.Refreshing];

function Gate({ ignoreAuthFailure = false, ignoreLoadingState = false, children }: GateProps) {
  const status = useModuleSelector(appAuthSelectors.get('status'));
  const { accessToken } = useModuleSelector(appConfigSelectors.getKey('tokens'));
  if (status === ApiStatus.Failure && !ignoreAuthFailure) return <FailedSignIn />;
  const isStarting = status === ApiStatus.Loading || status === ApiStatus.NotStarted;
  if (ignoreLoadingState || (accessToken && !isStarting)) {
    return (
      <BottomBarProvider>
        {children}
        <PortalHost />
        <Notification testID="appNotificationBar" />
      </BottomBarProvider>
    );
  }
  // Without a token and without a run that could bring one, the loading view would stay forever.
  if (!running.includes(status)) return <FailedSignIn isWithoutToken />;
  return (
    <Fade backgroundColor={Color.background} flex in>
      <ModuleHeader />
      <LoadingIndicator flex size="large" />
    </Fade>
  );
}

const FailedSignIn = ({ isWithoutToken }: { isWithoutToken?: boolean }) => (
  <Box backgroundColor={Color.background} flex>
    <ModuleHeader />
    <AuthFailureView isWithoutToken={isWithoutToken} />
  </Box>
);
