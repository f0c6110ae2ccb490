import { useTheme } from '@/app/design/theme/useTheme';

/** The text color for what would otherwise be black in dark mode. In light mode the color is unchanged. */
export function useInk(): string | undefined {
  const { isDarkMode, themeColors } = useTheme();
  return isDarkMode ? themeColors.text.primary : undefined;
}
