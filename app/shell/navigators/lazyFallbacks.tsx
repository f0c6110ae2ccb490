// What is shown while a lazy-loaded screen is loading, and when a modal could not be loaded.
import { getFailureTexts } from '@/app/core/errors/failureTexts';
import type { LazyFallbacks } from '@/app/core/lazy/fallbacks';
import { LoadingView } from '@/app/design/basics/LoadingView';
import { ErrorPopup } from '@/app/design/popups/ErrorPopup';
import { useTheme } from '@/app/design/theme/useTheme';

export function LoadFailure({ onOk }: { onOk(): void }) {
  const { primary } = useTheme().themeColors;
  return <ErrorPopup appPrimaryColor={primary.background} {...getFailureTexts(false)} onOk={onOk} />;
}

export const lazyFallbacks: LazyFallbacks = { Loading: LoadingView, Failure: LoadFailure };
