// An icon that can be pressed. Without `onPress` it is only an icon.
import { memo } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { getDisabledOpacity, useTheme } from '@/hmt/core/host/theme';
import { type IconFill, KitIcon, type KitIconProps } from '@/hmt/kit/primitives/KitIcon';
import { getColor } from '@/hmt/kit/style/families';
import { Touchable, type TouchableProps } from './Touchable';

export type IconButtonProps = Pick<
  TouchableProps,
  'activeType' | 'analyticsAttributes' | 'analyticsID' | 'disabled'
> &
  Partial<Omit<KitIconProps, 'name' | 'fill' | 'opacity'>> & {
    name: KitIconProps['name'];
    /** The icon's width and height. */
    diameter?: number;
    fill?: Color | IconFill;
    /** The props of the view around the icon, such as margins or a smaller `hitSlop`. */
    touchableProps?: Omit<TouchableProps, 'onPress'>;
  } & PressProps;

/** A screen reader skips the icon, so a button needs a label. */
type PressProps =
  | { onPress: TouchableProps['onPress']; accessibilityLabel: string }
  | { onPress?: undefined; accessibilityLabel?: string };

const HIT_SLOP = 16;

export const IconButton = memo(function IconButton({
  name,
  diameter = 20,
  fill = Color.white,
  onPress,
  accessibilityLabel,
  disabled,
  activeType,
  analyticsID,
  analyticsAttributes,
  touchableProps,
  testID,
  ...icon
}: IconButtonProps) {
  const theme = useTheme();
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      analyticsAttributes={analyticsAttributes}
      analyticsID={analyticsID}
      hitSlop={HIT_SLOP}
      {...touchableProps}
      activeScale={0.9}
      activeType={activeType}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
    >
      <KitIcon
        width={diameter}
        height={diameter}
        {...icon}
        name={name}
        fill={typeof fill === 'string' ? getColor(fill, theme) : fill}
        opacity={getDisabledOpacity(disabled)}
        testID={testID && `${testID}Icon`}
      />
    </Touchable>
  );
});
