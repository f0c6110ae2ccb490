// Collects what a page is built from, as primitives, so that only a real change rebuilds it.
import { useMemo, useState } from 'react';
import { useTheme } from '@/app/design/theme/useTheme';
import { isLegacyPage, type PageColors } from './pageDocument';

/** A legacy page is never rebuilt. */
export function useFirstIfLegacy<Value>(value: Value): Value {
  const [first] = useState(() => value);
  return isLegacyPage ? first : value;
}

export function usePageColors(primary: string): PageColors {
  const { themeColors, isDarkMode } = useTheme();
  const text = themeColors.text.primary;
  const { card, separator } = themeColors.background;
  return useMemo(
    () => ({ primary, text, background: card, separator, isDark: isDarkMode }),
    [primary, text, card, separator, isDarkMode],
  );
}
