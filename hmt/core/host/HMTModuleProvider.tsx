// The provider through which the host mounts the module, around its tabs.
import { type ReactNode, useLayoutEffect, useMemo } from 'react';
import { AppConfig } from './AppConfig';
import { HMTModuleContext, type HostValues } from './contexts';
import { type HostTheme, ThemeContext, useMergedTheme } from './theme';

export interface HostProps extends HostValues {
  theme: HostTheme;
}

interface Props extends HostProps {
  children: ReactNode;
  /** The module's sign-in and analytics, which the host lazy-loads. They render nothing. */
  services: ReactNode;
}

export function HMTModuleProvider({ theme, children, services, ...host }: Props) {
  const {
    organization,
    site,
    userKey,
    getAuthToken,
    navigateToSignIn,
    isSignedIn,
    sendCrashReport,
    sendAnalyticsEvent,
    watchForm,
  } = host;
  const values = useMemo(
    () => ({
      organization,
      site,
      userKey,
      getAuthToken,
      navigateToSignIn,
      isSignedIn,
      sendCrashReport,
      sendAnalyticsEvent,
      watchForm,
    }),
    [
      organization,
      site,
      userKey,
      getAuthToken,
      navigateToSignIn,
      isSignedIn,
      sendCrashReport,
      sendAnalyticsEvent,
      watchForm,
    ],
  );

  // A layout effect, since the sign-in reads them in an effect. The analytics function is the module's own.
  useLayoutEffect(() => {
    const { organization, sendAnalyticsEvent: _, ...others } = values;
    Object.assign(AppConfig, others, { orgKey: organization.key });
  }, [values]);

  return (
    <HMTModuleContext.Provider value={values}>
      {services}
      <ThemeContext.Provider value={useMergedTheme(theme)}>{children}</ThemeContext.Provider>
    </HMTModuleContext.Provider>
  );
}
