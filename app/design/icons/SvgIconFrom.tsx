// Renders a vector icon from a given table.
import type { StyleProp, ViewStyle } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Drawing } from '@/platform/ui/drawing';
import type { SvgIconDrawing } from './startupSvgIcons';

export interface SvgIconProps {
  /** A key of `svgIcons`. An unknown one renders nothing. */
  name: string;
  fill?: string;
  /** Points. */
  width?: number | string;
  height?: number | string;
  /** Goes before the icon's own. */
  viewBox?: string;
  /** For icons that have none of their own. */
  defaultViewBox?: string;
  style?: StyleProp<ViewStyle>;
}

export function SvgIconFrom({
  icons,
  name,
  fill = Colors.BLACK,
  width = '24',
  height = '24',
  viewBox,
  defaultViewBox = '0 0 24 24',
  style,
}: SvgIconProps & { icons: Record<string, SvgIconDrawing> }) {
  if (!Object.hasOwn(icons, name)) return null;
  const icon = icons[name]!;
  return (
    <Drawing
      width={width}
      height={height}
      viewBox={viewBox ?? icon.viewBox ?? defaultViewBox}
      style={style}
      shapes={[{ ...icon.svg, fill }]}
    />
  );
}
