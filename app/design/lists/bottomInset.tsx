// Lets lists and scroll views learn how much of the app's bottom edge is covered by something that floats over them.
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';

export const TAB_BAR_HEIGHT = 50;

const InsetContext = createContext(0);
const ReportContext = createContext<((height: number) => () => void) | undefined>(undefined);

export function BottomInsetProvider({ children }: { children: ReactNode }) {
  const [overlays, setOverlays] = useState<{ height: number }[]>([]);
  const [report] = useState(() => (height: number) => {
    const overlay = { height };
    setOverlays(current => [...current, overlay]);
    return () => setOverlays(current => current.filter(it => it !== overlay));
  });
  return (
    <ReportContext value={report}>
      <InsetContext value={Math.max(0, ...overlays.map(({ height }) => height))}>{children}</InsetContext>
    </ReportContext>
  );
}

/** For what floats: `height` is the distance from the app's bottom edge to its top, and 0 while it is hidden. */
export function useReportBottomInset(height: number) {
  const report = useContext(ReportContext);
  useEffect(() => (height > 0 ? report?.(height) : undefined), [report, height]);
}

/**
 * For what scrolls: the padding below its content that lets the end scroll clear. It counts from the app's bottom
 * edge, so it is enough with or without a tab bar.
 */
export const useBottomInset = () => useContext(InsetContext);

/** For what lies at a tab's bottom edge: how far above it is clear of what floats there. */
export const useInsetAboveTabBar = () => Math.max(0, useBottomInset() - TAB_BAR_HEIGHT);
