import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { ColorTag, type ColorTagProps } from './ColorTag';

export function VerifiedTag({ style }: Pick<ColorTagProps, 'style'>) {
  const { isDarkMode } = useTheme();
  return <ColorTag text="Verified" color={isDarkMode ? Colors.GREEN : Colors.GREEN_DARK_300} style={style} />;
}
