// A small circle with an icon, such as on an avatar.
import type { ComponentProps } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';

/** The colors of the icon and of the circle. */
const variants = {
  primary: [Color.white, Color.primaryBackground],
  green: [Color.greenDark300, Color.greenLight300],
  greenDark: [Color.greenLight300, Color.greenDark300],
  yellow: [Color.yellowDark300, Color.yellowLight300],
  yellowDark: [Color.yellowLight300, Color.yellowDark300],
  red: [Color.redDark300, Color.redLight300],
  redDark: [Color.redLight300, Color.redDark300],
  grey: [Color.greyDark100, Color.greyLight400],
} as const;

interface Props extends Omit<ComponentProps<typeof Box>, 'children'> {
  name: IconName;
  variant?: keyof typeof variants;
  diameter?: number;
  iconDiameter?: number;
  /** The icon's color, in place of the variant's. */
  fill?: Color;
}

export function StatusIcon({
  name,
  variant = 'primary',
  diameter = 16,
  iconDiameter = 18,
  fill,
  testID,
  ...circle
}: Props) {
  const [iconColor, circleColor] = variants[variant];
  return (
    <Box
      backgroundColor={circleColor}
      borderColor={Color.white}
      borderWidth={1}
      center
      circularDiameter={diameter}
      {...circle}
    >
      <IconButton diameter={iconDiameter} fill={fill ?? iconColor} name={name} testID={testID} />
    </Box>
  );
}
