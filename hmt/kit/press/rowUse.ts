// Tells a list's row that the user has used a control in it. From then on its cell may hold state of its entry.
import { createContext } from 'react';
import { noop } from '@/lib/noop';

export const RowUseContext = createContext<() => void>(noop);
