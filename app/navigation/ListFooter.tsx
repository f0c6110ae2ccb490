import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../../platform/text';
import { useTheme } from '../design/theme/useTheme';
import { Fonts } from '../design/tokens/fonts';
import { Metrics } from '../design/tokens/metrics';

interface Props {
  message?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Says that a list has come to its end. */
export const ListFooter = ({ message = "Awesome! You're all caught up", containerStyle }: Props) => (
  <View style={[styles.container, containerStyle]}>
    <Text style={[styles.message, { color: useTheme().themeColors.text.secondary }]}>{message}</Text>
  </View>
);

const styles = StyleSheet.create({
  container: { alignItems: 'center', marginTop: 30, marginBottom: Metrics.listBottomPadding },
  message: { fontSize: Fonts.size.normal, textAlign: 'center' },
});
