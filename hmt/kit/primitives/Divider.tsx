import { StyleSheet } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue, useTheme } from '@/hmt/core/host/theme';
import { type ColorValue, getColor } from '@/hmt/kit/style/families';
import { Size } from '@/hmt/kit/style/sizes';
import { toSheet } from '@/hmt/kit/style/styleProps';
import { Box } from './Box';

interface Props {
  /** Starts as far in as a row's text. */
  isInset?: boolean;
  /** As thin as the screen can show. */
  isHairline?: boolean;
  /** Beneath the room before an inset line. */
  underlayColor?: ColorValue;
  /** Between things in a row. */
  isVertical?: boolean;
}

/** A line between rows. */
export function Divider({ isInset = false, isHairline = false, isVertical = false, underlayColor }: Props) {
  const theme = useTheme();
  const thickness = isHairline ? StyleSheet.hairlineWidth : 1;
  const color = useColorSchemeValue(Color.separator, Color.blueGreyDark255);
  if (isVertical) return <Box alignSelf="stretch" backgroundColor={color} width={thickness} />;
  // Its own border fills the inset: a list has a line for each row, so a second view for it would add up.
  const underlay = isInset && underlayColor && getColor(underlayColor, theme);
  return (
    <Box
      backgroundColor={color}
      height={thickness}
      marginLeft={isInset && !underlay ? Size.md : 0}
      style={underlay ? toSheet({ borderLeftWidth: Size.md, borderLeftColor: underlay }) : undefined}
    />
  );
}
