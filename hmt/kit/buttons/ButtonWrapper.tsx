// The frame of the module's buttons, for content of any kind.
import type { ReactNode } from 'react';
import { Touchable, type TouchableProps } from '@/hmt/kit/press/Touchable';
import type { ColorValue } from '@/hmt/kit/style/families';
import { type ButtonColor, useButtonColors } from './buttonColors';

export interface ButtonFrameProps extends Omit<TouchableProps, 'children' | 'color'> {
  color?: ButtonColor;
  /** 56 or 32 points high. */
  size?: 'lg' | 'sm';
  /** Ignores presses, and looks disabled, while its work is being done. */
  isPending?: boolean;
  /** Whether it looks disabled. By default it does when it is disabled or pending. */
  appearDisabled?: boolean;
  /** Replaces the text color that belongs to `color`. */
  textColor?: ColorValue;
}

interface Props extends ButtonFrameProps {
  renderContent(button: { textColor: ColorValue; isDisabled: boolean }): ReactNode;
}

export function ButtonWrapper({
  renderContent,
  color = 'primary',
  size = 'lg',
  disabled = false,
  isPending = false,
  appearDisabled,
  textColor,
  ...touchable
}: Props) {
  const isDisabled = disabled || isPending;
  const colors = useButtonColors(color, appearDisabled ?? isDisabled);
  return (
    <Touchable
      activeScale={0.98}
      aria-busy={isPending || undefined}
      backgroundColor={colors.background}
      border
      borderColor={colors.border}
      center
      disabled={isDisabled}
      height={size === 'lg' ? 56 : 32}
      horizontal
      paddingHorizontal
      {...touchable}
    >
      {renderContent({ textColor: textColor ?? colors.text, isDisabled })}
    </Touchable>
  );
}
