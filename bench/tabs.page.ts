import { loadDevSettings } from '../app/shell/devSettings';

type Screens = typeof import('./tabsScreen');

/** The screens read the flags as they load, and these need the settings. */
const screens = loadDevSettings().then(() => import('./tabsScreen'));

export const install = async (church: string) => (await screens).install(church);
export const renew = async (): ReturnType<Screens['renew']> => (await screens).renew();
