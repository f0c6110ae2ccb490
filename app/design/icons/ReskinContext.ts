import { createContext } from 'react';

/** Whether icons and media use the current design. Nothing uses the legacy one yet. */
export const ReskinContext = createContext({ isReskinEnabled: true });
