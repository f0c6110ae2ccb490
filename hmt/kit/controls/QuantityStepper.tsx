// A small number, which can be typed or stepped up and down.
import { useState } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import type { InputVariant } from '@/hmt/kit/inputs/inputVariants';
import { TextField } from '@/hmt/kit/inputs/TextField';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { pluralize } from '@/lib/pluralize';
import { restrictToRange } from '@/lib/restrictToRange';

interface Props {
  value: number;
  onValueChange(value: number): void;
  label?: string;
  /** What is counted, in the singular, such as "Guest". */
  text?: string;
  min?: number;
  max?: number;
  disabled?: boolean;
  /** The frame's variant. */
  variant?: InputVariant;
}

const countEveryPress = { pressInterval: 0 };

export function QuantityStepper({
  value,
  onValueChange,
  label = '',
  text = '',
  min = 0,
  max,
  disabled = false,
  variant,
}: Props) {
  const { colors } = useTheme();
  const [isFocused, setIsFocused] = useState(false);
  const shown = text && !isFocused ? `${value} ${pluralize(text, value)}` : String(value);
  const color = value > 0 ? colors.primaryText : colors.secondaryText;

  const renderButton = (step: -1 | 1, isAtEnd: boolean) => {
    const isDisabled = disabled || isAtEnd;
    return (
      <IconButton
        accessibilityLabel={`${step > 0 ? 'Increase' : 'Decrease'} ${label || text}`.trim()}
        diameter={22}
        disabled={isDisabled}
        fill={isDisabled ? Color.secondaryText : Color.primary}
        name={step > 0 ? 'AddCircle' : 'SubtractCircle'}
        onPress={() => onValueChange(value + step)}
        testID={step > 0 ? 'incrementQuantity' : 'decrementQuantity'}
        touchableProps={countEveryPress}
      />
    );
  };
  return (
    <TextField
      accessibilityLabel={label || text}
      editable={!disabled}
      keyboardType="number-pad"
      label={label}
      leftContent={renderButton(-1, value <= min)}
      onBlur={() => setIsFocused(false)}
      onChangeText={typed => onValueChange(restrictToRange(typed === '' ? min : typed, min, max))}
      onFocus={() => setIsFocused(true)}
      rightContent={renderButton(1, max !== undefined && value >= max)}
      style={{ color, textAlign: 'center' }}
      testID="quantityInput"
      value={shown}
      variant={variant}
    />
  );
}
