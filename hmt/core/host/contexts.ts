// What the host gives the module as a whole, and what it gives one mounted stack of screens.
import { createContext, type ReactNode, useContext } from 'react';
import type { HostAnalyticsEvent, ModuleSite } from './AppConfig';

export interface HostOrganization {
  /** The host's key of the active church, or an empty text. */
  key: string;
  /** The address of the church's church-management site, or an empty text. */
  hmt: { tenantUrl: string };
}

export interface HostValues {
  organization: HostOrganization;
  site: ModuleSite;
  /** Identifies the host's user; empty when nobody is signed in. */
  userKey: string;
  /** Another one than that which the module's service has refused. */
  getAuthToken(refused?: string): Promise<string> | string;
  navigateToSignIn(): void;
  /** Whether the host's user is signed in, and not anonymous. */
  isSignedIn: boolean;
  sendCrashReport(error: unknown): void;
  sendAnalyticsEvent(event: HostAnalyticsEvent): void;
  /**
   * Tells the host of an open form, and of the route that shows it. The host neither remounts the module nor closes the
   * route unasked while the form is changed. Returns a function that removes the form.
   */
  watchForm(isChanged: () => boolean, routeKey?: string): () => void;
}

const doNothing = () => {};

export const HMTModuleContext = createContext<HostValues>({
  organization: { key: '', hmt: { tenantUrl: '' } },
  site: { domain: '', urlOf: () => '' },
  userKey: '',
  getAuthToken: () => '',
  navigateToSignIn: doNothing,
  isSignedIn: false,
  sendCrashReport: doNothing,
  sendAnalyticsEvent: doNothing,
  watchForm: () => doNothing,
});

export const useHMTModuleContext = (): HostValues => useContext(HMTModuleContext);

export interface ModuleInstance {
  /** Whether the stack may go back out of its first screen. */
  isBackEnabled: boolean;
  /** The module's title. */
  moduleName: string;
  renderProfileButton(): ReactNode;
}

export const HMTModuleInstanceContext = createContext<ModuleInstance>({
  isBackEnabled: true,
  moduleName: '',
  renderProfileButton: () => null,
});

export const useHMTModuleInstanceContext = (): ModuleInstance => useContext(HMTModuleInstanceContext);
