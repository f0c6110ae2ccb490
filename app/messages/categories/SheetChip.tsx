/*
 * Draws one rounded chip that assistive technology reads as a checkbox. It holds no state: the
 * caller says whether the chip is selected, and a press only calls back, so the look changes when
 * the caller passes a new value. Background and text color both follow that one flag.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  /**
   * With null the chip shows no text and its accessibility label is empty.
   */
  label: string | null;
  /** A selected chip's color. */
  backgroundColor?: string;
  selected?: boolean;
  disabled?: boolean;
  onPress?(): void;
}

export function SheetChip({
  label,
  backgroundColor = Colors.GREY_LIGHT_300,
  selected = false,
  disabled = false,
  onPress,
}: Props) {
  const { isDarkMode, themeColors } = useTheme();
  // An idle chip ignores the caller's color. In dark mode it takes a theme color, because its text
  // does too.
  const idleColor = isDarkMode ? themeColors.background.cardElevated : Colors.GREY_LIGHT_300;
  return (
    <TouchableOpacity
      accessibilityLabel={label ?? ''}
      accessibilityRole="checkbox"
      aria-checked={selected}
      disabled={disabled}
      onPress={onPress}
      style={[styles.chip, { backgroundColor: selected ? backgroundColor : idleColor }]}
    >
      <Text style={[styles.label, { color: selected ? Colors.WHITE : themeColors.text.primary }]}>
        {label}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  chip: {
    // A long name in large text wraps.
    flexShrink: 1,
    minHeight: 44,
    justifyContent: 'center',
    marginRight: 10,
    marginBottom: 10,
    paddingVertical: 4,
    paddingHorizontal: 18,
    borderRadius: 22,
  },
  label: { fontSize: Fonts.size.normal },
});
