import { isAndroid } from '@/hmt/kit/style/platform';
import { useSafeArea } from '@/platform/ui/safeArea';

/** The height of a header's bar, and of the header with the status bar above it. */
export function useHeaderDimensions(ignoreSafeArea = false): { height: number; baseHeight: number } {
  const { top } = useSafeArea();
  const baseHeight = isAndroid() ? 56 : 44;
  return { baseHeight, height: baseHeight + (ignoreSafeArea ? 0 : top) };
}
