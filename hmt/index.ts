// The church-management module, as the app sees it. Only the provider loads at start-up; the app lazy-loads the rest
// through these functions.
export type { ModuleSite } from './core/host/AppConfig';
export { HMTModuleProvider, type HostProps } from './core/host/HMTModuleProvider';
export type { HostTheme } from './core/host/theme';

/** The module's sign-in and analytics: the `services` of its provider. */
export const loadModuleServices = async () => (await import('./stacks/ModuleServices')).ModuleServices;

export const loadCheckin = async () => (await import('./stacks/Checkin')).Checkin;
export const loadGroups = async () => (await import('./stacks/Groups')).Groups;
export const loadServing = async () => (await import('./stacks/Serving')).Serving;
export const loadPublicNeeds = async () => (await import('./stacks/PublicNeeds')).PublicNeeds;
