// Build environment: the name of the env file decides between test and production behavior.
import { envFile, Shell } from '@/platform/shell';

export { envFile };

/** Every name but those of the development and CAT builds counts as production. */
export const isProductionBuild = (file = envFile) => file !== '.env' && file !== '.env.cat';

export const isCATBuild = (file = envFile) => file === '.env.cat';

/** What the native host can do, as a level. A missing or invalid level counts as 0. */
export const getShellCapabilityVersion = (version = Shell.shellCapabilityVersion) =>
  Number.parseInt(version ?? '', 10) || 0;
