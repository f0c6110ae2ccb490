// A card's title.
import type { StyleProp, TextStyle } from 'react-native';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { Text } from '@/platform/ui/text';

/**
 * `children` must be a string, which is why `Body` turns a missing title into an empty one.
 */
interface Props {
  style: StyleProp<TextStyle>;
  children: string;
}

export function CardTitle({ style, children }: Props) {
  // The system's font scaling is followed only up to 1.5 times, so a size of 20 grows to 30 at
  // most.
  const limitLines = useLineLimit();
  return (
    <Text maxFontSizeMultiplier={1.5} numberOfLines={limitLines(1)} style={style}>
      {children}
    </Text>
  );
}
