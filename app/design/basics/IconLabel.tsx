import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { touchSlop } from './accessibility';
import { roleOr } from './roleOr';

interface Props {
  icon: string;
  label: string;
  onPress?: () => void;
  iconSize?: number;
  iconStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

/** A pressable icon and label, for help beside a form. */
export function IconLabel({ icon, label, onPress, iconSize = 20, iconStyle, labelStyle }: Props) {
  const color = roleOr(useTheme().themeColors.text.primary, undefined);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={touchSlop(Metrics.buttonSize, iconSize)}
      onPress={onPress}
      style={styles.button}
    >
      <View style={styles.row}>
        <Icon name={icon} iconType={IconType.UI} size={iconSize} style={[{ color }, iconStyle]} />
        <Text style={[styles.label, { color }, labelStyle]}>{label}</Text>
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  // Large text breaks into lines, also where the parent centers the button.
  button: { maxWidth: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.TRANSPARENT },
  label: { flexShrink: 1, marginLeft: 10, fontSize: Fonts.size.small, fontWeight: Fonts.weight.light },
});
