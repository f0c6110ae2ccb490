// A card's title: one line, or two in large text, where one would hold little more than a word.
import type { StyleProp, TextStyle } from 'react-native';
import { Text, useTextSize } from '@/platform/ui/text';

interface Props {
  style: StyleProp<TextStyle>;
  children: string;
}

export function CardTitle({ style, children }: Props) {
  const isLargeText = useTextSize() > 1.1;
  return (
    <Text maxFontSizeMultiplier={1.5} numberOfLines={isLargeText ? 2 : 1} style={style}>
      {children}
    </Text>
  );
}
