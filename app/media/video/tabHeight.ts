// What the tab navigator and the video player over it tell each other.
import { createContext, useContext } from 'react';

export const DEFAULT_TAB_HEIGHT = 50;

interface TabHeight {
  /** The height of the tab bar together with the mini players above it. */
  tabHeight: number;
  setTabHeight(height: number): void;
}

export const TabHeightContext = createContext<TabHeight>({
  tabHeight: DEFAULT_TAB_HEIGHT,
  setTabHeight: () => {},
});

export const useTabHeight = () => useContext(TabHeightContext);

/** Takes the tabs out of the reach of keyboard and screen reader while the full player hides them. */
export const CoverTabsContext = createContext<(isCovered: boolean) => void>(() => {});
