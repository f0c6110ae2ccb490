import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { useTheme } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { Indicator } from './Indicator';

interface Props {
  label: string;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  isLoading?: boolean;
}

/** A text button in the church's color. It keeps its width while loading. */
export function FlatButton({ label, onPress, containerStyle, isLoading = false }: Props) {
  const { primary } = useTheme().themeColors;
  return (
    <TouchableOpacity
      {...getAccessibilityAttributes(label, 'button')}
      aria-busy={isLoading}
      disabled={isLoading}
      onPress={onPress}
      style={[styles.button, containerStyle]}
    >
      <Text style={[styles.caption, { color: primary.default }, isLoading && styles.hidden]}>{label}</Text>
      {isLoading && (
        <View style={styles.indicator}>
          <Indicator color={primary.default} />
        </View>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, paddingHorizontal: 15, alignItems: 'center', justifyContent: 'center' },
  caption: { fontSize: Fonts.size.small, fontWeight: Fonts.weight.bold, textAlign: 'center' },
  hidden: { opacity: 0 },
  indicator: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
