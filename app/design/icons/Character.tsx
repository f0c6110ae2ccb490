import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/platform/ui/text';
import { type IconFont, useIsFontReady } from './iconFonts';

interface Props {
  /** Nothing for an icon that the font doesn't have. */
  character?: string;
  font: IconFont;
  size: number;
  style?: StyleProp<TextStyle>;
}

/** An icon rendered as a glyph of its font, hidden from screen readers. */
export function Character({ character, font, size, style }: Props) {
  const isReady = useIsFontReady(font);
  return (
    <Text
      aria-hidden
      accessible={false}
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
      allowFontScaling={false}
      style={[
        { fontSize: size, lineHeight: size, fontFamily: font },
        !isReady && { width: size, height: size },
        style,
      ]}
    >
      {isReady ? character : undefined}
    </Text>
  );
}
