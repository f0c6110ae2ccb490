// Makes the whole of its parent pressable from behind. The parent's buttons are then its siblings: screen readers
// skip a button that is nested in another.
import { StyleSheet, View } from 'react-native';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  onPress?: () => void;
  /** Without it, the keyboard and screen readers skip the area, because a button beside it does the same. */
  label?: string;
}

export function PressBackdrop({ onPress, label }: Props) {
  if (!onPress) return null;
  return (
    <View aria-hidden={!label} style={StyleSheet.absoluteFill}>
      <TouchableOpacity
        accessibilityLabel={label}
        accessibilityRole="button"
        activeOpacity={1}
        focusable={!!label}
        onPress={onPress}
        style={StyleSheet.absoluteFill}
        testID="pressBackdrop"
      />
    </View>
  );
}
