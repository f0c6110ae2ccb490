// What the tab navigator tells whatever lies over it, and the full video player tells the tabs.
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { TAB_BAR_HEIGHT } from '@/app/design/lists/bottomInset';

interface TabHeight {
  /** The height of the tab bar together with the mini players above it. */
  tabHeight: number;
  setTabHeight(height: number): void;
}

const TabHeightContext = createContext<TabHeight>({
  tabHeight: TAB_BAR_HEIGHT,
  setTabHeight: () => {},
});

export function TabHeightProvider({ children }: { children: ReactNode }) {
  const [tabHeight, setTabHeight] = useState(TAB_BAR_HEIGHT);
  const height = useMemo(() => ({ tabHeight, setTabHeight }), [tabHeight]);
  return <TabHeightContext value={height}>{children}</TabHeightContext>;
}

export const useTabHeight = () => useContext(TabHeightContext);

/** Takes the tabs out of the reach of keyboard and screen reader while the full player hides them. */
export const CoverTabsContext = createContext<(isCovered: boolean) => void>(() => {});
