import { createContext } from 'react';

/** Whether icons and media wear the present look. Nobody has needed the former one yet. */
export const ReskinContext = createContext({ isReskinEnabled: true });
