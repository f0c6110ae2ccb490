import { useTheme } from '@/app/design/theme/useTheme';

/** The colour for what would be black on a dark page. On a light one it keeps its own. */
export function useInk(): string | undefined {
  const { isDarkMode, themeColors } = useTheme();
  return isDarkMode ? themeColors.text.primary : undefined;
}
