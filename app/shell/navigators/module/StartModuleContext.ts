import { createContext } from 'react';

/** Starts the church-management module's background services, if they have not started yet. */
export const StartModuleContext = createContext(() => {});
