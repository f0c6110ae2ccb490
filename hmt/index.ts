// The church-management module, as the host app sees it. Only the provider loads at start-up; the host lazy-loads
// everything else through these functions.
export { HMTModuleProvider } from './core/host/HMTModuleProvider';
export type { HostTheme } from './core/host/theme';
