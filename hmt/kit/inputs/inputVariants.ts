// The looks of an input's frame.
import { StyleSheet, type ViewStyle } from 'react-native';
import { useStyle } from '@/hmt/core/host/theme';

const hairline = StyleSheet.hairlineWidth;

const borders = {
  default: { borderTopWidth: hairline, borderBottomWidth: hairline },
  box: { borderWidth: 1, borderRadius: 2 },
  borderTop: { borderTopWidth: hairline },
  borderBottom: { borderBottomWidth: hairline },
  /** An underlined text without a frame. */
  flat: { borderBottomWidth: hairline },
} as const satisfies Record<string, ViewStyle>;

export type InputVariant = keyof typeof borders;

interface BorderState {
  variant?: InputVariant;
  isFocused?: boolean;
  hasError?: boolean;
  editable?: boolean;
}

/** Whether the border keeps its color, as between inputs that are joined. */
export const shouldDisableBorderStates = (variant: InputVariant): boolean =>
  variant === 'borderTop' || variant === 'borderBottom';

/** The border of an input, in the color of its state. */
export const useInputWrapperStyle = ({
  variant = 'default',
  isFocused = false,
  hasError = false,
  editable = true,
}: BorderState) =>
  useStyle(
    ({ colors }) => {
      let color = colors.inputBorderColor;
      if (!shouldDisableBorderStates(variant)) {
        if (isFocused) color = colors.primary;
        else if (hasError && editable) color = colors.errorText;
      }
      const colorOfSides = { borderColor: color, borderTopColor: color, borderBottomColor: color };
      return { ...borders[variant], ...colorOfSides };
    },
    [variant, isFocused, hasError, editable],
  );
