import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Drawing } from '@/platform/ui/drawing';

interface Props {
  /** SVG path data. Without any the icon keeps its square. */
  path?: string;
  size: number;
  viewBoxSize?: number;
  /** Its color fills the path; the rest is the box around it. */
  style?: StyleProp<TextStyle>;
}

const emptyPath = 'M0 0v0v0v0z';

export function PathIcon({ path = emptyPath, size, viewBoxSize = 512, style }: Props) {
  // Flattening is the dearest step of an icon, and most styles are flat already.
  const flat = (Array.isArray(style) ? StyleSheet.flatten(style) : style) as TextStyle | undefined;
  const { color = Colors.BLACK, ...box } = flat || {};
  return (
    <Drawing
      width={size}
      height={size}
      viewBox={`0 0 ${viewBoxSize} ${viewBoxSize}`}
      style={Object.keys(box).length > 0 ? (box as ViewStyle) : undefined}
      shapes={[{ type: 'path', d: path, fill: color as string }]}
    />
  );
}
