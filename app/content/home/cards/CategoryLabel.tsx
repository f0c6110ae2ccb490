// A card's pressable category, or the "SEE DETAILS" of an event.
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { useTheme } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import * as Images from '@/app/images/images';
import { CachedPicture } from '@/platform/ui/picture';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

/**
 * `label` serves as both the visible text and the accessibility label, so a text cut to one line
 * is still available in full to a screen reader.
 */
interface Props {
  label: string;
  showCalendar?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * `style` and `textStyle` come last in their lists, so a caller can override the defaults here,
 * including the color.
 */
export function CategoryLabel({ label, showCalendar, onPress, style, textStyle }: Props) {
  // Shared by the icon's tint and the text, so the two match in each theme. It is known only
  // during rendering and so cannot be part of the static styles.
  const color = useTheme().themeColors.text.tertiary;
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes(label, 'button')}
      hitSlop={touchArea}
      onPress={onPress}
      style={[styles.row, style]}
    >
      {showCalendar && (
        <CachedPicture source={Images.calendar} resizeMode="contain" tintColor={color} style={styles.icon} />
      )}
      <Text maxFontSizeMultiplier={1.3} numberOfLines={1} style={[styles.label, { color }, textStyle]}>
        {label}
      </Text>
    </TouchableOpacity>
  );
}

// Mostly upwards: in the body, the title is right below.
const touchArea = { top: 20, bottom: 8, left: 20, right: 10 };

/**
 * The row shrinks and the text is cut before it pushes past its container. The minimum height
 * equals the icon's, so the row keeps at least that height without the icon. With the touch area's
 * 20 above and 8 below, the smallest press target is 44 high.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, minWidth: 16, minHeight: 16 },
  icon: { width: 16, height: 16, marginRight: 8 },
  label: { flexShrink: 1, fontSize: Fonts.size.smaller, letterSpacing: 0.3 },
});
