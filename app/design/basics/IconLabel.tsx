import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '../../../platform/text';
import { TouchableOpacity } from '../../../platform/touch';
import { Icon } from '../icons/Icon';
import { IconType } from '../icons/iconType';
import { useTheme } from '../theme/useTheme';
import { Colors } from '../tokens/colors';
import { Fonts } from '../tokens/fonts';
import { Metrics } from '../tokens/metrics';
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

/** An icon and a text to press, for help beside a form. */
export function IconLabel({ icon, label, onPress, iconSize = 20, iconStyle, labelStyle }: Props) {
  const color = roleOr(useTheme().themeColors.text.primary, undefined);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={touchSlop(Metrics.buttonSize, iconSize)}
      onPress={onPress}
    >
      <View style={styles.row}>
        <Icon name={icon} iconType={IconType.UI} size={iconSize} style={[{ color }, iconStyle]} />
        <Text style={[styles.label, { color }, labelStyle]}>{label}</Text>
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.TRANSPARENT },
  label: { flexShrink: 1, marginLeft: 10, fontSize: Fonts.size.small, fontWeight: Fonts.weight.light },
});
