// Lets screens tell a rebuild of the whole navigation tree from an ordinary unmount.
import { createContext } from 'react';
import type { RootState } from '@/app/core/store/state';

/** Holds the shell's `getTreeKey`. A selector, because an unmounting screen needs the key of the next tree. */
export const GetTreeKeyContext = createContext<(state: RootState) => string>(() => '');
