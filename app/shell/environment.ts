// Which build this is. The name of its environment file decides between test and production behaviour.
import { envFile } from '../../platform/shell';

export { envFile };

/** Every name but those of the development and CAT builds counts as production. */
export const isProductionBuild = (file = envFile) => file !== '.env' && file !== '.env.cat';

export const isCATBuild = (file = envFile) => file === '.env.cat';
