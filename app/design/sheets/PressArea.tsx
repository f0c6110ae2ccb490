import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  /** Without it the area is a plain view. */
  onPress?: () => void;
  /** Needed where the area holds no text. */
  label?: string;
  /** Without a keyboard focus, where the keyboard has another way. */
  focusable?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A pressable area without visual feedback. */
export const PressArea = ({ onPress, label, focusable, style, children }: Props) =>
  onPress ? (
    <TouchableOpacity
      activeOpacity={1}
      accessibilityLabel={label}
      accessibilityRole="button"
      focusable={focusable}
      onPress={onPress}
      style={style}
    >
      {children}
    </TouchableOpacity>
  ) : (
    <View style={style}>{children}</View>
  );
