import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  /** Without it the area is a plain view. */
  onPress?: () => void;
  /** Needed where the area holds no text. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A pressable area without visual feedback. */
export const PressArea = ({ onPress, label, style, children }: Props) =>
  onPress ? (
    <TouchableOpacity
      activeOpacity={1}
      accessibilityLabel={label}
      accessibilityRole="button"
      onPress={onPress}
      style={style}
    >
      {children}
    </TouchableOpacity>
  ) : (
    <View style={style}>{children}</View>
  );
