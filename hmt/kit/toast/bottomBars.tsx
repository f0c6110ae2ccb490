// Keeps toasts above the buttons at the bottom of a screen, which the user may need before the toast has gone.
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useIsScreenFocused } from '@/lib/hooks/useIsScreenFocused';

type ChangeCount = (change: (count: number) => number) => void;

const LiftContext = createContext(0);
const ChangeCountContext = createContext<ChangeCount>(() => {});

/** In points, for a bar with a row of small buttons. */
const LIFT = 56;

/** Wraps the screens and their toasts. */
export function BottomBarProvider({ children }: { children: ReactNode }) {
  // The next screen's bar comes before the last one's has gone.
  const [count, setCount] = useState(0);
  return (
    <ChangeCountContext value={setCount}>
      <LiftContext value={count > 0 ? LIFT : 0}>{children}</LiftContext>
    </ChangeCountContext>
  );
}

/** Called by each bar with buttons at the bottom of a screen. */
export function useBottomBar(): void {
  const changeCount = useContext(ChangeCountContext);
  const isFocused = useIsScreenFocused();
  useEffect(() => {
    if (!isFocused) return;
    changeCount(count => count + 1);
    return () => changeCount(count => count - 1);
  }, [isFocused, changeCount]);
}

/** How far a toast has to be above its usual place. */
export const useToastLift = (): number => useContext(LiftContext);
