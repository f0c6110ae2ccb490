import { useTheme } from '@/app/design/theme/useTheme';
import { ColorTag, type ColorTagProps } from './ColorTag';

export function UnverifiedTag({ style }: Pick<ColorTagProps, 'style'>) {
  const { text } = useTheme().themeColors;
  return <ColorTag text="Unverified" color={text.error} style={style} />;
}
