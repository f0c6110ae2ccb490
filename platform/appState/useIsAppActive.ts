import { useEffect, useState } from 'react';
import { appState } from '@/platform/appState';

/** Whether the app is in the foreground. It is false in the first render. */
export function useIsAppActive(): boolean {
  const [isActive, setIsActive] = useState(false);
  useEffect(() => appState.subscribe(state => setIsActive(state === 'active')), []);
  return isActive;
}
