import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { Text } from '@/platform/ui/text';

interface Props {
  message?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Footer that marks the end of a list. */
export const ListFooter = ({ message = "Awesome! You're all caught up", containerStyle }: Props) => (
  <View style={[styles.container, containerStyle]}>
    <Text style={[styles.message, { color: useTheme().themeColors.text.secondary }]}>{message}</Text>
  </View>
);

const styles = StyleSheet.create({
  container: { alignItems: 'center', marginTop: 30, marginBottom: Metrics.listBottomPadding },
  message: { fontSize: Fonts.size.normal, textAlign: 'center' },
});
