import { StyleSheet } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue } from '@/hmt/core/host/theme';
import type { ColorValue } from '@/hmt/kit/style/families';
import { Size } from '@/hmt/kit/style/sizes';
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
  const thickness = isHairline ? StyleSheet.hairlineWidth : 1;
  const color = useColorSchemeValue(Color.separator, Color.blueGreyDark255);
  if (isVertical) return <Box alignSelf="stretch" backgroundColor={color} width={thickness} />;
  return (
    <Box backgroundColor={underlayColor} paddingLeft={isInset ? Size.md : 0}>
      <Box backgroundColor={color} height={thickness} />
    </Box>
  );
}
