// A pale tint of a color, used as the background of an illustration, icon or tag in that color.

import { useTheme } from '@/app/design/theme/useTheme';
import { blendColor, colorWithAlpha, getColorForGradient } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';

export function useIllustrationTint(color: string, alpha = 0.08): string {
  const { isDarkMode } = useTheme();
  const tint = colorWithAlpha(getColorForGradient(color).lighten, alpha);
  return isDarkMode ? blendColor(Colors.WHITE_ALPHA_08, tint) : tint;
}
