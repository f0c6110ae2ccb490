import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { roleOr } from './roleOr';

interface Props {
  color?: string;
  fontSize?: number;
  style?: StyleProp<TextStyle>;
}

/** The bullet before a line, or between two texts. */
export function Dot({ color, fontSize, style }: Props) {
  const { text } = useTheme().themeColors;
  return (
    <Text
      aria-hidden
      style={[
        styles.dot,
        { color: roleOr(text.quaternary, Colors.GREY_LIGHT_300) },
        style,
        !!color && { color },
        !!fontSize && { fontSize },
      ]}
    >
      •
    </Text>
  );
}

const styles = StyleSheet.create({
  dot: { fontSize: Fonts.size.largest, backgroundColor: Colors.TRANSPARENT },
});
