import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue, useTheme } from '@/hmt/core/host/theme';
import { HtmlView } from '@/hmt/kit/richText/HtmlView';
import { type ColorValue, getColor } from '@/hmt/kit/style/families';
import { type TextType, textStyles } from '@/hmt/kit/style/textStyles';

interface Props {
  html: string | null | undefined;
  textType?: TextType;
  textColor?: ColorValue;
}

/** A block of HTML in one of the kit's text styles. Renders nothing without any. */
export function HtmlText({ html, textType = 'text10', textColor }: Props) {
  const theme = useTheme();
  const ownColor = useColorSchemeValue(Color.secondaryText, Color.primaryText);
  if (!html) return null;
  const color = getColor(textColor ?? ownColor, theme);
  return <HtmlView baseFontStyle={{ ...textStyles[textType], color }} body={html} />;
}
