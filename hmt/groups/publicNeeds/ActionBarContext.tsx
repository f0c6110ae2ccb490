// What the bar below the public needs shows. Each screen chooses it when it gets the focus.
import { createContext, type ReactNode, useCallback, useContext, useState } from 'react';
import type { ValueOf } from '@/hmt/core/apiTypes/enumeration';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { noop } from '@/lib/noop';

export const ActionBarType = { cart: 0, hidden: 1, signup: 2, view: 3 } as const;
export type ActionBarType = ValueOf<typeof ActionBarType>;

type ActionBar = readonly [type: ActionBarType, setType: (type: ActionBarType) => void];

export const ActionBarContext = createContext<ActionBar>([ActionBarType.hidden, noop]);

export const ActionBarContextProvider = ({ children }: { children: ReactNode }) => (
  <ActionBarContext value={useState<ActionBarType>(ActionBarType.hidden)}>{children}</ActionBarContext>
);

export const useActionBarContext = () => useContext(ActionBarContext);

/** A screen without it keeps the bar of the screen below. */
export function useSetActionBarType(type: ActionBarType): void {
  const [, setType] = useActionBarContext();
  useScreenFocus(useCallback(() => setType(type), [setType, type]));
}
