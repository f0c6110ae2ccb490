// Collects what a page is built from, as primitives, so that only a real change rebuilds it.
import { useMemo, useState } from 'react';
import { useTheme } from '@/app/design/theme/useTheme';
import { useTextSize } from '@/platform/ui/text';
import { isLegacyPage, type PageLook } from './pageDocument';

/** A legacy page is never rebuilt. */
export function useFirstIfLegacy<Value>(value: Value): Value {
  const [first] = useState(() => value);
  return isLegacyPage ? first : value;
}

export function usePageLook(primary: string): PageLook {
  const { themeColors, isDarkMode } = useTheme();
  const text = themeColors.text.primary;
  const { card, separator } = themeColors.background;
  const textSize = useTextSize();
  return useMemo(
    () => ({ primary, text, background: card, separator, isDark: isDarkMode, textSize }),
    [primary, text, card, separator, isDarkMode, textSize],
  );
}
