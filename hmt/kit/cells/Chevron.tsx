import { memo } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { IconButton, type IconButtonProps } from '@/hmt/kit/press/IconButton';

export const chevronDirectionsMap = {
  right: 'ChevronRight',
  left: 'ChevronLeft',
  up: 'ChevronUp',
  down: 'ChevronDown',
} as const;

type Props = Omit<IconButtonProps, 'name' | 'onPress'> & { direction?: keyof typeof chevronDirectionsMap };

/** Shows where a press leads. */
export const Chevron = memo(function Chevron({
  direction = 'right',
  fill = Color.rowIndicator,
  ...icon
}: Props) {
  return <IconButton diameter={26} {...icon} fill={fill} name={chevronDirectionsMap[direction]} />;
});
